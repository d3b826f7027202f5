#pragma once

#include "engine/base/Geometry.h"
#include "ui/activities/ActivityData.h"

namespace meta {

class SettingsDialog;

class InitSettingsDialogSettings final : public ui::DialogData {
public:
    explicit InitSettingsDialogSettings(engine::Vector2 position) : Position(position) {}

    engine::Vector2 Position;  // where its panel stands, in the world
};

}  // namespace meta
