/*
 * Starts a game once a level has been made, and blocks input until the dialog is fully shown. The
 * panel gets a callback that runs the one from the settings first and then lets the starter close
 * this dialog, clear the others and, if asked, open the game screen.
 */
#include "meta/newgame/ChoiceComplexityDialog.h"

#include "game/booster/BoostersPanel.h"
#include "meta/newgame/PanelChoiceComplexity.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"
#include "ui/kit/buttons/BaseButton.h"

namespace game {
class GameScreenView;
}

namespace meta {

engine::Task<> NewGameStarter::StartGame(bool isOpenGameScreen) {
    // Awaited, so that the game screen opens only after the dialog has closed.
    co_await _dialogsManager.CloseAsync<ChoiceComplexityDialog>();
    _dialogsManager.Clear();
    if (isOpenGameScreen) co_await _screensManager.OpenAsync<game::GameScreenView>();
}

void ChoiceComplexityDialog::OnData() {
    // Captures copies and not the dialog, which StartGame closes.
    _panel->ReInit([callback = Data().ChoiceComplexityCallback, starter = _starter,
                    isOpenGameScreen = Data().IsOpenGameScreen] {
        if (callback) callback();
        starter->Start(starter->StartGame(isOpenGameScreen));
    });
}

// Taps are ignored at first, since they were meant for what lay there before the dialog.
void ChoiceComplexityDialog::OnWillShow() {
    _panel->SetButtonsActive(false);
    _background->IsActive = false;
    _boosters->Show();
}

void ChoiceComplexityDialog::OnShown() {
    _panel->SetButtonsActive(true);
    _background->IsActive = true;
}

void ChoiceComplexityDialog::OnWillHide() {
    _boosters->OnWillHide();
}

}  // namespace meta
