/*
 * Hides the board's cells and stops the booster while the pause dialog is open. The dialog's
 * callback shows the cells and enters the play state; Exit lets the booster go on and closes the
 * dialog, but leaves the cells as they are.
 */
#include "game/play/PauseLevelState.h"

#include "game/booster/IBoosterController.h"
#include "game/level/GameContext.h"
#include "game/level/IGridController.h"
#include "game/play/PauseDialogData.h"
#include "ui/activities/IDialogsManager.h"

namespace game {

void PauseLevelState::Enter(GameContext& context) {
    if (auto* board = context.GetService<IGridController>()) board->HideCells();
    const engine::Ref<GameContext> level = &context;
    _dialogsManager.Open<meta::PauseDialog>(
        std::make_shared<PauseDialogData>(context.GameState, [this, level] {
            // The level may be gone or over by the time the dialog calls back.
            if (level && !level->HasExited()) Continue(*level);
        }));
    _boosterTimerStop.StopBooster();
}

void PauseLevelState::Continue(GameContext& context) {
    if (auto* board = context.GetService<IGridController>()) board->ShowCells();
    context.Enter<IPlayLevelState>();
    _dialogsManager.Close<meta::PauseDialog>();
}

void PauseLevelState::Exit() {
    _boosterTimerStop.ContinueBooster();
    _dialogsManager.Close<meta::PauseDialog>();
}

}  // namespace game
