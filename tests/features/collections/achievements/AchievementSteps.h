#pragma once

#include "engine/container/Container.h"
#include "features/collections/achievements/AchievementsConfig.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "features/collections/achievements/saving/IAchievementsStorage.h"

namespace achievements {

// Returns an achievement with five stages, which is completed at the fifth and else half way to the next.
inline AchievementPtr AtStage(const std::string& id, int stage, engine::DateTime time = {2025, 3, 5}) {
    auto achievement = std::make_shared<Achievement>(
        id, stage == 5 ? AchievementStatus::Completed : AchievementStatus::InProgress);
    auto& staged = achievement->GetOrAddComponent<StagedAchievementState>();
    staged.Stages = {2, 6, 10, 20, 200};
    staged.TotalStages = 5;
    staged.CurrentStage = stage;
    if (id != "rank") {
        auto& progress = achievement->GetOrAddComponent<ProgressAchievementState>();
        progress.MaxProgress = static_cast<float>(staged.GetStageTarget(stage));
        progress.CurrentProgress = progress.MaxProgress / 2;
    }
    achievement->SetTimestamp(time);
    return achievement;
}

// Gives the player all achievements, at all stages. The first one of the settings is the newest and
// completed.
inline void EarnAllKinds(engine::Container& services) {
    AchievementsSaveState state;
    for (const std::string& id : services.Resolve<AchievementsConfig>().GetIDs()) {
        const int index = static_cast<int>(state.Achievements.size());
        const bool isCompleted = index % 2 == 0 || index >= 20 || id == "booster";
        const int stage = isCompleted ? 5 : 4 - index / 2 % 5;
        state.Achievements.push_back(AtStage(id, stage, engine::DateTime(2024, 9, 28).AddDays(-index)));
        if (index < 3) state.Achievements.back()->SetDirty();
    }
    auto& manager = services.Resolve<IAchievementsManager>();
    manager.Dispose();
    services.Resolve<IAchievementsStorage>().Save(state);
    manager.Init();
}

}  // namespace achievements
