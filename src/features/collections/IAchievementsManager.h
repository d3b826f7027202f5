#pragma once

#include <vector>

namespace collections {

class IAchievement {
public:
    virtual ~IAchievement() = default;
    // New or further than before, and the player has not seen it yet.
    virtual bool IsDirty() const = 0;
};

class IAchievementsManager {
public:
    virtual ~IAchievementsManager() = default;
    virtual std::vector<IAchievement*> GetAchievements() const = 0;
};

}  // namespace collections
