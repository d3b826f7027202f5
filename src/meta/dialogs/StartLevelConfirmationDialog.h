#pragma once

#include "meta/dialogs/StartLevelConfirmationSettings.h"
#include "ui/activities/SelfControlledActivity.h"

namespace analytics {
class AnalyticEvents;
}
namespace ui {
class BaseButton;
class IDialogsManager;
}  // namespace ui

namespace meta {

class LevelDataView;

class StartLevelConfirmationDialog final : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("confirmButton", &StartLevelConfirmationDialog::_confirmButton);
        f("returnButton", &StartLevelConfirmationDialog::_returnButton);
        f("views", &StartLevelConfirmationDialog::_views);
        f.Inject(&StartLevelConfirmationDialog::Construct);
    }
    void Construct(ui::IDialogsManager& dialogsManager, analytics::AnalyticEvents& analytics) {
        _dialogsManager = &dialogsManager;
        _analytics = &analytics;
    }

    void OnNewData(const ui::ActivityDataPtr& data) override;
    void OnWillShow() override;
    void OnWillHide() override;
    void OnHidden() override { _settings = nullptr; }

private:
    void OnConfirmClicked();
    void OnReturnClicked();

    engine::Ref<ui::BaseButton> _confirmButton;
    engine::Ref<ui::BaseButton> _returnButton;
    std::vector<engine::Ref<LevelDataView>> _views;
    ui::IDialogsManager* _dialogsManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    std::shared_ptr<StartLevelConfirmationSettings> _settings;
};

}  // namespace meta
