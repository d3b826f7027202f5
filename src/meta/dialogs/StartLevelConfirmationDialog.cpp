#include "meta/dialogs/StartLevelConfirmationDialog.h"

#include "meta/dialogs/LevelDataView.h"
#include "services/analytics/AnalyticEvent.h"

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

void StartLevelConfirmationDialog::OnData() {
    for (const auto& view : _views) view->UpdateView(*Data().Level);
    SetAction(Data().Confirm);
}

void StartLevelConfirmationDialog::ReportConfirmed(analytics::AnalyticEvents& analytics) const {
    analytics.GetEvent<StartNewLevelConfirmationDialogEvent>().Confirmed();
}

}  // namespace meta
