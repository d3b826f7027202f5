#include "features/collections/achievements/handlers/BoosterAchievementHandler.h"

#include "core/time/TimeProvider.h"
#include "engine/async/Waits.h"
#include "game/booster/BoosterStorage.h"
#include "ui/activities/IScreensManager.h"

namespace achievements {

BoosterAchievementHandler::BoosterAchievementHandler(data::IDatabase& database,
                                                     const ui::IScreensManager& screensManager,
                                                     const core::ITimeProvider& timeProvider)
    : CountingAchievementHandler({"booster", {1, 5, 10, 15, 20}}, timeProvider),
      _storage(database.Get<game::BoosterStorage>()),
      _screensManager(screensManager),
      _timeProvider(timeProvider) {}

// The count does not go to the cloud by itself, but the achievement's progress does.
void BoosterAchievementHandler::Prepare() {
    const int saved = GetAchievement()->GetComponent<ProgressAchievementState>()->WholeProgress();
    if (saved > _storage.ActivatedCount) _storage.ActivatedCount.SetValue(saved);
}

std::int64_t BoosterAchievementHandler::Count() const {
    return _storage.ActivatedCount.Value();
}

engine::Task<> BoosterAchievementHandler::CompleteOnFirstScreen() {
    co_await engine::Until([this] { return _screensManager.CurrentScreen() != nullptr; });
    const AchievementPtr achievement = GetAchievement();
    achievement->SetDirty();
    achievement->SetTimestamp(_timeProvider.Now());
    achievement->Status = AchievementStatus::Completed;
    Manager().AchievementCompleted(achievement);
}

}  // namespace achievements
