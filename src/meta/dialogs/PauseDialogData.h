#pragma once

#include <functional>

#include "ui/activities/ActivityData.h"

namespace game {
class GameState;
}

namespace meta {

class PauseDialog;

// The pause dialog shows how far the level is. All its ways out lead through `closeClicked`.
class PauseDialogData final : public ui::DialogData {
public:
    PauseDialogData(game::GameState& gameState, std::function<void()> closeClicked)
        : gameState(gameState), closeClicked(std::move(closeClicked)) {}

    game::GameState& gameState;
    std::function<void()> closeClicked;
};

}  // namespace meta
