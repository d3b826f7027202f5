#pragma once

#include <cstdint>

#include "model/LevelInfo.h"
#include "ui/activities/ActivityData.h"

namespace game {

// Which level the game screen is to play. If nothing is set, it plays the current classic level.
class GameScreenData final : public ui::ScreenData {
public:
    std::int64_t Day = -1;  // of a daily puzzle
    // How the player paid for the level. It applies only to a level that has no price yet.
    model::LevelPrice Price = model::LevelPrice::None;
    std::shared_ptr<model::LevelInfo> Level;
};

}  // namespace game
