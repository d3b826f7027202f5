/*
 * Connects the two defeat dialogs to their buttons: one that restores a life, and two that lead
 * out of the level. A dialog passes its settings and its own state to `SetupButtons` when it is
 * about to show, and calls `OnWillHide` when it is about to hide. Four ways out are described as
 * data, but there are only two way-out buttons, so a button has no fixed meaning until a way is
 * shown on it.
 */
#pragma once

#include "meta/defeat/DefeatDialogsAnalytics.h"
#include "meta/defeat/WayOutButton.h"

namespace data {
class ILevelInfosManager;
}
namespace game {
class DefeatDialogSettings;
}
namespace levelsets {
class ILevelSetsManager;
}
namespace ui {
class IDialogsManager;
class IScreensManager;
class SlideActivityAnimator;
}  // namespace ui

namespace meta {

class RestoreLifeButton;

// The buttons of both defeat dialogs: one more life, and the ways to give the level up.
class DefeatDialogButtonController final : public engine::Component {
public:
    // Each string is a key of its own, separate from the member's name, so renaming a member does
    // not rename its key.
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_panelSlideAnimator", &DefeatDialogButtonController::_panelSlideAnimator);
        f("_restoreLifeButton", &DefeatDialogButtonController::_restoreLifeButton);
        f("_rightButton", &DefeatDialogButtonController::_rightButton);
        f("_leftButton", &DefeatDialogButtonController::_leftButton);
        f("_restart", &DefeatDialogButtonController::_restart);
        f("_giveUp", &DefeatDialogButtonController::_giveUp);
        f("_newGame", &DefeatDialogButtonController::_newGame);
        f("_exit", &DefeatDialogButtonController::_exit);
        // These have no key because they are services, not data. Each is null until injected.
        f.Inject(&DefeatDialogButtonController::_dialogsManager,
                 &DefeatDialogButtonController::_screensManager,
                 &DefeatDialogButtonController::_levelInfosManager,
                 &DefeatDialogButtonController::_levelSetsManager, &DefeatDialogButtonController::_analytics);
    }

    void SetupButtons(std::shared_ptr<game::DefeatDialogSettings> settings, DefeatDialogState dialog);
    void OnWillHide();

private:
    void ConfigureExitButton();
    void OnGiveUpClick();
    void OnRestartClick();
    void OnNewGameClick();
    void OpenDailyScreen();
    void OpenLevelSetScreen();
    void OpenLevelHistoryScreen();
    void CloseDialogs();

    engine::Ref<ui::SlideActivityAnimator> _panelSlideAnimator;
    engine::Ref<RestoreLifeButton> _restoreLifeButton;
    engine::Ref<WayOutButton> _rightButton;
    engine::Ref<WayOutButton> _leftButton;
    // A way is a caption key and an optional icon. One without an icon is shown in the quiet
    // style.
    WayOutButton::Way _restart;
    WayOutButton::Way _giveUp;
    WayOutButton::Way _newGame;
    WayOutButton::Way _exit;
    ui::IDialogsManager* _dialogsManager = nullptr;
    ui::IScreensManager* _screensManager = nullptr;
    data::ILevelInfosManager* _levelInfosManager = nullptr;
    levelsets::ILevelSetsManager* _levelSetsManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;

    // Shared ownership keeps the settings and their callbacks alive for as long as this pointer is
    // held.
    std::shared_ptr<game::DefeatDialogSettings> _settings;
    DefeatDialogState _dialog = DefeatDialogState::RestoreLife;
};

}  // namespace meta
