#pragma once

#include <functional>

#include "ui/activities/ActivityData.h"

namespace meta {
class PauseDialog;
}

namespace game {

class GameState;

// The pause dialog shows how far the level is. All its ways out lead through `closeClicked`.
class PauseDialogData final : public ui::DialogData {
public:
    PauseDialogData(GameState& gameState, std::function<void()> closeClicked)
        : gameState(gameState), closeClicked(std::move(closeClicked)) {}

    GameState& gameState;
    std::function<void()> closeClicked;
};

}  // namespace game
