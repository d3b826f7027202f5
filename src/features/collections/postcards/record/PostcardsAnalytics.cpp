/*
 * Builds the AppMetric reports about postcard events, the player's totals and the trophy dialog.
 * The small public methods choose a key or an action, and the functions here put the data together
 * and send it.
 */
#include "features/collections/postcards/record/PostcardsAnalytics.h"

namespace postcards {

using analytics::AnalyticsType;
using analytics::EventData;

// Sent by plain Report, while the start and the finish go through ReportWithLevels.
void PostcardsAnalytics::Unlocked() const {
    Report(EventData("events", AnalyticsType::AppMetric).Add("pictures", "unlock"));
}

void PostcardsAnalytics::Started() const {
    ReportWithLevels(EventData("events", AnalyticsType::AppMetric).Add("pictures", "start"));
}

// The result lies inside the "pictures" group. The points are added after EndGroup, so they stand
// beside the group and not in it.
void PostcardsAnalytics::Finished(bool success, int finishPoints) const {
    ReportWithLevels(EventData("events", AnalyticsType::AppMetric)
                         .StartGroup("pictures")
                         .Add("finish", success ? "win" : "lose")
                         .EndGroup()
                         .Add("pictures_finish_points", finishPoints));
}

void PostcardsUserProperty::Set(std::string key, int count) const {
    Report(analytics::UserPropertyData(std::move(key), count, false, AnalyticsType::AppMetric));
}

void PostcardTrophyDialogAnalyticEvent::Send(const char* action) const {
    Report(EventData("dialogs", AnalyticsType::AppMetric).Add("fullscreen_pictures", action));
}

}  // namespace postcards
