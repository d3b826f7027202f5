#pragma once

#include <optional>
#include <string_view>
#include <vector>

#include "features/collections/achievements/Achievement.h"

namespace achievements {

// All achievements of a player, as they are stored and sent to the cloud.
struct AchievementsSaveState {
    std::vector<AchievementPtr> Achievements;

    // Returns null for an empty or unknown Id.
    AchievementPtr GetAchievement(std::string_view id) const {
        const auto found = std::ranges::find(Achievements, id, &Achievement::Id);
        return id.empty() || found == Achievements.end() ? nullptr : *found;
    }
    void RemoveAchievement(std::string_view id) { std::erase(Achievements, GetAchievement(id)); }
};

class IAchievementsStorage {
public:
    virtual ~IAchievementsStorage() = default;
    virtual bool HasValue() const = 0;
    // A text that cannot be read is logged and gives an empty state.
    virtual AchievementsSaveState Load() = 0;
    // Without a state the stored one is deleted.
    virtual void Save(const std::optional<AchievementsSaveState>& state) = 0;
};

}  // namespace achievements
