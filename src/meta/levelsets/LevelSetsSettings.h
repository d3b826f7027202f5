#pragma once

#include <map>
#include <string>
#include <vector>

#include "data/settings/BaseDataRemoteConfig.h"
#include "data/settings/SkillLevel.h"

namespace engine {
class JsonNode;
}

namespace levelsets {

struct LevelSetSettings {
    static constexpr int DefaultPoints = 400;
    static constexpr int DefaultLives = 3;

    void Parse(const engine::JsonNode& json);

    bool Enabled = false;
    std::string ID;
    std::string URL;  // the folder of its levels; without one, the set has only those that come with the game
    int LevelsCount = 0;  // so many wins complete the set
    int PointsPerLevel = DefaultPoints;
    int LivesPerLevel = DefaultLives;
};

// Which sets there are for the player, in which order, and how much of them is free.
class LevelSetsSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view text) override;

    // Returns null for a set that is not named.
    const LevelSetSettings* TryGetSettings(std::string_view id) const;
    // Returns the place of a set on the list, and the largest number for one that has no place.
    int GetIndex(data::SkillLevel skill, std::string_view id) const;

    bool Enabled = false;
    int FreeLevelsPerDay = 0;  // in each set; -1 makes all of them free
    std::map<data::SkillLevel, std::vector<std::string>> Orders;
    std::map<std::string, LevelSetSettings, std::less<>> Sets;
};

}  // namespace levelsets
