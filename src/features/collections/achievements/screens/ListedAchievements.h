#pragma once

#include "features/collections/achievements/AchievementsConfig.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "features/collections/achievements/views/AchievementViewModel.h"

namespace achievements {

// Returns the achievements that a list may show, in its order: those that are not locked and have a look.
inline std::vector<AchievementViewModel::Ptr> ListedAchievements(const IAchievementsContainer& container,
                                                                 const AchievementsConfig& config) {
    std::vector<AchievementViewModel::Ptr> items;
    for (const AchievementPtr& achievement : container.GetAchievements()) {
        if (achievement->Status == AchievementStatus::Locked || !config.Has(achievement->Id)) continue;
        items.push_back(std::make_shared<AchievementViewModel>(achievement));
    }
    std::ranges::sort(items, AchievementViewModel::Comparison);
    return items;
}

}  // namespace achievements
