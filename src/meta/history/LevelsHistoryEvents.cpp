/*
 * Reports when the history screen opens and closes, and when a win makes the record perfect. Both
 * screen reports go through one Event, which reads the win rate and the level count at that
 * moment, so these fields must be set before Open or Close is called.
 */
#include "meta/history/LevelsHistoryEvents.h"

#include "social/profile/ProfileScreenData.h"

namespace game {
class GameScreenView;
}
namespace result {
class FinalScreen;
}

namespace meta {

using analytics::AnalyticsType;
using analytics::EventData;
using ui::ActivityType;

class MainScreenView;

namespace {

// The exit from a history level names GameScreenView as its page, which maps to "defeat_dialog". A
// page other than these four gives an empty name.
const char* ScreenTypeToAnalyticsName(ActivityType page) {
    if (page == ActivityType::Of<MainScreenView>()) return "main_page";
    if (page == ActivityType::Of<ProfileScreenView>()) return "profile";
    if (page == ActivityType::Of<game::GameScreenView>()) return "defeat_dialog";
    if (page == ActivityType::Of<result::FinalScreen>()) return "final_screen";
    return "";
}

}  // namespace

class LevelsHistoryScreenAnalytics::Event final : public analytics::AnalyticEvent {
public:
    explicit Event(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(const LevelsHistoryScreenAnalytics& screen, const char* action, const char* page) const {
        Report(EventData("screens", AnalyticsType::AppMetric)
                   .StartGroup(screen.Name())
                   .Add(action, page)
                   .Add("win_rate", screen.WinRate)
                   .Add("levels_count", screen.LevelsCount));
    }
};

void LevelsHistoryScreenAnalytics::Open() {
    Analytics->GetEvent<Event>().Send(*this, "open", ScreenTypeToAnalyticsName(OpenPage));
}

void LevelsHistoryScreenAnalytics::Close() {
    // Closing has no page of origin, so Undefined takes its place.
    Analytics->GetEvent<Event>().Send(*this, "close", Event::Undefined);
}

void LevelsHistoryAchievementEvent::AchievementUnlocked() const {
    Report(EventData("mechanics", AnalyticsType::AppMetric)
               .Add("levels_history", "win_rate_achievement_unlocked"));
}

}  // namespace meta
