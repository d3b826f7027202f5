/*
 * Prepares the help dialog of a competition: its first-place cup and the picture for its type.
 * Both are set when the data arrives. Each showing then reports one opening and one closing under
 * a name made from the type.
 */
#include "features/events/competitions/dialogs/HowToPlayCompetitionDialog.h"

#include "core/utils/ListExtensions.h"
#include "engine/ui/Image.h"
#include "features/events/CupsConfig.h"
#include "services/analytics/AnalyticEvent.h"

namespace events {

namespace {

class HowToPlayCompetitionAnalyticEvent final : public analytics::AnalyticEvent {
public:
    explicit HowToPlayCompetitionAnalyticEvent(analytics::IAnalyticsManager& manager)
        : AnalyticEvent(manager) {}

    void Open(CompetitionType type) const { Send(type, "open"); }
    void Close(CompetitionType type) const { Send(type, "close"); }

private:
    // The type goes into the key and the action into the value: "help_" plus the type's name, with
    // "open" or "close".
    void Send(CompetitionType type, const char* action) const {
        Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric)
                   .Add("help_" + ToAnalyticsName(type), action));
    }
};

}  // namespace

void HowToPlayCompetitionDialog::OnData() {
    // Place 1 is the gold cup. If the config has none for this type, the icon keeps the sprite it
    // had.
    if (const Cup* cup = _cupsConfig->GetCup(Data().CompetitionType, 1)) _goldCupIcon->SetSprite(cup->Sprite);
    core::SetActiveOnly(_competeIcons, Data().CompetitionType);
}

void HowToPlayCompetitionDialog::OnWillShow() {
    // The base handler runs before the report, here and in OnWillHide, and must stay called since
    // these overrides replace it.
    SelfControlledDialog::OnWillShow();
    _analytics->GetEvent<HowToPlayCompetitionAnalyticEvent>().Open(Data().CompetitionType);
}

void HowToPlayCompetitionDialog::OnWillHide() {
    SelfControlledDialog::OnWillHide();
    _analytics->GetEvent<HowToPlayCompetitionAnalyticEvent>().Close(Data().CompetitionType);
}

}  // namespace events
