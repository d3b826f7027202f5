/*
 * Writes a competition with all its competitors as JSON text and builds it again from that text.
 * TryLoad is the way in: LoadCompetition reads the head with the times and the type, then the
 * player and the bots, and hands them to the factory together with the current settings. The small
 * readers below either fall back to a default or throw, and TryLoad turns a thrown exception into
 * a log entry and null. Several steps accept the forms that older versions wrote.
 */
#include "features/events/competitions/saving/CompetitionSaver.h"

#include <algorithm>

#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/base/Text.h"
#include "engine/data/json/Json.h"
#include "engine/data/json/JsonNode.h"
#include "features/events/competitions/race/BotCompetitionFactory.h"
#include "features/events/competitions/race/BotCompetitorFactory.h"
#include "features/events/competitions/race/PlayerCompetitor.h"
#include "social/profile/IProfileFactory.h"

namespace events {

namespace {

using engine::DateTime;
using engine::Json;
using engine::JsonNode;
using TypeNames = engine::EnumExtensions<CompetitionType>;

// Numbers are written as strings here and in most other fields, and the readers parse them from
// the text of the node.
Json SavePlayer(const PlayerCompetitor& player) {
    return Json::Object{{"earned_points", std::to_string(player.EarnedPoints())},
                        {"last_update", std::to_string(player.LastUpdateTimestamp())}};
}

// Income and WillCollect are left out, because LoadBot works them out again. The start and the end
// of an interval are counted from the start of the competition, the pay delays from the start of
// their interval.
Json SaveBot(const BotCompetitor::State& bot) {
    Json::Array intervals;
    for (const BotCompetitor::Interval& interval : bot.Intervals) {
        const std::vector<std::int64_t>& delays = interval.PayDelaysTicks;
        intervals.emplace_back(Json::Object{{"start_ticks", std::to_string(interval.StartTicks)},
                                            {"end_ticks", std::to_string(interval.EndTicks)},
                                            {"pay_delays_ticks", Json::Array(delays.begin(), delays.end())}});
    }
    return Json::Object{{"id", bot.ID},
                        {"name", bot.Name},
                        {"avatar_id", bot.AvatarID},
                        {"skin_id", bot.SkinID},
                        {"start_points", std::to_string(bot.StartPoints)},
                        {"level_difficulty", std::to_string(static_cast<int>(bot.LevelDifficulty))},
                        {"booster", engine::ToText(bot.Booster)},
                        {"seed", std::to_string(bot.Seed)},
                        {"next_shift", std::to_string(bot.NextShift)},
                        {"last_update", std::to_string(bot.LastUpdateTimestamp)},
                        {"intervals", std::move(intervals)}};
}

Json SaveCompetitor(const ICompetitor& competitor) {
    if (const auto* player = dynamic_cast<const PlayerCompetitor*>(&competitor)) {
        return Json::Object{{"type", "player"}, {"data", SavePlayer(*player)}};
    }
    if (const auto* bot = dynamic_cast<const BotCompetitor*>(&competitor)) {
        return Json::Object{{"type", "bot"}, {"data", SaveBot(bot->GetState())}};
    }
    // Any other competitor becomes an object without a type, and LoadCompetition adds nothing for
    // it.
    return Json::Object();
}

// For fields that may be missing: no text and unreadable text both give 0.
std::int64_t NumberOrZero(const JsonNode& node) {
    return engine::ParseInt64(node.Value()).value_or(0);
}

// For fields without a sensible default. The exception ends the loading of the whole competition.
std::int64_t RequiredNumber(const JsonNode& node) {
    if (const auto number = engine::ParseInt64(node.Value())) return *number;
    throw std::invalid_argument("\"" + node.Value() + "\" is no number");
}

// An empty text gives the default. Otherwise everything but "false", in any case of letters,
// counts as true.
bool FlagOr(const JsonNode& node, bool absent) {
    const std::string text = engine::ToLowerAscii(node.Value());
    return text.empty() ? absent : text != "false";
}

// Returns the ticks, unless they lead from this moment out of the calendar.
std::int64_t WithinCalendar(std::int64_t ticks, DateTime from = {}) {
    // With from at 1000 ticks, values from -1000 to MaxTicks - 1000 pass. The sum of the two is
    // not formed, since a damaged number could overflow it.
    if (ticks >= -from.Ticks() && ticks <= DateTime::MaxTicks - from.Ticks()) return ticks;
    throw std::out_of_range("a time lies outside the calendar");
}

// Older versions wrote dates in place of ticks.
DateTime ParseDateTime(const std::string& text) {
    // A plain number is taken as ticks, which is what Serialize writes.
    if (const auto ticks = engine::ParseInt64(text)) return DateTime(*ticks);
    if (const auto time = DateTime::FromIso(text)) return *time;
    // The separator tells the order of day and month: "03/04/2025 10:00:00" is 4 March,
    // "03.04.2025 10:00:00" is 3 April.
    for (const char* pattern : {"MM/dd/yyyy HH:mm:ss", "dd.MM.yyyy HH:mm:ss"}) {
        if (const auto time = DateTime::FromText(text, pattern)) return *time;
    }
    throw std::invalid_argument("\"" + text + "\" is no time");
}

// Tries the name first, then a number. A text that is neither becomes 0.
CompetitionType ParseType(const std::string& text) {
    if (TypeNames::HasEnumType(text)) return TypeNames::GetEnumType(text);
    return static_cast<CompetitionType>(engine::ParseInt(text).value_or(0));
}

BotCompetitor::Interval LoadInterval(const JsonNode& node, DateTime start) {
    BotCompetitor::Interval interval;
    // The start has to be checked before the delays, because it is added to the competition's
    // start to get their base. With a start of 600 ticks, a delay of 50 means 650 ticks after the
    // competition began.
    interval.StartTicks = WithinCalendar(RequiredNumber(node["start_ticks"]), start);
    interval.EndTicks = WithinCalendar(RequiredNumber(node["end_ticks"]), start);
    for (const JsonNode& delay : node["pay_delays_ticks"].Children()) {
        interval.PayDelaysTicks.push_back(
            WithinCalendar(RequiredNumber(delay), start + engine::TimeSpan(interval.StartTicks)));
    }
    return interval;
}

// Reads the difficulty from a part of the bot's ID, and everything without "Leader" or "Chaser" is
// a Sleeper. LoadBot needs it for a booster that the text lacks.
BotDifficulty GetBotDifficulty(std::string_view id) {
    if (id.contains("Leader")) return BotDifficulty::Leader;
    return id.contains("Chaser") ? BotDifficulty::Chaser : BotDifficulty::Sleeper;
}

}  // namespace

// The key "id" holds the name of the type. The keys here must match those in LoadData and
// LoadCompetition.
std::string CompetitionSaver::Serialize(const ICompetition& competition) {
    Json::Array competitors;
    for (const auto& competitor : competition.Competitors())
        competitors.push_back(SaveCompetitor(*competitor));
    const Json root = Json::Object{{"start_time", std::to_string(competition.StartTime().Ticks())},
                                   {"end_time", std::to_string(competition.EndTime().Ticks())},
                                   {"started", engine::ToText(competition.IsStarted())},
                                   {"id", TypeNames::ToString(competition.Type())},
                                   {"competitors", std::move(competitors)}};
    return root.ToText();
}

// The try covers the whole body, so whatever the readers throw as a std::exception ends here. An
// empty text gives null without a log entry, since there was no competition to read.
std::shared_ptr<ICompetition> CompetitionSaver::TryLoad(std::string_view data, bool isOver) const try {
    return data.empty() ? nullptr : LoadCompetition(data, isOver);
} catch (const std::exception& error) {
    engine::LogException(error, "the stored competition cannot be read");
    return nullptr;
}

std::optional<CompetitionSaver::Head> CompetitionSaver::LoadData(const JsonNode& root) {
    const Head head{ParseDateTime(root["start_time"].Value()), ParseDateTime(root["end_time"].Value()),
                    ParseType(root["id"].Value())};
    // The start must lie before the end. Equal or reversed times give no head, and the competition
    // is then dropped without an exception.
    return head.Start < head.End ? std::optional(head) : std::nullopt;
}

std::shared_ptr<ICompetition> CompetitionSaver::LoadCompetition(std::string_view data, bool isOver) const {
    const JsonNode root = JsonNode::Parse(data);
    const std::optional<Head> head = LoadData(root);
    if (!head) return nullptr;
    // One day is allowed on top of the longest duration: if MostHours were 48, 72 hours would pass
    // and 73 would not.
    if ((head->End - head->Start).TotalHours() > CompetitionsSettings::MostHours + 24)
        throw std::out_of_range("it lasts for years");

    CompetitorList competitors;
    bool hasPlayer = false;
    for (const JsonNode& competitor : root["competitors"].Children()) {
        const std::string type = competitor["type"].Value();
        if (type == "player") competitors.push_back(LoadPlayer(competitor["data"]));
        // Bots need the start of the competition because their times are relative to it. A
        // competitor of an unknown type is skipped.
        if (type == "bot") competitors.push_back(LoadBot(competitor["data"], head->Start));
        hasPlayer = hasPlayer || type == "player";
    }
    // Bots may be missing, but without the player there is nobody to play for.
    if (!hasPlayer) throw std::invalid_argument("the player is missing");

    // The settings are not part of the text, so a loaded competition follows the current ones. A
    // type that they lack makes at() throw.
    const CompetitionSettings& settings = _settings.Get().CompetitionsMap.at(head->Type);
    auto competition =
        _competitions.Assemble(head->Start, head->End, settings, std::move(competitors), isOver);
    // A text without the flag counts as started. Start is called once the competition is complete
    // with its competitors.
    if (FlagOr(root["started"], true)) competition->Start();
    return competition;
}

// A text without "earned_points" gives the difference of the totals: 150 now and 100 then make 50.
// One operand is widened to 64 bits so that the subtraction cannot overflow. The time of the last
// update is required.
std::shared_ptr<ICompetitor> CompetitionSaver::LoadPlayer(const JsonNode& data) const {
    // Older versions stored the totals from then and now.
    const std::int64_t earned =
        data["earned_points"].Value().empty()
            ? std::int64_t{data["total_points"].AsInt()} - data["start_points"].AsInt()
            : data["earned_points"].AsInt();
    // The factory makes the current player, and the text adds just the points and the time.
    auto player = _competitions.CreatePlayer();
    player->Restore(earned, WithinCalendar(RequiredNumber(data["last_update"])));
    return player;
}

std::shared_ptr<ICompetitor> CompetitionSaver::LoadBot(const JsonNode& data, DateTime start) const {
    BotCompetitor::State bot;
    bot.ID = data["id"].Value();
    bot.Name = data["name"].Value();
    bot.AvatarID = data["avatar_id"].Value();
    bot.SkinID = data["skin_id"].Value();
    // The random skin becomes part of the bot's state, so the next save keeps it.
    if (bot.SkinID.empty()) bot.SkinID = _profiles.GetRandomSkin();
    bot.StartPoints = NumberOrZero(data["start_points"]);
    bot.LevelDifficulty = static_cast<model::ComplexityType>(data["level_difficulty"].AsInt());
    // A booster is generated in any case, as arguments are evaluated before the call, but it is
    // used just when the text has none.
    bot.Booster = FlagOr(data["booster"], _bots.GenerateBooster(GetBotDifficulty(bot.ID)));
    bot.Seed = static_cast<std::uint32_t>(NumberOrZero(data["seed"]));
    // The next shift is counted from the start of the competition, whereas the last update below
    // is a moment of its own, so the two are checked against different bases.
    bot.NextShift = WithinCalendar(NumberOrZero(data["next_shift"]), start);
    bot.LastUpdateTimestamp = WithinCalendar(NumberOrZero(data["last_update"]));
    // This must come before the loop, which multiplies by Income, a value that is not in the text.
    _bots.ApplySettings(bot);
    for (const JsonNode& interval : data["intervals"].Children()) {
        bot.Intervals.push_back(LoadInterval(interval, start));
        // Each pay delay stands for one payment of Income. Two intervals with 3 and 2 delays and
        // an Income of 10 add 50.
        bot.WillCollect += std::ssize(bot.Intervals.back().PayDelaysTicks) * bot.Income;
    }
    return std::make_shared<BotCompetitor>(std::move(bot));
}

}  // namespace events
