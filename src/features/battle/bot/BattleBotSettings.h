#pragma once

#include <algorithm>
#include <map>
#include <string_view>
#include <utility>
#include <vector>

#include "data/settings/BaseDataRemoteConfig.h"
#include "game/level/BattleLevelComponent.h"
#include "model/ComplexityType.h"

namespace engine {
class JsonNode;
}

namespace battle {

// The player's chance to win, in percent.
struct BattleWinRateSettings {
    void Parse(const engine::JsonNode& json);

    // Odd settings can leave `Max` below `Min`; the chance then stays between the two.
    int Clamp(int percent) const { return std::clamp(percent, std::min(Min, Max), std::max(Min, Max)); }

    int Min = 0;
    int Max = 0;
    int Start = 0;
    int DeltaForWin = 0;  // not above 0
    int DeltaForLose = 0;
};

// By how many cells the bot leads or trails, and how many it fills while the player thinks.
struct BotIntervalSettings {
    void Parse(const engine::JsonNode& json);

    int Min = 0;
    int Max = 0;
    int Increment = 0;  // added to both for the final spurt of a bot that is to win
};

// The first cells, which the bot fills whatever the player does.
struct BotStartSettings {
    void Parse(const engine::JsonNode& json);

    int Min = 0;
    int Max = 0;
    float Delay = 0;  // seconds
};

// How the bot plays at one difficulty.
struct BattleBotBehaviourSettings {
    void Parse(const engine::JsonNode& json);
    // Throws unless the percents add up to 100.
    void ParseWinProbability(const engine::JsonNode& json);

    std::vector<std::pair<game::BattleWinType, int>> WinProbability;  // the ways to lose, in percent
    BotStartSettings StartSettings;
    int CatchingUpProbability = 0;
    float PlayerAfkTimeout = 15;  // seconds without a right digit, after which the bot plays on by itself
};

// How the rival's fate is drawn, and how he plays.
class BattleBotSettings final : public data::BaseDataRemoteConfig {
public:
    // Throws when the win types of a difficulty are missing or wrong.
    void Parse(std::string_view json) override;

    int OfferProbability = 0;      // percent of the bots that have an extra life
    float BehaviourThreshold = 0;  // percent of its cells, after which the bot turns to its fate
    BattleWinRateSettings WinRate;
    std::pair<float, float> Delay;  // the least and the most seconds before the bot reacts
    BotIntervalSettings Interval;
    std::map<model::ComplexityType, BattleBotBehaviourSettings> BehaviourSettings;

private:
    void ParseDelay(const engine::JsonNode& json);
    void ParseBehaviours(const engine::JsonNode& json);
};

}  // namespace battle
