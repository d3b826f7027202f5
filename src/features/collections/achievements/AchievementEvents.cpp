/*
 * Turns achievements and their counts into analytics events and user properties. The Send methods
 * build their data and hand it to Report or ReportWithLevels. Those that concern particular
 * achievements name them through GetAnalyticId, so an achievement at a given stage reads the same
 * in each of these reports.
 */
#include "features/collections/achievements/AchievementEvents.h"

#include "engine/base/Text.h"

namespace achievements {

using analytics::AnalyticsType;
using analytics::EventData;
using analytics::UserPropertyData;

std::string GetAnalyticId(const Achievement* achievement) {
    if (!achievement) return "none";
    if (!achievement->HasComponent<StagedAchievementState>()) return achievement->Id;
    // EarnedStages gives the total for a completed achievement, so one with 5 stages ends in "_5"
    // then, whatever CurrentStage says.
    return achievement->Id + "_" + std::to_string(achievement->EarnedStages());
}

void AchievementsCollectEvent::Send(const Achievement& achievement) const {
    ReportWithLevels(
        EventData("mechanics", AnalyticsType::AppMetric).Add("achievements", GetAnalyticId(&achievement)));
}

void AchievementsEarnedUserProperty::Send(int completedCount) const {
    Report(UserPropertyData("achievements_earned", completedCount, false, AnalyticsType::AppMetric));
}

void AchievementsShowcaseUserProperty::Send(const std::vector<AchievementPtr>& showcase) const {
    std::vector<std::string> ids;
    // An empty slot adds "none" and is not skipped, so the position in the list still tells the
    // slot: "a_2,none,b_1".
    for (const AchievementPtr& achievement : showcase) ids.push_back(GetAnalyticId(achievement.get()));
    Report(
        UserPropertyData("achievements_showcase", engine::Join(ids, ","), false, AnalyticsType::AppMetric));
}

void ChooseAchievementEvent::Send(const Achievement* achievement) const {
    Report(EventData("dialogs", AnalyticsType::AppMetric)
               .StartGroup("choose_achievement")
               .Add("choose_achievement", GetAnalyticId(achievement)));
}

void NewAchievementsEvent::Send() const {
    Report(EventData("message_panel", AnalyticsType::AppMetric).Add("new_achievements", Undefined));
}

void TutorialAchievementsEvent::Send(const char* action) const {
    Report(EventData("dialogs", AnalyticsType::AppMetric).Add(Name, action));
}

}  // namespace achievements
