#pragma once

#include <string>
#include <vector>

#include "engine/base/DateTime.h"

namespace achievements {

// A piece of an achievement's state. It is saved with the members that its `Fields` name; a feature that
// brings a kind of its own registers it with the `IAchievementsSerializer`.
struct IAchievementState {
    virtual ~IAchievementState() = default;
    static void Fields(auto&) {}
};

struct EmptyAchievementState final : IAchievementState {};

// A goal that is reached in steps.
struct StagedAchievementState final : IAchievementState {
    static void Fields(auto& f) {
        f("Stages", &StagedAchievementState::Stages);
        f("TotalStages", &StagedAchievementState::TotalStages);
        f("CurrentStage", &StagedAchievementState::CurrentStage);
    }

    std::vector<int> Stages;  // the thresholds, ascending
    int TotalStages = 0;
    int CurrentStage = 0;  // how many of them are reached

    // Counts the leading thresholds that the value reaches.
    int GetCurrentStage(int value, bool allowDowngrade) const;
    // Returns the threshold with this index or the nearest one, and 0 if there is none.
    int GetStageTarget(int stage) const;
};

// How far the counter has come towards the next threshold.
struct ProgressAchievementState final : IAchievementState {
    static void Fields(auto& f) {
        f("MaxProgress", &ProgressAchievementState::MaxProgress);
        f("CurrentProgress", &ProgressAchievementState::CurrentProgress);
    }

    float MaxProgress = 0;
    float CurrentProgress = 0;

    float ProgressPercentage() const;  // from 0 to 1
    int WholeProgress() const;
    std::string GoalText() const;  // as the player reads it: 1 200
};

// This is present while the player has not seen the latest stage.
struct NotificationAchievementState final : IAchievementState {};

// When the last stage was reached.
struct TimestampAchievementState final : IAchievementState {
    static void Fields(auto& f) { f("Timestamp", &TimestampAchievementState::Timestamp); }
    engine::DateTime Timestamp;
};

// Older saves have this in place of the timestamp, into which it is turned when it is read.
struct DateAchievementState final : IAchievementState {
    static void Fields(auto& f) { f("Date", &DateAchievementState::Date); }
    engine::DateTime Date;
};

}  // namespace achievements
