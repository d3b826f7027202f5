#pragma once

#include "meta/dialogs/ILeaveLevelConfirmation.h"
#include "ui/activities/SelfControlledActivity.h"
#include "ui/localization/LocalizedString.h"
#include "ui/themes/ThemePlace.h"

namespace analytics {
class AnalyticEvents;
}
namespace engine {
class Label;
}
namespace ui {
class BaseButton;
class IDialogsManager;
class IThemesManager;
}  // namespace ui

namespace meta {

// What the player is told of the level that he is about to leave.
struct LeaveLevelConfirmationModel {
    meta::ProgressState ProgressState = ProgressState::SaveProgress;
    // With {0} and {1} around the words that stand out.
    ui::LocalizedString Message;

    static void Fields(auto& f) {
        f("ProgressState", &LeaveLevelConfirmationModel::ProgressState);
        f("Message", &LeaveLevelConfirmationModel::Message);
    }
};

class LeaveLevelConfirmationStateSwitch final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("models", &LeaveLevelConfirmationStateSwitch::_models);
        f("text", &LeaveLevelConfirmationStateSwitch::_text);
        f("highlight", &LeaveLevelConfirmationStateSwitch::_highlight);
        f.Inject(&LeaveLevelConfirmationStateSwitch::Construct);
    }
    void Construct(ui::IThemesManager& themes) { _themes = &themes; }

    void SetState(ProgressState state);

private:
    std::vector<LeaveLevelConfirmationModel> _models;
    engine::Ref<engine::Label> _text;
    ui::ThemePlace _highlight;
    ui::IThemesManager* _themes = nullptr;
};

class LeaveLevelConfirmationDialog final : public ui::SelfControlledDialog {
public:
    struct Settings final : ui::DialogData {
        Settings(ProgressState state, std::function<void()> exit) : State(state), Exit(std::move(exit)) {}

        ProgressState State;
        std::function<void()> Exit;
    };

    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("exitButton", &LeaveLevelConfirmationDialog::_exitButton);
        f("returnButton", &LeaveLevelConfirmationDialog::_returnButton);
        f("stateSwitch", &LeaveLevelConfirmationDialog::_stateSwitch);
        f.Inject(&LeaveLevelConfirmationDialog::Construct);
    }
    void Construct(ui::IDialogsManager& dialogsManager, analytics::AnalyticEvents& analytics) {
        _dialogsManager = &dialogsManager;
        _analytics = &analytics;
    }

    void OnNewData(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;
    void OnWillHide() override;

private:
    void OnExitClicked();
    void OnReturnClicked();

    engine::Ref<ui::BaseButton> _exitButton;
    engine::Ref<ui::BaseButton> _returnButton;
    engine::Ref<LeaveLevelConfirmationStateSwitch> _stateSwitch;
    ui::IDialogsManager* _dialogsManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    std::shared_ptr<Settings> _settings;
};

}  // namespace meta
