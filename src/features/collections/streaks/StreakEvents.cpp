/*
 * Builds two analytics reports, each an event with one named group that holds a key marked
 * `Undefined` next to the number of days.
 */
#include "features/collections/streaks/StreakEvents.h"

namespace streaks {

void DailyStreakAnalyticsEvent::SendMessageShown(int days) const {
    Report(analytics::EventData("mechanics", analytics::AnalyticsType::AppMetric)
               .StartGroup("daily_streak")
               .Add("message_shown", Undefined)
               .Add("days_count", days)
               .EndGroup());
}

// The state is added as a key, so an answer is told by which key is present.
void DailyStreakLoseAnalyticsEvent::Send(const char* state, int days) const {
    Report(analytics::EventData("dialogs", analytics::AnalyticsType::AppMetric)
               .StartGroup("daily_streak_lose")
               .Add(state, Undefined)
               .Add("days_count", days)
               .EndGroup());
}

}  // namespace streaks
