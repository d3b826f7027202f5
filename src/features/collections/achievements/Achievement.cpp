/*
 * Answers questions about an achievement by looking up the state component that holds the answer,
 * and falls back to a neutral value where the achievement lacks that component.
 */
#include "features/collections/achievements/Achievement.h"

namespace achievements {

int Achievement::TotalStages() const {
    const auto* staged = GetComponent<StagedAchievementState>();
    return staged ? staged->TotalStages : 1;
}

int Achievement::EarnedStages() const {
    // The status decides before the counter is read, so a completed achievement without stages
    // gives 1, and a staged one gives its TotalStages even if CurrentStage lags behind.
    if (IsCompleted()) return TotalStages();
    const auto* staged = GetComponent<StagedAchievementState>();
    return staged ? staged->CurrentStage : 0;
}

engine::DateTime Achievement::GetTimestamp() const {
    const auto* state = GetComponent<TimestampAchievementState>();
    return state ? state->Timestamp : engine::DateTime();
}

float Achievement::GetProgressPercentage() const {
    const auto* progress = GetComponent<ProgressAchievementState>();
    return progress ? progress->ProgressPercentage() : 0;
}

int Achievement::GetCurrentStage(int value, bool allowDowngrade) const {
    const auto* staged = GetComponent<StagedAchievementState>();
    return staged ? staged->GetCurrentStage(value, allowDowngrade) : 0;
}

int Achievement::GetStageTarget(int stage) const {
    const auto* staged = GetComponent<StagedAchievementState>();
    return staged ? staged->GetStageTarget(stage) : 0;
}

}  // namespace achievements
