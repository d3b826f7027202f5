/*
 * Ties the achievement to the streak service. The stages are fixed at construction from the reward
 * lengths, and the progress is read from the service at each count. An update of the streak
 * triggers a new count.
 */
#include "features/collections/streaks/StreaksAchievementHandler.h"

#include "features/collections/streaks/IStreakService.h"
#include "features/collections/streaks/StreaksRewardsConfig.h"

namespace streaks {
namespace {

// A free function, because the base class needs the finished goal before the members of the
// handler exist.
achievements::AchievementGoal GoalOf(const StreaksRewardsConfig& rewards) {
    achievements::AchievementGoal goal{.Id = StreaksAchievementHandler::ID,
                                       .FirstStatus = achievements::AchievementStatus::Locked};
    for (const StreakRewardConfig& reward : rewards.StreakDayViewConfig)
        goal.Stages.push_back(reward.StreakCount);
    return goal;
}

}  // namespace

StreaksAchievementHandler::StreaksAchievementHandler(const core::ITimeProvider& timeProvider,
                                                     IStreakService& service,
                                                     const StreaksRewardsConfig& rewards)
    : CountingAchievementHandler(GoalOf(rewards), timeProvider), _service(service) {}

std::int64_t StreaksAchievementHandler::Count() const {
    return _service.CurrentDays();
}

void StreaksAchievementHandler::Listen(engine::Owner* listener) {
    _service.StreakUpdated.Subscribe(listener, [this](const StreakUpdateData&) {
        // The goal starts as `Locked`, so the status changes before the recount. The data of the
        // update is ignored, since `Count` asks the service.
        GetAchievement()->Status = achievements::AchievementStatus::InProgress;
        Recount();
    });
}

}  // namespace streaks
