#pragma once

#include <cstdint>
#include <functional>
#include <vector>

#include "features/collections/achievements/IAchievementsManager.h"

namespace core {
class ITimeProvider;
}

namespace achievements {

// Moves one achievement along its thresholds, as a counter of some feature says. A stage is never taken back.
class StagedAchievementHandler {
public:
    using Getter = std::function<std::int64_t()>;

    // Adds the components that the achievement lacks. The given thresholds replace the saved ones; without
    // any this throws. With `trackProgress` the achievement has a progress bar.
    static StagedAchievementHandler Create(IAchievementsManager& manager, AchievementPtr achievement,
                                           std::vector<int> stages, Getter getter,
                                           const core::ITimeProvider& timeProvider, bool trackProgress);

    const AchievementPtr& GetAchievement() const { return _achievement; }

    // Reads the counter. Returns true if the achievement reached a new stage or was completed by this call.
    bool Update();
    // Calls `Update` and tells the manager of a new stage, which brings the toast.
    void UpdateAndReport();

private:
    StagedAchievementHandler(IAchievementsManager& manager, AchievementPtr achievement, Getter getter,
                             const core::ITimeProvider& timeProvider);
    void UpdateProgress(int value, int stage);
    void CompleteAchievement();

    IAchievementsManager* _manager;
    AchievementPtr _achievement;
    Getter _getter;
    const core::ITimeProvider* _timeProvider;
};

}  // namespace achievements
