#pragma once

#include "features/collections/IAchievementsManager.h"

namespace provisional {

// There is nothing to achieve yet.
class NoAchievements final : public collections::IAchievementsManager {
public:
    std::vector<collections::IAchievement*> GetAchievements() const override { return {}; }
};

}  // namespace provisional
