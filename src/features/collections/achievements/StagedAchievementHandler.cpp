/*
 * Turns the value of a counter into stages, progress and completion of one achievement. Create
 * prepares the components and brings the saved stage in line with the given thresholds. Update
 * then reads the counter, writes the result into the components and asks the manager to save.
 * UpdateAndReport does the same and also announces a new stage, so callers choose between a silent
 * and a reported update.
 */
#include "features/collections/achievements/StagedAchievementHandler.h"

#include <stdexcept>
#include <utility>

#include "core/time/TimeProvider.h"
#include "engine/base/Numbers.h"

namespace achievements {

StagedAchievementHandler StagedAchievementHandler::Create(IAchievementsManager& manager,
                                                          AchievementPtr achievement, std::vector<int> stages,
                                                          Getter getter,
                                                          const core::ITimeProvider& timeProvider,
                                                          bool trackProgress) {
    // With no thresholds the current stage 0 would equal the total of 0, and the first Update
    // would complete the achievement at once.
    if (stages.empty()) throw std::invalid_argument("the achievement " + achievement->Id + " has no stages");
    auto& staged = achievement->GetOrAddComponent<StagedAchievementState>();
    achievement->GetOrAddComponent<TimestampAchievementState>();
    staged.Stages = std::move(stages);
    staged.TotalStages = static_cast<int>(staged.Stages.size());
    // The game may now have fewer stages than the saved state. A saved stage 5 with three
    // thresholds becomes 3, which Update takes as all stages reached.
    staged.CurrentStage = std::min(staged.CurrentStage, staged.TotalStages);
    if (trackProgress) {
        achievement->GetOrAddComponent<ProgressAchievementState>().MaxProgress =
            static_cast<float>(staged.GetStageTarget(staged.CurrentStage));
    }
    return {manager, std::move(achievement), std::move(getter), timeProvider};
}

StagedAchievementHandler::StagedAchievementHandler(IAchievementsManager& manager, AchievementPtr achievement,
                                                   Getter getter, const core::ITimeProvider& timeProvider)
    : _manager(&manager),
      _achievement(std::move(achievement)),
      _getter(std::move(getter)),
      _timeProvider(&timeProvider) {}

bool StagedAchievementHandler::Update() {
    auto* staged = _achievement->GetComponent<StagedAchievementState>();
    if (!staged) return false;
    // All stages can be reached while the status is not yet Completed, for example after Create
    // has lowered the stage to a smaller total. Such an achievement is completed without reading
    // the counter.
    if (staged->CurrentStage == staged->TotalStages) {
        if (_achievement->IsCompleted()) return false;
        CompleteAchievement();
        return true;
    }

    const int value = engine::ToInt(_getter());
    const int stage = staged->GetCurrentStage(value, false);
    // The exchange stores the new stage and compares the old one with it. A jump from stage 1 to 3
    // therefore returns true once, and UpdateAndReport reports it once, not for each stage passed.
    const bool isNewStage = std::exchange(staged->CurrentStage, stage) != stage;
    // Runs without a new stage too, as the counter may have moved below the next threshold.
    UpdateProgress(value, stage);
    if (isNewStage) {
        _achievement->SetDirty();
        _achievement->SetTimestamp(_timeProvider->Now());
    }
    if (stage == staged->TotalStages) CompleteAchievement();
    // Saves even without a new stage, because the progress may have changed. The manager gathers
    // such calls into one save per frame.
    _manager->Save(*_achievement);
    return isNewStage;
}

void StagedAchievementHandler::UpdateAndReport() {
    if (Update()) _manager->AchievementCompleted(_achievement);
}

void StagedAchievementHandler::UpdateProgress(int value, int stage) {
    auto* progress = _achievement->GetComponent<ProgressAchievementState>();
    if (!progress) return;
    // The maximum follows the stage, so after a new stage the bar aims at the next threshold while
    // the value keeps counting from zero.
    progress->MaxProgress = static_cast<float>(_achievement->GetStageTarget(stage));
    progress->CurrentProgress = static_cast<float>(value);
}

void StagedAchievementHandler::CompleteAchievement() {
    _achievement->SetTimestamp(_timeProvider->Now());
    _achievement->Status = AchievementStatus::Completed;
}

}  // namespace achievements
