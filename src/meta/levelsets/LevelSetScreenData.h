#pragma once

#include <string>

#include "ui/activities/ActivityData.h"

namespace levelsets {

class LevelSetScreenView;

class LevelSetScreenData final : public ui::ScreenData {
public:
    explicit LevelSetScreenData(std::string id = {}, bool animate = false)
        : LevelSetID(std::move(id)), Animate(animate) {}

    std::string LevelSetID;
    bool Animate;  // the advance to the next level is animated
};

}  // namespace levelsets
