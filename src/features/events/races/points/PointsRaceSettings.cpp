/*
 * Reads the bot settings and the settings of a single race from JSON, and throws when a checked
 * value breaks its bound. The first parser fills the level times, the cooldown and one profile for
 * each bot type. The second fills how many bots of each type take part, and the prizes. The types
 * in both are plain text keys, and nothing here compares the two sets.
 */
#include "features/events/races/points/PointsRaceSettings.h"

#include "data/settings/Validation.h"
#include "engine/base/EnumExtensions.h"
#include "engine/data/json/JsonNode.h"
#include "features/events/rewards/RewardsParser.h"

namespace races {

namespace {

using engine::JsonNode;
using model::ComplexityType;

// Parse reads a time for each pair listed here, so a new difficulty needs a row to get a
// configured time.
constexpr std::pair<ComplexityType, const char*> DifficultyKeys[] = {{ComplexityType::Easy, "easy"},
                                                                     {ComplexityType::Medium, "medium"},
                                                                     {ComplexityType::Hard, "hard"},
                                                                     {ComplexityType::Expert, "expert"},
                                                                     {ComplexityType::Master, "master"}};

// Hands the checked value back, which lets ParseBot read and check a field inside its initialiser.
float NotNegative(const JsonNode& value, std::string_view name) {
    return data::Validation::ValidateLowerBoundOrThrow(value.AsFloat(), 0.0F, name);
}

BotRacerSettings ParseBot(const JsonNode& node) {
    const JsonNode weights = node["difficulty_weights"];
    const float lower = NotNegative(weights["lower"], "difficulty_weights.lower");
    const float higher = NotNegative(weights["higher"], "difficulty_weights.higher");
    // The two chances exclude each other, so together they may not exceed 1. With 0.3 and 0.5, 0.2
    // is left for the favourite difficulty itself, while 0.6 and 0.5 are refused.
    data::Validation::ValidateUpperBoundOrThrow(lower + higher, 1.0F, "difficulty_weights");

    const JsonNode range = node["time_multiplier_range"];
    return {
        .DifficultyOffsetChance = {lower, higher},
        .LevelDurationMultiplier = {NotNegative(range["min"], "time_multiplier_range.min"),
                                    NotNegative(range["max"], "time_multiplier_range.max")},
        .OfflineMultiplier = NotNegative(node["offline_speed_multiplier"], "offline_speed_multiplier"),
        .LoseChance =
            data::Validation::ValidateRangeOrThrow(node["lose_chance"].AsFloat(), 0.0F, 1.0F, "lose_chance"),
        .LosePenalty = NotNegative(node["lose_penalty"], "lose_penalty"),
    };
}

}  // namespace

void BotsSettings::Parse(std::string_view json) {
    using data::Validation::ValidateLowerBoundOrThrow;
    const JsonNode root = JsonNode::Parse(json);
    for (const auto& [difficulty, key] : DifficultyKeys) {
        const int seconds = root["average_completion_time_seconds"][key].AsInt();
        _all.LevelDuration[difficulty] = ValidateLowerBoundOrThrow(seconds, 1, key);
    }

    const JsonNode cooldown = root["cooldown_after_level_seconds"];
    const int min = ValidateLowerBoundOrThrow(cooldown["min"].AsInt(), 0, "minCooldown");
    // The minimum just read is the lower bound here: 30 and 20 are refused, while 30 and 30 give a
    // fixed cooldown.
    const int max = ValidateLowerBoundOrThrow(cooldown["max"].AsInt(), min, "maxCooldown");
    _all.LevelCooldown = {static_cast<float>(min), static_cast<float>(max)};

    for (const auto& [type, profile] : root["bot_profiles"].Members()) _all.Add(type, ParseBot(profile));
}

void PointsRaceSettings::Parse(const JsonNode& node) {
    BotsCount = node["bots"]["total"].AsInt();
    // Wider than the counts, so that adding them up does not overflow before the comparison.
    std::int64_t sum = 0;
    for (const auto& [type, value] : node["bots"]["distribution"].Members()) {
        const int count = value.AsInt();
        // A type with zero bots is refused, not skipped, so an entry stored by this loop stands
        // for at least one bot.
        if (count < 1) throw std::invalid_argument("Invalid bots count for " + type);
        Bots[type] = count;
        sum += count;
    }
    // A total of 5 with 2 and 3 passes, but with 2 and 2 it throws. Without any distribution the
    // sum is 0, and only a total of 0 passes.
    if (sum != BotsCount) throw std::invalid_argument("Bots distribution doesn't match total bots count");

    events::RewardsParser::ParseTable(node["rewards"], Rewards);
    if (Rewards.RewardedPlaces() < 1) throw std::invalid_argument("No rewards provided");
}

}  // namespace races
