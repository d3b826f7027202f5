/*
 * Fills the question about a new level from the data it is given and reports the player's consent.
 * OnData sets the views, the message and the action, so new data replaces all three together.
 */
#include "meta/dialogs/StartLevelConfirmationDialog.h"

#include "data/levels/ILevelsHistoryService.h"
#include "meta/dialogs/LevelDataView.h"
#include "services/analytics/AnalyticEvent.h"
#include "ui/localization/LocalizedLabel.h"

namespace meta {

namespace {

class StartNewLevelConfirmationDialogEvent final : public analytics::AnalyticEvent {
public:
    explicit StartNewLevelConfirmationDialogEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}

    void Confirmed() const {
        // Carries no details of the level, only that the click took place.
        Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric)
                   .Add("start_new_level_confirmation", "click_start_new_level"));
    }
};

}  // namespace

void StartLevelConfirmationDialog::OnData() {
    // Level must not be null here, as it is dereferenced for each view without a check.
    for (const auto& view : _views) view->UpdateView(*Data().Level);
    // Left levels are kept from the start, but the player can't return to them before the history is open.
    _message->SetKey(_history->Available() ? "start_new.message" : "start_new.replaces");
    SetAction(Data().Confirm);
}

void StartLevelConfirmationDialog::ReportConfirmed(analytics::AnalyticEvents& analytics) const {
    analytics.GetEvent<StartNewLevelConfirmationDialogEvent>().Confirmed();
}

}  // namespace meta
