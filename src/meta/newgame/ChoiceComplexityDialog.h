#pragma once

#include "meta/newgame/InitChoiceComplexityDialogSettings.h"
#include "ui/activities/WithData.h"

namespace game {
class BoostersPanel;
}
namespace ui {
class BaseButton;
class IDialogsManager;
class IScreensManager;
}  // namespace ui

namespace meta {

class PanelChoiceComplexity;

// Leads from the chosen difficulty into the game. By then the dialog may be gone.
class NewGameStarter final : public engine::Owner {
public:
    NewGameStarter(ui::IDialogsManager& dialogsManager, ui::IScreensManager& screensManager)
        : _dialogsManager(dialogsManager), _screensManager(screensManager) {}

    engine::Task<> StartGame(bool isOpenGameScreen);

private:
    ui::IDialogsManager& _dialogsManager;
    ui::IScreensManager& _screensManager;
};

class ChoiceComplexityDialog final : public ui::DialogWith<InitChoiceComplexityDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_panel", &ChoiceComplexityDialog::_panel);
        f("_boosters", &ChoiceComplexityDialog::_boosters);
        f("_background", &ChoiceComplexityDialog::_background);
        f.Inject(&ChoiceComplexityDialog::_starter);
    }

    // If the dialog is opened without settings, a chosen level opens the game screen.
    void OnData() override;
    void OnWillShow() override;
    void OnShown() override;
    void OnWillHide() override;

private:
    engine::Ref<PanelChoiceComplexity> _panel;
    engine::Ref<game::BoostersPanel> _boosters;
    engine::Ref<ui::BaseButton> _background;  // a tap beside the sheet closes it
    NewGameStarter* _starter = nullptr;
};

}  // namespace meta
