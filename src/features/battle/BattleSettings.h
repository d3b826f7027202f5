#pragma once

#include <map>
#include <string_view>

#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/base/DateTime.h"
#include "features/battle/BattleTrophyType.h"
#include "features/events/rewards/RewardsBundle.h"

namespace engine {
class JsonNode;
}

namespace battle {

// The extra lives and hints with which every battle begins.
struct BattleOfferSettings {
    void Parse(const engine::JsonNode& json);

    int ExtraLives = 1;
    int ExtraHints = 1;
};

// When a week of battles runs, and what it pays.
class BattleSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    // Returns null for the trophy `None`.
    const events::RewardsBundle* GetRewards(BattleTrophyType trophy) const;

    bool Enabled = false;
    engine::DayOfWeek StartDay = engine::DayOfWeek::Sunday;
    int MinDurationDays = 0;  // a player's very first week must have so many days left
    int DurationDays = 7;
    BattleOfferSettings Offer;
    battle::TrophyThresholds TrophyThresholds;
    std::map<BattleTrophyType, events::RewardsBundle> Rewards;

private:
    void ParseTrophyThresholds(const engine::JsonNode& json);
    void ParseRewards(const engine::JsonNode& json);
};

}  // namespace battle
