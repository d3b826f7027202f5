#include "game/level/GameScreenDialogsDispatcher.h"

#include <algorithm>

#include "ui/activities/IDialogsManager.h"

namespace game {

void GameScreenDialogsDispatcher::Schedule(ScheduledDialog dialog) {
    // Equal priorities go behind each other, so the last element is the winner: 2 added to 1, 2, 5
    // lands before the 5.
    const auto place = std::ranges::upper_bound(_dialogs, dialog.Priority, {}, &ScheduledDialog::Priority);
    _dialogs.insert(place, std::move(dialog));
}

void GameScreenDialogsDispatcher::OnGameStarted(GameState&) {
    // Emptied before opening, so a dialog scheduled meanwhile waits for the next start.
    const std::vector<ScheduledDialog> dialogs = std::exchange(_dialogs, {});
    if (dialogs.empty()) return;
    const ScheduledDialog& chosen = dialogs.back();
    _dialogsManager.Open(chosen.DialogType, chosen.Settings, {});
    if (chosen.DispatchCallback) chosen.DispatchCallback();
}

}  // namespace game
