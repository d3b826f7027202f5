#pragma once

#include <memory>
#include <string>

#include "features/collections/achievements/AchievementStates.h"
#include "features/collections/achievements/ComponentList.h"

namespace achievements {

// Saves hold these numbers. Locked achievements are not listed for the player.
enum class AchievementStatus { Locked = 0, Unlocked = 1, InProgress = 2, Completed = 3 };

// Something that the player can earn, and how far he has come with it.
class Achievement final : public ComponentList<IAchievementState> {
public:
    explicit Achievement(std::string id, AchievementStatus status = AchievementStatus::Locked)
        : Id(std::move(id)), Status(status) {}

    const std::string Id;
    AchievementStatus Status;

    bool IsCompleted() const { return Status == AchievementStatus::Completed; }
    // An achievement without stages counts as one stage, and a completed one has earned all of its stages.
    int TotalStages() const;
    int EarnedStages() const;

    // A dirty achievement has advanced, and the player has not seen that yet.
    bool IsDirty() const { return HasComponent<NotificationAchievementState>(); }
    void SetDirty() { GetOrAddComponent<NotificationAchievementState>(); }
    // Returns false if the achievement was not dirty.
    bool ClearDirty() { return RemoveComponent<NotificationAchievementState>(); }

    // Returns the earliest date of the calendar if the achievement has no timestamp.
    engine::DateTime GetTimestamp() const;
    void SetTimestamp(engine::DateTime time) {
        GetOrAddComponent<TimestampAchievementState>().Timestamp = time;
    }
    void ClearTimestamp() { RemoveComponent<TimestampAchievementState>(); }

    // These return 0 if the component is missing.
    float GetProgressPercentage() const;
    int GetCurrentStage(int value, bool allowDowngrade) const;
    int GetStageTarget(int stage) const;
};

using AchievementPtr = std::shared_ptr<Achievement>;

}  // namespace achievements
