/*
 * Turns the opening and closing of the trophies screen into an analytics event that names the
 * current panel. The panel's name and the action go as a pair into the "trophies" group: opening
 * on the postcards adds "pictures" with "open".
 */
#include "features/collections/trophies/TrophiesScreenAnalytics.h"

#include <stdexcept>

#include "services/analytics/AnalyticEvent.h"

namespace trophies {

namespace {

const char* ToAnalyticsName(TrophiesPanelType panel) {
    switch (panel) {
        case TrophiesPanelType::Daily:
            return "daily";
        case TrophiesPanelType::PaperRace:
            return "race";
        case TrophiesPanelType::SpaceRace:
            return "space_race";
        case TrophiesPanelType::Postcards:
            return "pictures";
        case TrophiesPanelType::Battle:
            return "battle";
        case TrophiesPanelType::ClimbRace:
            return "climb_race";
        case TrophiesPanelType::DiveRace:
            return "dive_race";
        case TrophiesPanelType::None:
            break;
    }
    // None and numbers outside the enum, such as 6, end up here. Send keeps None from getting this
    // far.
    throw std::out_of_range("panel");
}

class TrophiesScreenEvent final : public analytics::AnalyticEvent {
public:
    explicit TrophiesScreenEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(TrophiesPanelType panel, const char* action) const {
        Report(analytics::EventData("screens", analytics::AnalyticsType::AppMetric)
                   .StartGroup("trophies")
                   .Add(ToAnalyticsName(panel), action));
    }
};

}  // namespace

void TrophiesScreenAnalytics::Send(const char* action) const {
    // The screen sets Panel back to None when it hides its panel, so a report after that is
    // dropped.
    if (Panel != TrophiesPanelType::None) Analytics->GetEvent<TrophiesScreenEvent>().Send(Panel, action);
}

}  // namespace trophies
