#pragma once

#include "features/collections/IAchievementsManager.h"
#include "features/collections/IPostcardsEventsHistory.h"
#include "features/events/ICompetitionsHistory.h"

namespace provisional {

// Nothing is collected yet: no achievements, no postcards, no cups.
class NoAchievements final : public collections::IAchievementsManager,
                             public collections::IPostcardsEventsHistory,
                             public events::ICompetitionsHistory {
public:
    std::vector<collections::IAchievement*> GetAchievements() const override { return {}; }
};

}  // namespace provisional
