#pragma once

#include <optional>

#include "engine/base/SubOwner.h"
#include "features/collections/achievements/StagedAchievementHandler.h"

namespace achievements {

struct AchievementGoal {
    std::string Id;
    std::vector<int> Stages;  // the thresholds, ascending
    bool TrackProgress = true;
    AchievementStatus FirstStatus = AchievementStatus::InProgress;
};

// The base of a handler with one staged achievement. A feature says what is counted and when to look again;
// the models are in handlers/LevelAchievementHandlers.h. Stages that the counter passed while nobody listened
// are taken over without a toast.
class CountingAchievementHandler : public IAchievementsHandler, public engine::Owner {
public:
    void Init(IAchievementsManager& manager) final;
    std::vector<AchievementPtr> GetAchievements() const final;
    void Dispose() final;

protected:
    CountingAchievementHandler(AchievementGoal goal, const core::ITimeProvider& timeProvider)
        : _goal(std::move(goal)), _timeProvider(timeProvider) {}

    virtual std::int64_t Count() const = 0;
    // Subscribes `Recount` to the feature's events. The listener ends with the last stage or with `Dispose`.
    virtual void Listen(engine::Owner* listener) = 0;
    // This is called in `Init`, when the achievement has its components and before it is first counted.
    virtual void Prepare() {}

    void Recount();
    // These are valid from `Init` on.
    const AchievementPtr& GetAchievement() const { return _staged.value().GetAchievement(); }
    IAchievementsManager& Manager() const { return *_manager; }

private:
    AchievementGoal _goal;
    const core::ITimeProvider& _timeProvider;
    IAchievementsManager* _manager = nullptr;
    std::optional<StagedAchievementHandler> _staged;
    std::optional<engine::SubOwner> _listener;
};

}  // namespace achievements
