/*
 * Turns the steps of a staged race into analytics reports. Each report starts from the same base
 * event and puts its details into groups under the name of the race, so that different races stay
 * apart. Stage indexes come in counted from 0 and go out counted from 1.
 */
#include "features/events/races/StagedRaceAnalytics.h"

namespace races {

namespace {

analytics::EventData RaceReport() {
    return {"events", analytics::AnalyticsType::AppMetric};
}

}  // namespace

void StagedRaceAnalytics::Unlocked(const std::string& eventName) const {
    Report(RaceReport().Add(eventName, "unlock"));
}

void StagedRaceAnalytics::Started(const std::string& eventName) const {
    Report(RaceReport().Add(eventName, "start"));
}

// For "climb_race" with stage index 0 and place 2, the group stage_complete inside climb_race
// holds stage 1 and place 2.
void StagedRaceAnalytics::StageCompleted(const std::string& eventName, int stageIndex, int place) const {
    Report(RaceReport()
               .StartGroup(eventName)
               .StartGroup("stage_complete")
               .Add("stage", stageIndex + 1)
               .Add("place", place));
}

void StagedRaceAnalytics::StageFailed(const std::string& eventName, int stageIndex) const {
    Report(RaceReport().StartGroup(eventName).StartGroup("stage_fail").Add("stage", stageIndex + 1));
}

void StagedRaceAnalytics::Finished(const std::string& eventName, bool win, int stageIndex, int place,
                                   std::int64_t totalPoints) const {
    // The groups are closed before the points are added, so these stand beside the race's group
    // under a key of their own, such as "climb_race_finish_points".
    Report(RaceReport()
               .StartGroup(eventName)
               .StartGroup("finish")
               .Add("status", win ? "win" : "fail")
               .Add("place", place)
               .Add("stage", stageIndex + 1)
               .EndAllGroups()
               .Add(eventName + "_finish_points", totalPoints));
}

void StagedRaceUserProperty::Set(std::string key, int count) const {
    Report(analytics::UserPropertyData(std::move(key), count, false, analytics::AnalyticsType::AppMetric));
}

}  // namespace races
