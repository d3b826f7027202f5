/*
 * Runs the exit action at once or asks first, depending on the settings. While the question is
 * open, a task keeps the cells hidden and shows them again once it is closed.
 */
#include "meta/dialogs/LeaveLevelConfirmation.h"

#include "game/level/GameContext.h"
#include "game/level/IGridController.h"
#include "meta/dialogs/LeaveLevelConfirmationDialog.h"
#include "meta/dialogs/LevelConfirmationSettings.h"
#include "ui/activities/IDialogsManager.h"

namespace meta {

void LeaveLevelConfirmation::Disable(game::GameContext&) {
    // Cleared before the dialog is closed, so that `HideGrid`, on waking, leaves the board of the
    // ended level alone.
    _context = nullptr;
    _dialogsManager.Close<LeaveLevelConfirmationDialog>();
}

// A hint that a slow video has paid for may win the level behind the question. The player should see that.
void LeaveLevelConfirmation::OnGameCompleted(game::GameState&, bool) {
    _dialogsManager.Close<LeaveLevelConfirmationDialog>();
}

void LeaveLevelConfirmation::Confirm(std::function<void()> exit, game::ProgressState state) {
    if (_settings.Get().LeaveConfirmation) {
        _dialogsManager.Open<LeaveLevelConfirmationDialog>(
            std::make_shared<LeaveLevelConfirmationDialog::Settings>(state, std::move(exit)));
        Start(HideGrid());
    } else if (exit) {
        exit();
    }
}

engine::Task<> LeaveLevelConfirmation::HideGrid() {
    auto* board = _context ? _context->GetService<game::IGridController>() : nullptr;
    if (!board) co_return;
    board->HideCells();
    co_await _dialogsManager.WaitUntilClosed<LeaveLevelConfirmationDialog>();
    // The level may have been disabled during the wait.
    if (_context) board->ShowCells();
}

}  // namespace meta
