#include "features/collections/achievements/handlers/LevelAchievementHandlers.h"

#include "data/statistics/ICoreLevelStatistics.h"

namespace achievements {

void LevelAchievementHandler::Listen(engine::Owner* listener) {
    Statistics.Get<statistics::ILevelStatistics>()->LevelCompleted.Subscribe(listener, [this] { Recount(); });
}

std::int64_t MarathonRunnerAchievementHandler::Count() const {
    return Statistics.Get<statistics::ILevelStatistics>()->FinishedCount();
}

std::int64_t NoMistakesAchievementHandler::Count() const {
    return Statistics.Get<statistics::ILevelStatistics>()->PerfectWinsCount();
}

// A save may mark the achievement as completed with stages still to go. If it has them all, the first count
// completes it again.
void MasterAchievementHandler::Prepare() {
    GetAchievement()->Status = AchievementStatus::InProgress;
}

std::int64_t MasterAchievementHandler::Count() const {
    return Statistics.Get<statistics::ICoreLevelStatistics>()->FinishedCount(model::ComplexityType::Master);
}

}  // namespace achievements
