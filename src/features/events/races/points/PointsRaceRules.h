#pragma once

#include <cstdint>
#include <map>
#include <optional>
#include <stdexcept>
#include <string>
#include <tuple>

#include "engine/base/Geometry.h"
#include "engine/base/OrderedMap.h"
#include "features/events/rewards/RewardTable.h"
#include "model/ComplexityType.h"

namespace races {

// Nobody's points rise above this target.
struct MaxPointsRule {
    std::int64_t MaxPoints = 0;

    static void Fields(auto& f) { f("MaxPoints", &MaxPointsRule::MaxPoints); }
};

// How one type of bot plays.
struct BotRacerSettings {
    // The chances that its level is one step easier (x) or harder (y) than the player's favourite.
    engine::Vector2 DifficultyOffsetChance{0, 0};
    engine::Vector2 LevelDurationMultiplier{1.2F, 1.3F};  // of the player's average time, from x to y
    float OfflineMultiplier = 0.1F;                       // its speed while the player is away
    float LoseChance = 0.15F;
    float LosePenalty = 0.3F;  // what a lost attempt adds to the multiplier

    static const BotRacerSettings Default;

    static void Fields(auto& f) {
        f("DifficultyOffsetChance", &BotRacerSettings::DifficultyOffsetChance);
        f("LevelDurationMultiplier", &BotRacerSettings::LevelDurationMultiplier);
        f("OfflineMultiplier", &BotRacerSettings::OfflineMultiplier);
        f("LoseChance", &BotRacerSettings::LoseChance);
        f("LosePenalty", &BotRacerSettings::LosePenalty);
    }
};
inline const BotRacerSettings BotRacerSettings::Default{};

// The settings of the bots as they were when the race began. Later changes leave a running race alone.
struct BotsSettingsRule {
    std::map<model::ComplexityType, int> LevelDuration;  // seconds, where the player has no average yet
    engine::OrderedMap<std::string, BotRacerSettings> BotsSettings;
    engine::Vector2 LevelCooldown;  // seconds between two levels, from x to y

    static void Fields(auto& f) {
        f("LevelDuration", &BotsSettingsRule::LevelDuration);
        f("BotsSettings", &BotsSettingsRule::BotsSettings);
        f("LevelCooldown", &BotsSettingsRule::LevelCooldown);
    }

    void Add(const std::string& botType, const BotRacerSettings& settings) {
        BotsSettings[botType] = settings;
    }
    // These have built-in values for what is missing.
    const BotRacerSettings& GetBotSettings(std::string_view botType) const;
    int GetLevelDuration(model::ComplexityType difficulty) const;
};

// The prizes of a race, and at most one rule of each class.
class PointsRaceRules {
public:
    PointsRaceRules() = default;
    explicit PointsRaceRules(events::RewardTable rewards) : _rewards(std::move(rewards)) {}

    const events::RewardTable& Rewards() const { return _rewards; }

    template <class Rule>
    const Rule* TryGetRule() const {
        const auto& rule = std::get<std::optional<Rule>>(_rules);
        return rule ? &*rule : nullptr;
    }
    template <class Rule>
    const Rule& GetRule() const {
        if (const Rule* rule = TryGetRule<Rule>()) return *rule;
        throw std::out_of_range("the race has no such rule");
    }
    template <class Rule>
    void AddRule(Rule rule) {
        if (TryGetRule<Rule>()) throw std::invalid_argument("the race has such a rule already");
        std::get<std::optional<Rule>>(_rules) = std::move(rule);
    }

private:
    events::RewardTable _rewards;
    std::tuple<std::optional<MaxPointsRule>, std::optional<BotsSettingsRule>> _rules;
};

}  // namespace races
