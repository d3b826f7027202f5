#include "meta/dialogs/StartLevelConfirmationDialog.h"

#include "meta/dialogs/LevelDataView.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"

namespace meta {

namespace {

class StartNewLevelConfirmationDialogEvent final : public analytics::AnalyticEvent {
public:
    explicit StartNewLevelConfirmationDialogEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}

    void Confirmed() const {
        Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric)
                   .Add("start_new_level_confirmation", "click_start_new_level"));
    }
};

}  // namespace

void StartLevelConfirmationDialog::OnNewData(const ui::ActivityDataPtr& data) {
    _settings = std::dynamic_pointer_cast<StartLevelConfirmationSettings>(data);
    if (!_settings) return;
    for (const auto& view : _views) view->UpdateView(*_settings->Level);
}

void StartLevelConfirmationDialog::OnWillShow() {
    _confirmButton->OnClickEvent.Subscribe(this, &StartLevelConfirmationDialog::OnConfirmClicked);
    _returnButton->OnClickEvent.Subscribe(this, &StartLevelConfirmationDialog::OnReturnClicked);
}

void StartLevelConfirmationDialog::OnWillHide() {
    _confirmButton->OnClickEvent.Unsubscribe(this);
    _returnButton->OnClickEvent.Unsubscribe(this);
}

void StartLevelConfirmationDialog::OnConfirmClicked() {
    // The new level may close all dialogs.
    const auto settings = _settings;
    if (!settings) return;
    if (settings->Confirm) settings->Confirm();
    _analytics->GetEvent<StartNewLevelConfirmationDialogEvent>().Confirmed();
    _dialogsManager->Close<StartLevelConfirmationDialog>();
}

void StartLevelConfirmationDialog::OnReturnClicked() {
    _dialogsManager->Close<StartLevelConfirmationDialog>();
}

}  // namespace meta
