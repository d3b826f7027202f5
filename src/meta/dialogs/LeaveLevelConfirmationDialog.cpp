/*
 * Fills the question from its data and reports a yes. When data arrives, `OnData` picks the
 * message for the progress state and arms the confirm button with the exit action.
 */
#include "meta/dialogs/LeaveLevelConfirmationDialog.h"

#include "engine/ui/Label.h"
#include "services/analytics/AnalyticEvent.h"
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

void LeaveLevelConfirmationStateSwitch::SetState(game::ProgressState state) {
    const ui::ColorTags tags(*_themes, _highlight);
    for (const LeaveLevelConfirmationModel& model : _models) {
        // The search does not stop at a match, so the last model of a state wins. Without a match
        // the text stays as it was.
        if (model.ProgressState == state) {
            _text->SetText(model.Message.GetFormatted({tags.Open, tags.Close}));
        }
    }
}

void LeaveLevelConfirmationDialog::OnData() {
    _stateSwitch->SetState(Data().State);
    // Even an empty `Exit` counts as an action: a yes then runs nothing, but is still reported and
    // closes the dialog.
    SetAction(Data().Exit);
}

void LeaveLevelConfirmationDialog::ReportConfirmed(analytics::AnalyticEvents& analytics) const {
    analytics.GetEvent<LeaveLevelConfirmationDialogEvent>().Leave();
}

}  // namespace meta
