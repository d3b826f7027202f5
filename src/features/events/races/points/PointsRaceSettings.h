#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "features/events/races/points/PointsRaceRules.h"

namespace engine {
class JsonNode;
}

namespace races {

// The types of bots that races may use. Any value out of bounds refuses the whole text.
class BotsSettings final : public data::BaseDataRemoteConfig {
public:
    void Parse(std::string_view json) override;

    // An unknown type gets the built-in values.
    const BotRacerSettings& GetBotSettings(std::string_view botType) const {
        return _all.GetBotSettings(botType);
    }
    // The rule has the times, but no type of bot yet.
    BotsSettingsRule ToRule() const { return {_all.LevelDuration, {}, _all.LevelCooldown}; }

private:
    BotsSettingsRule _all;
};

// The rivals and the prizes of one race.
class PointsRaceSettings {
public:
    explicit PointsRaceSettings(std::string eventName)
        : Rewards(analytics::SourceTypes::Event, std::move(eventName)) {}

    // Throws when the bots do not add up or no place has a prize.
    void Parse(const engine::JsonNode& node);

    int BotsCount = 0;
    engine::OrderedMap<std::string, int> Bots;  // how many of each type
    events::RewardTable Rewards;
};

}  // namespace races
