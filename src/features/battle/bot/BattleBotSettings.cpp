/*
 * Turns the JSON text of the bot's settings into typed fields, checking each number against a
 * range and supplying a fallback for it. BattleBotSettings::Parse reads the common values and
 * hands each nested object to the struct that owns it, then reads one behaviour block for each
 * difficulty. Lower bounds are read before the upper bounds that are checked against them, so the
 * order of the assignments matters.
 */
#include "features/battle/bot/BattleBotSettings.h"

#include <stdexcept>

#include "data/settings/Validation.h"
#include "engine/data/json/JsonNode.h"
#include "model/ComplexityNames.h"

namespace battle {

using data::Validation::ValidateLowerBound;
using data::Validation::ValidateRange;
using engine::JsonNode;

namespace {

int ReadPercent(const JsonNode& json, int byDefault) {
    return ValidateRange(json.AsInt(), 0, 100, byDefault);
}

}  // namespace

void BattleWinRateSettings::Parse(const JsonNode& json) {
    Min = ReadPercent(json["min"], 40);
    // The fallback of 40 is not compared with Min: a Min of 60 and a rejected maximum leave Max at
    // 40, the case that Clamp allows for. Start then falls back to the middle, (60 + 40) / 2 = 50.
    Max = ValidateRange(json["max"].AsInt(), Min, 100, 40);
    Start = ValidateRange(json["start"].AsInt(), Min, Max, (Min + Max) / 2);
    // The JSON holds the size of the drop as a positive percent, and the sign is added here: 10 is
    // stored as -10.
    DeltaForWin = -ReadPercent(json["dec_if_win"], 10);
    DeltaForLose = ReadPercent(json["inc_if_lose"], 15);
}

void BotIntervalSettings::Parse(const JsonNode& json) {
    Min = ValidateLowerBound(json["min"].AsInt(), 0, 1);
    Max = ValidateLowerBound(json["max"].AsInt(), Min, 5);
    Increment = ValidateLowerBound(json["inc"].AsInt(), 0, 3);
}

void BotStartSettings::Parse(const JsonNode& json) {
    Min = ValidateLowerBound(json["min"].AsInt(), 0, 1);
    Max = ValidateLowerBound(json["max"].AsInt(), Min, 4);
    Delay = ValidateLowerBound(json["start_delay_sec"].AsFloat(), 0.0F, 5.0F);
}

void BattleBotBehaviourSettings::Parse(const JsonNode& json) {
    ParseWinProbability(json["win_type"]);
    StartSettings.Parse(json["bot_start_numbers"]);
    CatchingUpProbability = ReadPercent(json["bot_behind_player_prob"], 60);
    PlayerAfkTimeout = ValidateLowerBound(json["player_afk_sec"].AsFloat(), 1.0F, 15.0F);
}

void BattleBotBehaviourSettings::ParseWinProbability(const JsonNode& json) {
    const int slow = ReadPercent(json["bot_slow_prob"], 85);
    const int mistakes = ReadPercent(json["bot_max_mistakes_prob"], 15);
    // The fallbacks add up, 85 + 15, but one fallback beside a given value may not: 70 with a
    // rejected partner becomes 70 + 15 = 85 and throws. WinProbability is assigned only after this
    // check.
    if (slow + mistakes != 100) throw std::invalid_argument("Total win types probability isn't equal to 100");
    WinProbability = {{game::BattleWinType::Speed, slow}, {game::BattleWinType::Mistakes, mistakes}};
}

void BattleBotSettings::Parse(std::string_view text) {
    const JsonNode json = JsonNode::Parse(text);
    OfferProbability = ReadPercent(json["bot_with_offer_prob"], 70);
    BehaviourThreshold = ValidateRange(json["bot_change_point"].AsFloat(), 0.0F, 100.0F, 70.0F);
    WinRate.Parse(json["player_win_prob"]);
    ParseDelay(json["delay"]);
    Interval.Parse(json["interval_numbers"]);
    ParseBehaviours(json);
}

void BattleBotSettings::ParseDelay(const JsonNode& json) {
    Delay.first = ValidateLowerBound(json["min"].AsFloat(), 0.0F, 0.5F);
    Delay.second = ValidateLowerBound(json["max"].AsFloat(), Delay.first, 2.0F);
}

void BattleBotSettings::ParseBehaviours(const JsonNode& json) {
    for (const auto difficulty : engine::EnumExtensions<model::ComplexityType>::EnumsArray()) {
        // The index operator creates the entry if it is new, so after a full parse InitBot finds
        // every listed difficulty with `at`.
        BehaviourSettings[difficulty].Parse(json[model::LowerName(difficulty)]);
    }
}

}  // namespace battle
