/*
 * Compares what the game, its cloud sections and the collector of analytics have recorded with
 * what the diary says has happened. The Describe functions run inside the game through Robot::Ask
 * and return JSON text, which the audits parse outside it. Both sides count under the same names
 * in a Tally, so a name has to be spelled alike in the two. The collector's events are gathered
 * from the log and added up before Collector::Audit compares the sums. Differences end as
 * complaints in the diary.
 */
#include "robot/year/Audit.h"

#include <algorithm>
#include <fmt/format.h>

#include "core/eventmachine/IEventMachine.h"
#include "data/snapshot/CloudSnapshots.h"
#include "data/snapshot/SnapshotAggregator.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "data/storage/GenericStorage.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/data/json/Json.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/trophies/BattleTrophyProvider.h"
#include "features/collections/achievements/AchievementStates.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "features/collections/postcards/record/PostcardsEventsHistory.h"
#include "features/collections/recap/IYearRecapController.h"
#include "features/collections/recap/YearRecapFigures.h"
#include "features/collections/recap/YearRecapStorage.h"
#include "features/collections/recap/years/YearRecapDataProvider.h"
#include "features/collections/streaks/IStreakService.h"
#include "features/collections/trophies/ITrophyProvider.h"
#include "features/events/competitions/record/CompetitionsHistory.h"
#include "features/events/races/record/StagedRacesHistory.h"
#include "meta/daily/IDailyStatistics.h"
#include "meta/history/LevelsHistoryService.h"
#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "robot/Questions.h"
#include "robot/Robot.h"
#include "sdk/cloud/CloudJson.h"

namespace robot::year {

using engine::Json;

namespace {

// The position is the numeric value of a trophy, from 0 for lost to 3 for gold, so the order has
// to follow the enumerations that count is given below.
constexpr const char* Metals[] = {"lost", "bronze", "silver", "gold"};
// These names are parts of the keys, as in "paper race: gold". CountEvents and ExpectedCounts both
// go through the list.
constexpr const char* Events[] = {"mountain race", "deep-sea race", "paper race", "space race",
                                  "battle week"};

// The next functions run in the game, and name its records as the diary names its counts.

void CountLevels(engine::Container& services, Tally& tally) {
    auto& statistics = services.Resolve<statistics::IStatisticsManager>();
    const auto& classic = *statistics.Get<statistics::ICoreLevelStatistics>();
    // The name of the difficulty becomes part of the key, as in "wins: Master", which
    // ExpectedProgress reads as well.
    for (const auto difficulty : engine::EnumExtensions<model::ComplexityType>::EnumsArray()) {
        const std::string name = engine::EnumExtensions<model::ComplexityType>::ToString(difficulty);
        tally["begun: " + name] = classic.StartedCount(difficulty);
        tally["wins: " + name] = classic.FinishedCount(difficulty);
    }
    // Sets share the prefix with the difficulties, so the wins of the set 6x6 are found under
    // "wins: 6x6".
    for (const auto* set : services.Resolve<levelsets::ILevelSetsManager>().Sets())
        tally["wins: " + set->ID()] = set->Statistics().FinishedCount(levelsets::LevelSetStatsKey{set->ID()});
    tally["wins: daily"] =
        statistics.Get<daily::IDailyStatistics>()->FinishedCount(daily::DailyLevelsStatsKey());
    tally["medals of months"] = statistics.Get<daily::IDailyStatistics>()->GetCompletedMonths();
    tally["wins: battle"] = services.Resolve<battle::IBattleStatistics>().WinsCount();
    tally["battles lost"] = services.Resolve<battle::IBattleStatistics>().LoseCount();
    tally["wins"] = statistics.Get<statistics::ILevelStatistics>()->FinishedCount();
    tally["wins without a mistake"] = statistics.Get<statistics::ILevelStatistics>()->PerfectWinsCount();
    tally["points"] = statistics.Get<statistics::IGeneralStatistics>()->Points();
    tally["puzzles in the history"] = std::ssize(services.Resolve<meta::LevelsHistoryService>().Levels());
}

void CountEvents(engine::Container& services, Tally& tally) {
    const auto count = [&](const char* event, int metal) {
        ++tally[fmt::format("{}: {}", event, Metals[metal])];
    };
    // AuditRecords compares the names that the game sends and no others. With the zeros put in
    // first, an event that the diary knows and the game has lost is still noticed.
    for (const char* event : Events) {
        for (const char* metal : Metals) tally[fmt::format("{}: {}", event, metal)] = 0;
    }
    for (const auto& race :
         services.Resolve<races::OfRace<races::StagedRacesHistory, races::ClimbRace>>().GetSaves())
        count("mountain race", std::to_underlying(race.Trophy()));
    for (const auto& race :
         services.Resolve<races::OfRace<races::StagedRacesHistory, races::DiveRace>>().GetSaves())
        count("deep-sea race", std::to_underlying(race.Trophy()));
    // A competition stores a place, which is turned into a metal: place 1 gives 3 for gold, place
    // 2 silver, place 3 bronze, and from place 4 on the result is 0 for lost.
    for (const auto& race : services.Resolve<events::CompetitionsHistory>().GetSaves())
        count(race.Type() == events::CompetitionType::PaperRace ? "paper race" : "space race",
              std::max(0, 4 - race.Place()));
    for (const auto& week : services.Resolve<battle::BattleEventsHistory>().GetSaves()) {
        // The player is not told about the end of a week without a battle.
        if (week.WinsCount + week.LoseCount > 0) count("battle week", std::to_underlying(week.TrophyType));
    }
    const auto cards = services.Resolve<postcards::PostcardsEventsHistory>().GetSaves();
    tally["postcard: won"] = std::ranges::count_if(cards, [](const auto& card) { return card.Result(); });
    // A record without a win counts as lost, so the two numbers add up to all the saved events.
    tally["postcard: lost"] = std::ssize(cards) - tally["postcard: won"];
    // Each provider adds its share to both sums. The number it states and the length of its list
    // are kept apart, so that AuditRecords can check them separately.
    for (const auto* provider : services.ResolveAll<trophies::ITrophyProvider>()) {
        tally["trophies"] += provider->GetTrophiesCount();
        tally["trophies on show"] += std::ssize(provider->GetTrophies());
    }
}

void CountRecap(app::Game& game, Tally& tally) {
    auto& controller = game.Services().Resolve<recap::IYearRecapController>();
    // Without a recap on show no name is added, and so the points of the year are not compared.
    if (!controller.IsShown()) return;
    const auto figures = recap::GeneralFigures::Of(*controller.GetCalculator(), engine::DateTime::Now());
    const int year = Stored<recap::YearRecapStorage>(game).RecapYear;
    // The year is part of the name, so these points are checked against the same year in the
    // diary.
    tally[fmt::format("points of {}", year)] = figures.Points;
}

// Puts the counts, the days of the streaks and the achievements into one text, so that a single
// question brings records of the same moment.
std::string DescribeRecords(app::Game& game) {
    const auto& stored = Stored<data::GenericStorage>(game);
    Tally tally = {{Hints, stored.Hints.Value()},
                   {Lives, stored.BonusLives.Value()},
                   {AllNotes, stored.AllNotesCount.Value()}};
    CountLevels(game.Services(), tally);
    CountEvents(game.Services(), tally);
    CountRecap(game, tally);
    Json counts = Json::Object();
    for (const auto& [name, count] : tally) counts[name] = count;

    Json::Array streakDays;
    for (const auto& streak : game.Services().Resolve<streaks::IStreakService>().Streaks()) {
        // Both ends belong to the streak: one from day 5 to day 7 adds 5, 6 and 7. The days of
        // separate streaks go into one list, since AuditRecords compares days and not streaks.
        for (auto day = streak.GlobalStartDay(); day <= streak.GlobalEndDay(); ++day)
            streakDays.emplace_back(day);
    }
    Json earned = Json::Object();
    for (const auto& achievement :
         game.Services().Resolve<achievements::IAchievementsManager>().GetAchievements()) {
        const auto* staged = achievement->GetComponent<achievements::StagedAchievementState>();
        // An achievement without stages is described as having one goal, which is 1, so that
        // AuditRecords can treat both kinds alike.
        const std::vector<int> goals = staged ? staged->Stages : std::vector{1};
        earned[achievement->Id] = Json::Object{{"stages", achievement->EarnedStages()},
                                               {"goals", Json::Array(goals.begin(), goals.end())}};
    }
    return Json(Json::Object{{"counts", counts}, {"streakDays", streakDays}, {"achievements", earned}})
        .ToText();
}

std::string DescribeCloudSections(app::Game& game) {
    data::SnapshotMap sections = game.Services().Resolve<data::ISnapshotAggregator>().Write().Data.value();
    // Sections whose names begin with '!' only tell when the snapshot was made.
    std::erase_if(sections, [](const auto& section) { return section.first.starts_with('!'); });
    // The clocks and rivals of events keep running, so only the list of events is compared.
    data::SnapshotMap running;
    for (const auto* event : game.Services().Resolve<core::IEventMachine>().GetAllEvents())
        running.emplace(event->Name(), static_cast<std::int64_t>(event->State()));
    // The State entry alone is replaced, by the number of each event's state under its name. The
    // section has to exist, because at does not add one.
    sections.at("Events").As<data::SnapshotMap>()->insert_or_assign("State", running);
    // The snapshots of past years are loaded apart from the other sections. They join them under
    // names such as "the year 2025", so that AuditCloudSections compares them in the same way.
    for (const auto& [year, snapshot] : game.Services().Resolve<recap::YearRecapDataProvider>().Load().Data)
        sections.emplace(fmt::format("the year {}", year), snapshot.Data.value());
    return sdk::ToCloudJson(data::ToCloud(sections)).ToText();
}

// The next functions work out from the diary what the game ought to have.

Tally ExpectedCounts(const Diary& diary) {
    // This is a copy, so names that the lookups below add with a count of zero don't get into the
    // diary.
    Tally expected = diary.Counts();
    // Hints, lives and all-notes are compared by what should be left of them, which the diary
    // gives as a stock.
    for (const char* item : {Hints, Lives, AllNotes}) expected[item] = diary.Stock(item);
    // A won postcard, a month's medal and a bronze, silver or gold in an event are one trophy
    // each, and a lost event gives none. Two golds, one loss and one postcard make 3.
    std::int64_t trophies = expected["postcard: won"] + expected["medals of months"];
    for (const char* event : Events) {
        for (const char* metal : {"bronze", "silver", "gold"})
            trophies += expected[fmt::format("{}: {}", event, metal)];
    }
    // Each trophy is expected to be on show, so both names get the same number.
    expected["trophies"] = expected["trophies on show"] = trophies;
    return expected;
}

std::set<std::int64_t> ExpectedStreakDays(const Diary& diary) {
    // Days before the first day of the streaks are left out: with the days 3, 8 and 9 and a first
    // day of 8, the result is 8 and 9. If there is no first day yet, INT64_MAX stands in for it
    // and the set is empty.
    return {diary.streakDays.lower_bound(diary.firstStreakDay.value_or(INT64_MAX)), diary.streakDays.end()};
}

// Returns the progress that each achievement ought to have.
Tally ExpectedProgress(const Diary& diary) {
    Tally counts = ExpectedCounts(diary);
    // The keys are the ids of achievements, by which AuditRecords looks them up. The last two
    // start at zero because they are the best of several values, found in the loops below.
    Tally progress = {{"marathon_runner", counts["wins"]},
                      {"no_mistakes", counts["wins without a mistake"]},
                      {"master", counts["wins: Master"]},
                      {"sudoku_lark", counts["wins in the morning"]},
                      {"sudoku_owl", counts["wins at night"]},
                      {"collector", counts["trophies"]},
                      {"daily_sudoku", counts["wins: daily"]},
                      {"battle", counts["battle week: gold"]},
                      {"warrior", counts["wins: battle"]},
                      {"postcards", counts["postcard: won"]},
                      {"safety", counts["sign-ins"]},
                      {"paper_race", counts["paper race: gold"]},
                      {"space_race", counts["space race: gold"]},
                      {"climb_race", counts["mountain race: gold"]},
                      {"dive_race", counts["deep-sea race: gold"]},
                      {"streak", 0},
                      {"daily_record", 0}};
    // The ids of these achievements are the same as those of the level sets.
    for (const std::string set : {"6x6", "16x16", "samurai", "top_hardest"})
        progress[set] = counts["wins: " + set];
    // The best single day counts here, not the sum of the days.
    for (const auto& [day, points] : diary.pointsByDay)
        progress["daily_record"] = std::max(progress["daily_record"], points);
    const std::set<std::int64_t> days = ExpectedStreakDays(diary);
    std::int64_t length = 0;
    // The set is in ascending order, so the day before has been handled already and length still
    // belongs to it. The days 3, 4, 5 and 8 give the lengths 1, 2, 3 and 1, and so a progress of
    // 3.
    for (const std::int64_t day : days) {
        length = days.contains(day - 1) ? length + 1 : 1;
        progress["streak"] = std::max(progress["streak"], length);
    }
    return progress;
}

// Returns the diary's name for an analytics event about hints, lives or all-notes.
std::string PostingOf(const std::string& event, const Json& data) {
    // The result is put right after the name of the item, hence the space at its beginning.
    // Spending is settled first, because the fields about the source matter only for income.
    if (event == "currency_outcome") return " used";
    const auto name = data.Get<std::string>("source_name");
    const auto type = data.Get<std::string>("source_type");
    if (name == "start_amount") return " from start";
    if (type == "event") return " from prizes";
    if (type == "offers") return " from offers";
    // Whatever is left is either a rewarded video or counts as coming with a puzzle.
    // Collector::Audit has no expectation for the latter, so it is added up but not compared.
    return data.Get<std::string>("monetization_type") == "rewarded" ? " for a video" : " with a puzzle";
}

// The message holds only the difference, so a difference that stays the same is reported once.
void Compare(Diary& diary, const std::string& what, std::int64_t found, std::int64_t expected) {
    // The sign tells the direction: 7 found where the diary expects 5 gives +2, and 5 where it
    // expects 7 gives -2.
    if (found != expected) diary.Complain(fmt::format("{}: {:+} against the diary", what, found - expected));
}

}  // namespace

// The text in whose begins every complaint, to tell apart the audits that share one diary.
void AuditRecords(Robot& robot, Diary& diary, const std::string& whose) {
    const Json records = Json::Parse(robot.Ask(DescribeRecords));
    Tally expected = ExpectedCounts(diary);
    // A name that the diary does not know is expected to be zero, so a count the game has made up
    // shows as a difference.
    for (const auto& [name, count] : records["counts"].Members())
        Compare(diary, fmt::format("{}, {}", whose, name), count.As<std::int64_t>(), expected[name]);

    std::set<std::int64_t> streakDays;
    for (const Json& day : records["streakDays"].Items()) streakDays.insert(day.As<std::int64_t>());
    // Both sides are sets, so neither the order of the days nor a day sent twice matters.
    if (streakDays != ExpectedStreakDays(diary))
        diary.Complain(whose + ", the streaks are not his days of wins");

    for (const auto& [id, count] : ExpectedProgress(diary)) {
        const Json* achievement = records["achievements"].Find(id);
        if (!achievement) {
            // A missing achievement is reported as zero found against the progress expected. If no
            // progress is expected either, there is no complaint.
            Compare(diary, fmt::format("{}, progress of the missing achievement {}", whose, id), 0, count);
            continue;
        }
        // The stages are worked out from the progress: with the goals 1, 10 and 50 and a progress
        // of 12, two goals are reached, so the game should have two stages earned.
        const auto reached = std::ranges::count_if((*achievement)["goals"].Items(),
                                                   [&](const Json& goal) { return goal.As<int>() <= count; });
        Compare(diary, fmt::format("{}, stages of {}", whose, id), achievement->Get<int>("stages"), reached);
    }
}

// Adds the events of one log to the sums kept in the collector, so it can be called again for each
// new log. Audit sees only what has been gathered before it.
void Collector::Gather(const std::string& runFolder, Diary& diary) {
    constexpr std::string_view Mark = " collector.event ";
    // Translates the currencies of analytics into the diary's names. They are looked up with at,
    // which throws on a currency that is not listed.
    const std::map<std::string, std::string> items = {
        {"hint", Hints}, {"bonus_lives", Lives}, {"booster_all_notes", AllNotes}};
    const std::string log = runFolder + "/logs/services.log";
    for (const std::string& line : engine::Split(engine::ReadText(log).value(), "\n")) {
        if (!line.contains(Mark)) continue;
        // The document is whatever follows the mark up to the end of the line.
        const Json document = Json::Parse(line.substr(line.find(Mark) + Mark.size()));
        const auto name = document["event_data"].Get<std::string>("event_name");
        const Json* data = document["event_data"].Find("event_data");
        // The ids are kept from one log to the next, so a repeat is noticed across runs too. With
        // _isSlow set it is skipped without a word. Otherwise it is complained about and still
        // counted, so the sums show it as well.
        if (!_ids.insert(document["main_data"].Get<std::string>("event_id")).second) {
            if (_isSlow) continue;
            diary.Complain("the collector has an event twice: " + name);
        }
        // A week without a battle also ends, but the player is not told.
        if (name != "event_end" || data->Get<std::string>("name") != "battle") ++_events[name];
        // Not every completed puzzle is won, so wins and their points get sums of their own beside
        // the plain count of the event.
        if (name == "puzzle_completed" && data->Get<std::string>("result") == "win") {
            ++_events["wins"];
            _events["points"] += data->Get<int>("reward_points");
        } else if (name.starts_with("currency_")) {
            // The item's name and the way it came or went make up the key, and the amount is
            // added, as one event can stand for several items.
            _events[items.at(data->Get<std::string>("currency")) + PostingOf(name, *data)] +=
                data->Get<int>("amount");
        }
    }
    // The log is removed once it has been counted, or its events would come again as repeats at
    // the next call.
    engine::DeleteFile(log);
}

void Collector::Audit(Diary& diary) const {
    Tally counts = diary.Counts();
    // The names on the left are those under which Gather adds up events, and the numbers come from
    // the diary. A single first launch is expected over all runs together, and a continued puzzle
    // is expected to report a start just like a new one.
    Tally expected = {{"first_launch", 1},
                      {"new_session", counts["sessions"]},
                      {"puzzle_started", counts["puzzles begun"] + counts["puzzles continued"]},
                      {"wins", counts["wins"]},
                      {"points", counts["points"]},
                      {"event_end", counts["races and postcards ended"]},
                      {"ad_finished", counts["other videos"]}};
    // A video watched for an item counts twice, as income of that item and as a finished ad. With
    // 2 other videos, 3 for hints and 1 for lives, 6 finished ads are expected.
    for (const std::string item : {Hints, Lives, AllNotes}) {
        for (const char* way : {" from start", " from prizes", " from offers", " for a video"})
            expected[item + way] = counts[item + way];
        // The diary keeps spending and gifts apart, while analytics has one kind of outcome for
        // both.
        expected[item + " used"] = counts[item + " spent"] + counts[item + " as a gift"];
        expected["ad_finished"] += counts[item + " for a video"];
    }
    // An event that has not been gathered counts as zero, so its absence is reported like any
    // other difference.
    for (const auto& [name, count] : expected)
        Compare(diary, "at the collector, " + name, _events.contains(name) ? _events.at(name) : 0, count);
    diary.Write(fmt::format("the collector has {} events", _ids.size()));
}

// Called before the change of phone, this gives the sections that AuditCloudSections later expects
// to find restored.
Json ReadCloudSections(Robot& robot) {
    return Json::Parse(robot.Ask(DescribeCloudSections));
}

// Goes through the sections from before, so a section that exists only on the new phone is not
// reported.
void AuditCloudSections(Robot& robot, Diary& diary, const Json& sections) {
    const Json restored = ReadCloudSections(robot);
    for (const auto& [name, section] : sections.Members()) {
        const std::string old = section.ToText();
        // A missing section becomes an empty text, which differs from the old one and is reported
        // with nothing found.
        const std::string found = restored.Has(name) ? restored[name].ToText() : "";
        if (found == old) continue;
        // The excerpts start 150 characters before the first difference, or at the beginning if
        // that is nearer. A difference at 400 gives 250, and one at 60 gives 0. Since mismatch
        // stops at the end of the shorter text, the start lies within both and substr does not
        // throw.
        const auto from =
            static_cast<std::size_t>(std::max(0L, std::ranges::mismatch(old, found).in1 - old.begin() - 150));
        diary.Complain(fmt::format("the new phone has in {} …{}… for …{}…", name, found.substr(from, 200),
                                   old.substr(from, 200)));
    }
    diary.Write(
        fmt::format("signs in on a new phone, where {} sections are compared", sections.Members().size()));
}

}  // namespace robot::year
