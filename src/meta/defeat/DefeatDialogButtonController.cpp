/*
 * Decides what the buttons of the defeat dialogs do. `SetupButtons` stores the shared settings and
 * the kind of dialog, which the click handlers read later, so it must run before a click can come.
 * Giving up opens the second dialog on the same settings; the other choices restart, begin a new
 * game or leave for the screen that fits the level.
 */
#include "meta/defeat/DefeatDialogButtonController.h"

#include "data/levels/ILevelInfosManager.h"
#include "game/level/DailyLevelComponent.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/level/LevelsHistoryComponent.h"
#include "game/play/DefeatDialogSettings.h"
#include "meta/defeat/RestoreLifeButton.h"
#include "meta/history/LevelsHistoryScreenData.h"
#include "meta/levelsets/LevelSetScreenData.h"
#include "meta/newgame/InitChoiceComplexityDialogSettings.h"
#include "ui/activities/ActivityAnimators.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"

namespace daily {
class DailyScreenView;
}
namespace game {
class GameScreenView;
}

namespace meta {

void DefeatDialogButtonController::SetupButtons(std::shared_ptr<game::DefeatDialogSettings> settings,
                                                DefeatDialogState dialog) {
    _settings = std::move(settings);
    _dialog = dialog;
    // Giving up is offered only in the first dialog and only with something at stake. With two
    // casualties the first dialog shows just that choice beside the restore button, and the
    // second, on the same settings, offers exit and restart.
    if (dialog == DefeatDialogState::RestoreLife && !_settings->PossibleCasualties.empty()) {
        _leftButton->Hide();
        _rightButton->Show(_giveUp, [this] { OnGiveUpClick(); });
    } else {
        ConfigureExitButton();
        _rightButton->Show(_restart, [this] { OnRestartClick(); });
    }
    _restoreLifeButton->ReInit(_settings, dialog);
}

void DefeatDialogButtonController::ConfigureExitButton() {
    const model::LevelInfo& level = *_settings->LevelInfo;
    // The first match wins, so the order matters for a level that passes more than one test. A
    // level that passes none has no screen of its own to return to and gets a new game instead.
    if (game::IsDaily(level)) {
        _leftButton->Show(_exit, [this] { OpenDailyScreen(); });
    } else if (game::IsFromLevelSet(level)) {
        _leftButton->Show(_exit, [this] { OpenLevelSetScreen(); });
    } else if (game::IsLevelHistory(level)) {
        _leftButton->Show(_exit, [this] { OpenLevelHistoryScreen(); });
    } else {
        _leftButton->Show(_newGame, [this] { OnNewGameClick(); });
    }
}

// `DefeatDialog` calls this as it hides. The settings are kept, because a click handler may still
// need them after closing the dialogs.
void DefeatDialogButtonController::OnWillHide() {
    _leftButton->Forget();
    _rightButton->Forget();
    _restoreLifeButton->DisposeWatcher();
}

// The first dialog stays open below, without its panel.
void DefeatDialogButtonController::OnGiveUpClick() {
    _analytics->GetEvent<DefeatDialogsAnalytics>().GiveUp();
    // The slide is started but not awaited, so the next dialog opens without waiting for it.
    Start(_panelSlideAnimator->AnimateOut());
    _dialogsManager->Open<DefeatFomoDialog>(_settings);
}

void DefeatDialogButtonController::OnRestartClick() {
    _analytics->GetEvent<DefeatDialogsAnalytics>().Restart(_dialog);
    // A restart passes no level, whereas a new game passes the one to play.
    _settings->ResetOrNewGameCallback(nullptr);
}

// By the time a difficulty is chosen this dialog may have gone.
void DefeatDialogButtonController::OnNewGameClick() {
    _analytics->GetEvent<DefeatDialogsAnalytics>().NewGame(_dialog);
    auto choice = std::make_shared<InitChoiceComplexityDialogSettings>();
    choice->IsOpenGameScreen = false;
    // Holds the settings and the manager instead of `this`. The current level is read only when
    // the callback runs, so that it reflects the choice.
    choice->ChoiceComplexityCallback = [settings = _settings, levels = _levelInfosManager] {
        settings->ResetOrNewGameCallback(levels->CurrentLevelInfo());
    };
    _dialogsManager->Open<ChoiceComplexityDialog>(choice);
}

void DefeatDialogButtonController::OpenDailyScreen() {
    CloseDialogs();
    _screensManager->Open<daily::DailyScreenView>({}, ui::ScreenOpenOptions::PopTo);
}

void DefeatDialogButtonController::OpenLevelSetScreen() {
    CloseDialogs();
    // Reads the level after the dialogs were told to close, which works because `OnWillHide` does
    // not reset `_settings`.
    levelsets::LeaveForSet(game::LevelSetOf(*_settings->LevelInfo), *_levelSetsManager, *_screensManager);
}

void DefeatDialogButtonController::OpenLevelHistoryScreen() {
    CloseDialogs();
    auto data = std::make_shared<LevelsHistoryScreenData>();
    data->Page = ui::ActivityType::Of<game::GameScreenView>();
    _screensManager->Open<LevelsHistoryScreenView>(data, ui::ScreenOpenOptions::PopTo);
}

// Closes both, because the first dialog still lies below when a button of the second is pressed.
// With nothing at stake, the hiding of `DefeatDialog` also runs its `CloseCallback`.
void DefeatDialogButtonController::CloseDialogs() {
    _dialogsManager->Close<DefeatDialog>();
    _dialogsManager->Close<DefeatFomoDialog>();
}

}  // namespace meta
