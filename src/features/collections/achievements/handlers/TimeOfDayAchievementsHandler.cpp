#include "features/collections/achievements/handlers/TimeOfDayAchievementsHandler.h"

#include "core/time/TimeProvider.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"

namespace achievements {

void TimeOfDayAchievementsHandler::Init(IAchievementsManager& manager) {
    Dispose();
    _hours = {{6, 9, CreateStaged(manager, LarkId)}, {20, 23, CreateStaged(manager, OwlId)}};
    if (AreAllCompleted()) return;
    _statistics.Get<statistics::ILevelStatistics>()->LevelCompleted.Subscribe(
        this, &TimeOfDayAchievementsHandler::OnLevelCompleted);
}

StagedAchievementHandler TimeOfDayAchievementsHandler::CreateStaged(IAchievementsManager& manager,
                                                                    const char* id) const {
    const AchievementPtr achievement = manager.GetOrCreate(id);
    const auto count = [achievement] {
        return achievement->GetOrAddComponent<ProgressAchievementState>().WholeProgress();
    };
    return StagedAchievementHandler::Create(manager, achievement, {2, 5, 10, 15, 20}, count, _timeProvider,
                                            true);
}

std::vector<AchievementPtr> TimeOfDayAchievementsHandler::GetAchievements() const {
    std::vector<AchievementPtr> achievements;
    for (const Hours& hours : _hours) achievements.push_back(hours.staged.GetAchievement());
    return achievements;
}

void TimeOfDayAchievementsHandler::Dispose() {
    _statistics.Get<statistics::ILevelStatistics>()->LevelCompleted.Unsubscribe(this);
}

bool TimeOfDayAchievementsHandler::AreAllCompleted() const {
    return std::ranges::all_of(GetAchievements(), &Achievement::IsCompleted);
}

void TimeOfDayAchievementsHandler::OnLevelCompleted() {
    const int hour = _timeProvider.Now().Hour();
    for (auto& [first, last, staged] : _hours) {
        if (hour < first || hour > last) continue;
        staged.GetAchievement()->GetOrAddComponent<ProgressAchievementState>().CurrentProgress += 1;
        staged.UpdateAndReport();
    }
    if (AreAllCompleted()) Dispose();
}

}  // namespace achievements
