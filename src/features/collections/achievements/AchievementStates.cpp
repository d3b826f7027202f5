/*
 * Works out stages, shares and texts from the numbers that the states hold, without changing them.
 */
#include "features/collections/achievements/AchievementStates.h"

#include <algorithm>

#include "engine/base/Numbers.h"

namespace achievements {

int StagedAchievementState::GetCurrentStage(int value, bool allowDowngrade) const {
    // With thresholds 10, 50 and 100, a value of 50 stops at 100, whose index 2 is the count
    // reached; a value of 100 finds none and gives 3.
    const auto missed = std::ranges::find_if(Stages, [&](int threshold) { return value < threshold; });
    const auto reached = static_cast<int>(missed - Stages.begin());
    return allowDowngrade ? reached : std::max(reached, CurrentStage);
}

int StagedAchievementState::GetStageTarget(int stage) const {
    if (Stages.empty()) return 0;
    // Stage -1 gives the first threshold and a stage past the end the last. The check for an empty
    // list must come first, as the upper bound would be -1.
    return Stages[static_cast<std::size_t>(std::clamp(stage, 0, static_cast<int>(Stages.size()) - 1))];
}

float ProgressAchievementState::ProgressPercentage() const {
    if (MaxProgress == 0) return 0;
    const float share = CurrentProgress / MaxProgress;
    // A negative share becomes 0, and a counter beyond its goal stays at 1.
    return share > 0 ? std::min(share, 1.0F) : 0;
}

int ProgressAchievementState::WholeProgress() const {
    return engine::ToInt(engine::Truncate(CurrentProgress));
}

std::string ProgressAchievementState::GoalText() const {
    return engine::ToStringWithDivision(engine::Truncate(MaxProgress));
}

}  // namespace achievements
