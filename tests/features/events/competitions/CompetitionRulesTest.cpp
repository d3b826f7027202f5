/*
 * Takes the competitive races from their settings to their result. JSON texts are parsed into
 * settings, bots get a schedule of paid levels for a race of 48 hours, and races made of a player
 * and such bots run by a clock that the tests set. The player's wins are reported by hand and the
 * bots answer them or follow their schedule. Ending a race brings out the final points on which
 * the change of difficulty rests, so it has to come before the result is judged.
 */
#include <ranges>
#include <set>

#include "core/time/Timers.h"
#include "data/FixedConfig.h"
#include "features/collections/ranks/RankConfig.h"
#include "features/events/NotedDifficulty.h"
#include "features/events/competitions/CompetitionServices.h"
#include "features/events/competitions/CompetitionStage.h"
#include "features/events/competitions/race/BotCompetition.h"
#include "features/events/competitions/race/BotCompetitionFactory.h"
#include "features/events/competitions/race/BotCompetitorFactory.h"
#include "features/events/competitions/race/PlayerCompetitor.h"

namespace events {

namespace {

using engine::DateTime;
using engine::TimeSpan;
using model::ComplexityType;
using testing::ElementsAre;

// Whatever Parse throws passes through to the caller, which the tests of refused texts rely on.
template <class Settings>
Settings Parsed(const std::string& json) {
    Settings settings;
    settings.Parse(json);
    return settings;
}

// Only the inside of an object, without the outer braces, so that other keys can be put before it.
// A maximum that is no number, names in mixed case and a leader without values are all accepted.
constexpr const char* ThreeBots =
    R"("sleeper_bot": {"finish_min_points": 100, "finish_max_points": "x", "booster_points_prob": 12.5},
    "chaser_bot": {"play_difficulty": ["expert", "Master"]}, "leader_bot": {})";

TEST(CompetitionSettings, OddNumbersFallBackAndMissingPartsRefuseTheText) {
    // SpaceRace comes twice and the later entry counts, so its day is 7, Sunday, and not 1. There
    // is no day 8, which leaves PaperRace with Saturday. A duration of 0 gives way to 48 hours, as
    // does the far too long one below.
    const auto settings = Parsed<CompetitionsSettings>(R"({"duration_hours": 0, "race_types": [
        {"id": "SpaceRace", "start_week_day": 1}, {"id": "PaperRace", "start_week_day": 8},
        {"id": "SpaceRace", "start_week_day": 7, "reward_third": {"hint": 4}}]})");
    EXPECT_EQ(settings.Duration, 48);
    EXPECT_EQ(Parsed<CompetitionsSettings>(R"({"duration_hours": 4000000, "race_types": [
        {"id": "SpaceRace"}, {"id": "PaperRace"}]})")
                  .Duration,
              48);
    EXPECT_EQ(settings.ZoneMaxPoints, 400);
    EXPECT_EQ(settings.CompetitionsMap.begin()->first, CompetitionType::SpaceRace);
    EXPECT_EQ(settings.SpaceRace().StartDay, engine::DayOfWeek::Sunday);
    EXPECT_EQ(settings.PaperRace().StartDay, engine::DayOfWeek::Saturday);
    EXPECT_THAT(settings.SpaceRace().ThirdPlaceReward.Rewards,
                ElementsAre(CurrencyRewardConfig{"hint", 4, analytics::SourceTypes::Event,
                                                 "competitive_race_reward"}));

    // The first list lacks SpaceRace, the second has both races but adds None, and the third fails
    // on the case of an id.
    for (const char* types :
         {R"({"id": "PaperRace"})", R"({"id": "PaperRace"}, {"id": "SpaceRace"}, {"id": "None"})",
          R"({"id": "PaperRace"}, {"id": "spacerace"})"}) {
        EXPECT_ANY_THROW(Parsed<CompetitionsSettings>(fmt::format(R"({{"race_types": [{}]}})", types)))
            << types;
    }
    // A bot may be empty but not absent, and here the chaser is left out. In the next text one
    // unknown difficulty name is enough to refuse the whole.
    EXPECT_ANY_THROW(Parsed<CompetitionDifficultySettings>(R"({"sleeper_bot": {}, "leader_bot": {}})"));
    EXPECT_ANY_THROW(Parsed<CompetitionDifficultySettings>(
        R"({"sleeper_bot": {}, "leader_bot": {}, "chaser_bot": {"play_difficulty": ["brutal"]}})"));
}

TEST(CompetitionSettings, TheBotsGetHoursThatDoNotOverlap) {
    // Three of the six windows remain, ordered by their start. 20 to 30 is cut at 24, 10 to 14
    // goes because it runs into 8 to 12, 5 to 5 is empty and 7 to 3 ends before it begins. 12 to
    // 20 stays, since windows may touch.
    const auto settings = Parsed<CompetitionDifficultySettings>(
        std::string(R"({"solve_time_minutes": {"hard": 0, "easy": 7}, "time_intervals": [
        {"start_h": 20, "finish_h": 30}, {"start_h": 8, "finish_h": 12}, {"start_h": 10, "finish_h": 14},
        {"start_h": 12, "finish_h": 20}, {"start_h": 5, "finish_h": 5}, {"start_h": 7, "finish_h": 3}], )") +
        ThreeBots + "}");
    EXPECT_THAT(settings.TimeIntervals,
                ElementsAre(PlayingHours{8, 12}, PlayingHours{12, 20}, PlayingHours{20, 24}));
    // A time of 0 minutes comes out as 1, and a difficulty that the text does not name gets 15.
    for (const auto& [difficulty, minutes] :
         {std::pair(ComplexityType::Easy, 7), {ComplexityType::Hard, 1}, {ComplexityType::Expert, 15}}) {
        EXPECT_EQ(settings.Durations.at(difficulty), minutes);
    }
    // The maximum "x" reads as 0 and stays there, although the minimum is 100: the two are not
    // brought into line.
    const BotSettings& sleeper = settings.Bots.at(BotDifficulty::Sleeper);
    EXPECT_EQ(std::tuple(sleeper.MinFinishPoints, sleeper.MaxFinishPoints, sleeper.BoosterProbability),
              std::tuple(100, 0, 12.5F));
    EXPECT_THAT(sleeper.PlayableDifficulties, ElementsAre(ComplexityType::Easy));
    EXPECT_THAT(Parsed<CompetitionDifficultySettings>(std::string("{") + ThreeBots + "}").TimeIntervals,
                ElementsAre(PlayingHours{0, 24}));
}

const DateTime Midnight(2025, 3, 11);

// Makes a bot whose levels take 20 minutes and pay the income. The counter gives each bot its own
// ID, and the fixed seed keeps the schedule the same on every run. Intervals starts empty, so
// ComputeIntervals has to run before the schedule is looked at.
std::shared_ptr<BotCompetitor> BotWith(int income, int finalPoints,
                                       std::vector<PlayingHours> hours = {{8, 23}}) {
    static int number = 0;
    return std::make_shared<BotCompetitor>(BotCompetitor::State{.ID = std::to_string(++number),
                                                                .Name = {},
                                                                .AvatarID = {},
                                                                .SkinID = {},
                                                                .Income = income,
                                                                .Duration = 20,
                                                                .WillCollect = finalPoints,
                                                                .TimeIntervals = std::move(hours),
                                                                .Seed = 7,
                                                                .Intervals = {}});
}

TEST(CompetitionBots, LevelsAreSpreadOverTheDailyWindows) {
    struct Case {
        std::vector<PlayingHours> hours;
        int finalPoints;
        const char* windows;  // in minutes, with the number of levels
    };
    // The final points divided by the income give the levels, with the odd one on the second day:
    // 250 / 50 = 5, so 2 and 3. 5000 asks for 100 levels, but an hour holds three, so four windows
    // take 12. No hours mean the whole day, and a day without levels is kept as 0-0:0. A window
    // open from the start begins at minute 20, the length of one level.
    for (const auto& [hours, finalPoints, windows] :
         {Case{{{8, 23}}, 250, "480-1380:2 1920-2820:3 "}, Case{{{0, 24}}, 100, "20-1440:1 1440-2880:1 "},
          Case{{{8, 9}, {20, 21}}, 5000, "480-540:3 1200-1260:3 1920-1980:3 2640-2700:3 "},
          Case{{}, 50, "0-0:0 1440-2880:1 "}, Case{{{8, 23}}, 0, "0-0:0 0-0:0 "}}) {
        const auto bot = BotWith(50, finalPoints, hours);
        bot->ComputeIntervals(Midnight, Midnight.AddHours(48));
        std::string found;
        // Ticks count from the start of the race and not of the day, so eight o'clock on the
        // second day shows as 1920.
        for (const BotCompetitor::Interval& one : bot->GetState().Intervals) {
            found += fmt::format("{}-{}:{} ", one.StartTicks / TimeSpan::TicksPerMinute,
                                 one.EndTicks / TimeSpan::TicksPerMinute, one.PayDelaysTicks.size());
        }
        EXPECT_EQ(found, windows);
    }
}

TEST(CompetitionBots, PointsFollowFromTheScheduleWhicheverWayTheClockGoes) {
    // Two of the five levels fall on the first day. Playing them takes 40 of its 900 minutes,
    // which leaves the 860 used below.
    const auto bot = BotWith(50, 250);
    bot->ComputeIntervals(Midnight, Midnight.AddHours(48));
    // The hash of seed 7 is 0.01580 of the way through the 860 free minutes.
    const TimeSpan first(bot->GetState().Intervals[0].GetPayTicks(0));
    EXPECT_NEAR(first.TotalMinutes(), 480 + 860 * 0.01580, 0.1);
    // The calls below go to the end first and then back, so points that were merely added up could
    // not fall from 250 to 0.
    const auto pointsAt = [&](TimeSpan passed) {
        bot->UpdateCollected(Midnight, passed);
        return bot->EarnedPoints();
    };
    EXPECT_EQ(pointsAt(TimeSpan::FromHours(47.5)), 250);
    EXPECT_EQ(pointsAt(first - TimeSpan(1)), 0);
    EXPECT_EQ(pointsAt(first), 50);
    EXPECT_EQ(pointsAt(TimeSpan::FromHours(24)), 100);
    // The last update is the moment of the last paid level, not the time asked for. After 24 hours
    // that is the second level, 20 minutes after the first.
    EXPECT_EQ(bot->LastUpdateTimestamp(), (Midnight + first).AddMinutes(20).Ticks());
}

// It is one o'clock at night, when no bot has begun to play.
struct CompetitionRace : CompetitionStage {
    CompetitionRace() { GoTo(11, 1); }

    // The player goes in first, so Points() has him at index 0 and the bots after him in the order
    // given.
    void Begin(const CompetitorList& bots) {
        CompetitorList all{player};
        all.insert(all.end(), bots.begin(), bots.end());
        race = Get<BotCompetitionFactory>().Assemble(Midnight, Midnight.AddHours(48), {}, all, false);
    }
    std::vector<int> Points() const {
        std::vector<int> points;
        for (const auto& one : race->Competitors()) points.push_back(one->EarnedPoints());
        return points;
    }

    std::shared_ptr<PlayerCompetitor> player = Get<BotCompetitionFactory>().CreatePlayer();
    std::shared_ptr<ICompetition> race;
};

TEST_F(CompetitionRace, BotsWithTheNearestIncomeAnswerAWinOncePerLevel) {
    Begin({BotWith(50, 500), BotWith(100, 600), BotWith(100, 600), BotWith(150, 900)});
    // A gain of 110 is nearest to the income of 100, which two bots share. The one listed first
    // answers at once, the other within the next 200 seconds.
    player->OnPointsChanged(0, 110);
    EXPECT_THAT(Points(), ElementsAre(110, 0, 100, 0, 0));
    GoTo(11, 1, 200);
    EXPECT_THAT(Points(), ElementsAre(110, 0, 100, 100, 0));
    player->OnPointsChanged(110, 210);
    EXPECT_THAT(Points(), ElementsAre(210, 0, 100, 100, 0)) << "their levels take 20 minutes";
    Stored().ShiftsAccountForLevelDuration.SetValue(false);
    Stored().LogBotsIncomes.SetValue(true);
    const engine::LogCapture log;
    player->OnPointsChanged(210, 310);
    EXPECT_THAT(Points(), ElementsAre(310, 0, 200, 100, 0));
    EXPECT_TRUE(log.Has("03/11/2025 01:03:20 \t200\n"));

    // Ending the race lifts the bots to their final points though their windows have not opened
    // yet. The player keeps what he has.
    race->End();
    GoTo(11, 2);
    EXPECT_THAT(Points(), ElementsAre(310, 500, 600, 600, 900));
    EXPECT_TRUE(race->IsCompleted()) << "whatever the clock says";
}

TEST_F(CompetitionRace, WhoWasThereFirstIsAheadAndLossesCountBelowZero) {
    const auto bot = BotWith(50, 500);
    Begin({bot, BotWith(70, 700)});
    // On equal points the order of the list decides. Places count from 1, so a fourth of three
    // gives null, and 0 is the answer for an unknown ID.
    EXPECT_EQ(race->GetCompetitorByPlace(1), player.get());
    EXPECT_EQ(race->GetCompetitorByPlace(2), bot.get());
    EXPECT_EQ(race->GetCompetitorByPlace(4), nullptr);
    EXPECT_EQ(race->GetPlaceFor("nobody"), 0);

    // The loss of 30 shows as 0 but is remembered: -30 + 40 + 40 gives the 50 expected below,
    // where a sum stopped at 0 would reach 80.
    player->OnPointsChanged(100, 70);
    EXPECT_EQ(player->EarnedPoints(), 0);
    player->OnPointsChanged(70, 110);
    GoTo(11, 1, 5);
    player->OnPointsChanged(110, 150);
    EXPECT_THAT(Points(), ElementsAre(50, 50, 0));
    EXPECT_EQ(race->GetPlaceFor(player->ID()), 2);
}

TEST_F(CompetitionRace, TheResultMovesTheDifficulty) {
    // The bots end with 400, 300 and 200, so these points mean the places 1, 1, 2, 3, 4, 4 and 4.
    // Second and third place change nothing, and a last place with 0 points gives "down" even when
    // adaptive.
    for (const auto& [points, isAdaptive, change] : {std::tuple(500, true, "0.2"),
                                                     {500, false, "up"},
                                                     {350, true, ""},
                                                     {250, true, ""},
                                                     {100, true, "-3"},
                                                     {100, false, "down"},
                                                     {0, true, "down"}}) {
        Begin({BotWith(50, 400), BotWith(50, 300), BotWith(50, 200)});
        player->Restore(points, 0);
        // Until the end the bots stand at 0, and 100 points would be enough to win.
        race->End();
        NotedDifficulty difficulty;
        difficulty.isAdaptive = isAdaptive;
        CompetitionDifficultyService(difficulty).EndCompetition(*race, player->ID());
        EXPECT_EQ(difficulty.changes, change) << points;
    }
}

TEST_F(CompetitionRace, TheDefaultBotsAllPlayOnBothDaysAndSurviveAReload) {
    const CompetitionSettings& settings =
        Get<data::IConfigProvider<CompetitionsSettings>>().Get().PaperRace();
    const std::int64_t secondRank = Get<ranks::RankConfig>().Items().at(1).StartPoints;
    for (int round = 0; round < 40; ++round) {
        race = Get<BotCompetitionFactory>().CreateCompetition(Midnight, Midnight.AddHours(48), settings);
        ASSERT_THAT(Points(), ElementsAre(0, 0, 0, 0, 0)) << "nobody shows his final points at once";
        std::multiset<std::string> kinds;
        // The player comes first and is no BotCompetitor, so without the drop the cast would
        // throw.
        for (const auto& one : race->Competitors() | std::views::drop(1)) {
            const BotCompetitor::State& bot = dynamic_cast<BotCompetitor&>(*one).GetState();
            // Cuts off a prefix such as "bot_1_", which leaves the kind.
            kinds.insert(bot.ID.substr(6));
            const std::size_t levels =
                bot.Intervals.at(0).PayDelaysTicks.size() + bot.Intervals.at(1).PayDelaysTicks.size();
            EXPECT_EQ(levels * bot.Income, bot.WillCollect)
                << "a stored bot ends with the sum of his schedule";
            EXPECT_LE(bot.StartPoints, secondRank);
            if (bot.ID.contains("Leader"))
                EXPECT_TRUE(bot.WillCollect >= 1200 && bot.WillCollect <= 2000) << bot.WillCollect;
        }
        // The set is sorted by name, so Chaser comes first and Sleeper last. With exactly one
        // Leader, the fourth bot is a second Chaser or Sleeper.
        EXPECT_THAT(kinds, ElementsAre("Chaser", testing::_, testing::_, "Sleeper"));
        EXPECT_EQ(kinds.count("Leader"), 1U);
    }
}

TEST_F(CompetitionRace, ABeginnerMeetsNoMaster) {
    data::FixedConfig<CompetitionDifficultySettings> bots{std::string("{") + ThreeBots + "}"};
    // The settings are bound in an inner container, so the factory created from it gets them while
    // services keeps its own.
    engine::Container scope(&services);
    scope.BindInstance(bots).As<data::IConfigProvider<CompetitionDifficultySettings>>();
    const auto factory = scope.Create<BotCompetitorFactory>();
    // The chaser may play Expert or Master, and a single try could hit Expert by chance.
    for (int round = 0; round < 20; ++round) {
        EXPECT_EQ(factory->Create(*player, BotDifficulty::Chaser, 1)->GetState().LevelDifficulty,
                  ComplexityType::Expert);
    }
}

}  // namespace

}  // namespace events
