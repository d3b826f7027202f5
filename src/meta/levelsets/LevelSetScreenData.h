#pragma once

#include <string>

#include "ui/activities/ActivityData.h"

namespace levelsets {

class LevelSetScreenView;

class LevelSetScreenData final : public ui::ScreenData {
public:
    std::string LevelSetID;
    bool Animate = false;  // the way to the next level is shown
};

}  // namespace levelsets
