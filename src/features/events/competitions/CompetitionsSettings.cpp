/*
 * Reads the two JSON configs of the competitions: one with the schedule and prizes, the other with
 * the behaviour of the bots. Numbers out of range are mostly clamped or replaced by a default,
 * while an unknown or missing race type or a missing bot throws. Both Parse methods fill their
 * fields as they go, so an object whose Parse threw is only partly filled and must not be used.
 */
#include "features/events/competitions/CompetitionsSettings.h"

#include <algorithm>
#include <stdexcept>

#include "engine/base/Numbers.h"
#include "engine/data/json/JsonNode.h"
#include "features/events/rewards/RewardsParser.h"
#include "features/events/schedule/EventWindow.h"
#include "model/ComplexityNames.h"

namespace events {

namespace {

using engine::EnumExtensions;
using engine::JsonNode;
using model::ComplexityType;

CompetitionSettings ParseCompetition(const JsonNode& node) {
    const auto id = EnumExtensions<CompetitionType>::GetEnumType(node["id"].Value());
    // None is a name the enum knows, so the lookup above lets it through and it has to be refused
    // here.
    if (id == CompetitionType::None) throw std::invalid_argument("None is no type of competition");
    // Days run from 1 to 7; another number, such as 0 or 8, becomes Saturday.
    const int day = node["start_week_day"].AsInt();
    const auto reward = [&](const char* name) {
        return RewardsParser::ParseBundle(node[name], analytics::SourceTypes::Event,
                                          "competitive_race_reward");
    };
    return {.Id = id,
            .Enabled = node["enabled"].AsBool(),
            .StartDay = day < 1 || day > 7 ? engine::DayOfWeek::Saturday : IntToDayOfWeek(day),
            .FirstPlaceReward = reward("reward_first"),
            .SecondPlaceReward = reward("reward_second"),
            .ThirdPlaceReward = reward("reward_third")};
}

std::vector<PlayingHours> ParseIntervals(const JsonNode& list) {
    // Without a list the bots play all day, from 0 to 24.
    if (list.Count() == 0) return {PlayingHours()};
    std::vector<PlayingHours> intervals;
    for (const JsonNode& node : list.Children()) {
        // Hours from 20 to 30 become 20 to 24. Hours from 22 to 6 are dropped below, so a night
        // has to be given as two entries, 22 to 24 and 0 to 6.
        const PlayingHours hours{std::clamp(node["start_h"].AsInt(), 0, 23),
                                 std::min(node["finish_h"].AsInt(), 24)};
        // The finish is not part of the interval, so 8 to 12 and 12 to 18 can stand together. Of 8
        // to 12 and 10 to 14 only the one listed first is kept.
        const auto overlaps = [&](PlayingHours other) {
            return hours.Start < other.Finish && other.Start < hours.Finish;
        };
        if (hours.Start < hours.Finish && std::ranges::none_of(intervals, overlaps))
            intervals.push_back(hours);
    }
    std::ranges::sort(intervals, {}, &PlayingHours::Start);
    return intervals;
}

std::map<ComplexityType, int> ParseDurations(const JsonNode& node) {
    std::map<ComplexityType, int> durations;
    for (const ComplexityType difficulty : EnumExtensions<ComplexityType>::EnumsArray()) {
        const JsonNode minutes = node[model::LowerName(difficulty)];
        // Each difficulty gets an entry: 15 minutes if the config names none, and at least 1 if it
        // gives zero or less.
        durations[difficulty] = minutes.Value().empty() ? 15 : std::max(minutes.AsInt(), 1);
    }
    return durations;
}

BotSettings ParseBot(const JsonNode& node) {
    BotSettings bot;
    bot.MinFinishPoints = engine::ParseInt64(node["finish_min_points"].Value()).value_or(0);
    bot.MaxFinishPoints = engine::ParseInt64(node["finish_max_points"].Value()).value_or(0);
    bot.BoosterProbability = node["booster_points_prob"].AsFloat();
    for (const JsonNode& difficulty : node["play_difficulty"].Children()) {
        std::string name = difficulty.Value();
        // Enum names begin with a capital, so "easy" from the config is looked up as "Easy".
        if (!name.empty() && name[0] >= 'a' && name[0] <= 'z') name[0] += 'A' - 'a';
        bot.PlayableDifficulties.push_back(EnumExtensions<ComplexityType>::GetEnumType(name));
    }
    // A bot always needs something to play, so an empty list means easy levels.
    if (bot.PlayableDifficulties.empty()) bot.PlayableDifficulties = {ComplexityType::Easy};
    return bot;
}

}  // namespace

void CompetitionsSettings::Parse(std::string_view json) {
    const JsonNode root = JsonNode::Parse(json);
    Enabled = root["enabled"].AsBool();
    StartWhenOpened = root["start_when_opened"].AsBool();
    // A duration outside 1 to 8784 hours leaves the field as it was, 48 in a new object.
    if (const int hours = root["duration_hours"].AsInt(); hours >= 1 && hours <= MostHours) Duration = hours;
    if (const int points = root["zone_max_points"].AsInt(); points >= 1) ZoneMaxPoints = points;

    for (const JsonNode& node : root["race_types"].Children()) {
        const CompetitionSettings settings = ParseCompetition(node);
        // If a type is listed twice, the later entry replaces the earlier one.
        CompetitionsMap[settings.Id] = settings;
    }
    // PaperRace() and SpaceRace() count on their entries being in the map, so a gap is reported
    // here and not at first use.
    for (const CompetitionType type : CompetitionTypes) {
        if (CompetitionsMap.contains(type)) continue;
        throw std::invalid_argument("No CompetitionSettings found for " +
                                    EnumExtensions<CompetitionType>::ToString(type));
    }
}

void CompetitionDifficultySettings::Parse(std::string_view json) {
    const JsonNode root = JsonNode::Parse(json);
    TimeIntervals = ParseIntervals(root["time_intervals"]);
    Durations = ParseDurations(root["solve_time_minutes"]);
    // The switch sits in the same node as the minutes of the difficulties.
    ShiftsAccountForDuration = root["solve_time_minutes"]["enabled"].AsBool();

    for (const BotDifficulty difficulty : EnumExtensions<BotDifficulty>::EnumsArray()) {
        // The key comes from the enum name: Sleeper is read from "sleeper_bot".
        const std::string name =
            engine::ToLowerAscii(EnumExtensions<BotDifficulty>::ToString(difficulty)) + "_bot";
        if (!root[name] || !root[name].AsObject())
            throw std::invalid_argument("No bots data provided for " + name);
        Bots[difficulty] = ParseBot(root[name]);
    }
}

}  // namespace events
