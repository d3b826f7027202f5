/*
 * Reads the remote settings of battles from JSON and puts the numbers through a check before they
 * are kept. Parse fills the simple fields, then hands the offer, the trophy thresholds and the
 * rewards to methods of their own.
 */
#include "features/battle/BattleSettings.h"

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"
#include "features/events/rewards/RewardsParser.h"
#include "features/events/schedule/EventWindow.h"

namespace battle {

using data::Validation::ValidateLowerBound;
using data::Validation::ValidateRange;
using engine::JsonNode;

void BattleOfferSettings::Parse(const JsonNode& json) {
    ExtraLives = ValidateLowerBound(json["battle_live"].AsInt(), 1, 1);
    ExtraHints = ValidateLowerBound(json["battle_hint"].AsInt(), 1, 1);
}

void BattleSettings::Parse(std::string_view text) {
    const JsonNode json = JsonNode::Parse(text);
    Enabled = json["enabled"].AsBool();
    // The range check comes before the conversion, so that IntToDayOfWeek gets a day from 1 to 7.
    StartDay = events::IntToDayOfWeek(ValidateRange(json["start_week_day"].AsInt(), 1, 7, 7));
    // Zero is allowed here, while a duration must be at least 1. The member starts at 0, but that
    // holds only until the settings are parsed.
    MinDurationDays = ValidateLowerBound(json["min_duration_days"].AsInt(), 0, 2);
    DurationDays = ValidateLowerBound(json["duration_days"].AsInt(), 1, 7);
    Offer.Parse(json["offer_battle"]);
    ParseTrophyThresholds(json["victories_for_rewards"]);
    ParseRewards(json);
}

void BattleSettings::ParseTrophyThresholds(const JsonNode& json) {
    const int bronze = ValidateLowerBound(json["bronze"].AsInt(), 1, 5);
    // The bound is the threshold before this one and not a constant: with bronze at 10, a silver
    // of 8 does not pass.
    const int silver = ValidateLowerBound(json["silver"].AsInt(), bronze, 15);
    const int gold = ValidateLowerBound(json["gold"].AsInt(), silver, 30);
    TrophyThresholds = {{BattleTrophyType::Bronze, bronze},
                        {BattleTrophyType::Silver, silver},
                        {BattleTrophyType::Gold, gold}};
}

// The map is replaced as a whole, so a second parse keeps nothing of the first.
void BattleSettings::ParseRewards(const JsonNode& json) {
    const auto parse = [&](const char* key) {
        return events::RewardsParser::ParseBundle(json[key], analytics::SourceTypes::Event, "battle_reward");
    };
    Rewards = {{BattleTrophyType::Bronze, parse("reward_bronze")},
               {BattleTrophyType::Silver, parse("reward_silver")},
               {BattleTrophyType::Gold, parse("reward_gold")}};
}

// The pointer leads into Rewards and is good only until the next Parse, which replaces the map.
const events::RewardsBundle* BattleSettings::GetRewards(BattleTrophyType trophy) const {
    const auto found = Rewards.find(trophy);
    return found == Rewards.end() ? nullptr : &found->second;
}

}  // namespace battle
