#include "meta/dialogs/LeaveLevelConfirmationDialog.h"

#include "engine/ui/Label.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/kit/buttons/BaseButton.h"
#include "ui/themes/ColorTags.h"

namespace meta {

namespace {

class LeaveLevelConfirmationDialogEvent final : public analytics::AnalyticEvent {
public:
    explicit LeaveLevelConfirmationDialogEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}

    void Leave() const {
        Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric)
                   .Add("leave_level", "click_quit"));
    }
};

}  // namespace

void LeaveLevelConfirmationStateSwitch::SetState(ProgressState state) {
    const ui::ColorTags tags(*_themes, _highlight);
    for (const LeaveLevelConfirmationModel& model : _models) {
        if (model.ProgressState == state) {
            _text->SetText(model.Message.GetFormatted({tags.Open, tags.Close}));
        }
    }
}

void LeaveLevelConfirmationDialog::OnNewData(const ui::ActivityDataPtr& data) {
    _settings = std::dynamic_pointer_cast<Settings>(data);
    if (_settings) _stateSwitch->SetState(_settings->State);
}

void LeaveLevelConfirmationDialog::OnWillShow() {
    _exitButton->OnClickEvent.Subscribe(this, &LeaveLevelConfirmationDialog::OnExitClicked);
    _returnButton->OnClickEvent.Subscribe(this, &LeaveLevelConfirmationDialog::OnReturnClicked);
}

void LeaveLevelConfirmationDialog::OnWillHide() {
    _exitButton->OnClickEvent.Unsubscribe(this);
    _returnButton->OnClickEvent.Unsubscribe(this);
}

void LeaveLevelConfirmationDialog::OnExitClicked() {
    if (!_settings) return;
    if (_settings->Exit) _settings->Exit();
    _analytics->GetEvent<LeaveLevelConfirmationDialogEvent>().Leave();
    _dialogsManager->Close<LeaveLevelConfirmationDialog>();
}

void LeaveLevelConfirmationDialog::OnReturnClicked() {
    _dialogsManager->Close<LeaveLevelConfirmationDialog>();
}

}  // namespace meta
