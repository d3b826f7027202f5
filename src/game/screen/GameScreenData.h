#pragma once

#include <cstdint>

#include "model/LevelInfo.h"
#include "ui/activities/ActivityData.h"

namespace game {

// Which level the game screen is to play. Without any of it that is the current classic level.
class GameScreenData final : public ui::ScreenData {
public:
    std::int64_t Day = -1;  // of a daily puzzle
    // How the player came by the level; for one that does not know it yet.
    model::LevelPrice Price = model::LevelPrice::None;
    std::shared_ptr<model::LevelInfo> Level;
};

}  // namespace game
