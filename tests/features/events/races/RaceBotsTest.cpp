/*
 * Checks how bots earn points over time, first with a single bot on a clock driven by hand and
 * then in a whole game whose date, visibility and process are controlled by the robot. A bot
 * always works towards one next level with a known end, and updating its source pays for the
 * levels that ended since. Time away counts at a tenth in the game tests, so the expected points
 * follow from adding up virtual seconds and dividing by the 100 that a level takes.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/eventmachine/EventMachineStorage.h"
#include "data/statistics/StatisticsStorage.h"
#include "features/events/races/RaceSteps.h"
#include "robot/walks/Steps.h"

namespace races {

namespace {

using model::ComplexityType;

// Steps one bot at the start and after so many seconds. Returns its points, and the end and kind of its
// level.
std::string RunBot(app::Game& game, const BotRacerSettings& settings, double seconds, std::int64_t target) {
    PointsRaceRules rules;
    // The bot has the only profile, under the type it is created with. Level times and cooldown
    // are left empty, so the levels follow each other without a pause.
    rules.AddRule(BotsSettingsRule{{}, {{"type", settings}}, {}});
    if (target != 0) rules.AddRule(MaxPointsRule{target});
    const auto bot = std::make_shared<BotPointRacer>("bot_1", social::ProfileData(), "type");
    PointsRaceWithBots race(rules, {std::make_shared<PlayerPointRacer>(bot->Profile()), bot});
    const auto source = game.Services().Create<BotPointsSource>();
    const engine::DateTime start(2025, 1, 1);
    race.Clock().GoOnline(start);
    // The first update plans the first level at second 0. The second one, after the clock has
    // moved, pays for all levels that ended in between.
    source->Update(race);
    race.Clock().Update(start.AddSeconds(seconds));
    source->Update(race);
    return fmt::format("{} at {}, next {} at {}\n", bot->EarnedPoints(), bot->Timestamp(),
                       std::to_underlying(bot->NextDifficulty), bot->NextIncome);
}

TEST(RaceBots, KeepPaceWithThePlayersAverageTime) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    const auto run = [](app::Game& game) {
        auto& stored = robot::Stored<statistics::StatisticsStorage>(game);
        stored.LevelFinishedCount.Set(ComplexityType::Hard, 3);
        stored.AverageLevelTime.Set(ComplexityType::Hard, 400);
        // A level takes 400 * 1.25 = 500 seconds here. A certain loss adds the penalty to the
        // multiplier, not on top of the product: 400 * (1.25 + 0.3) = 620.
        const BotRacerSettings plain{{0, 0}, {1.25F, 1.25F}, 0.1F, 0, 0.3F};
        const BotRacerSettings unlucky{{0, 0}, {1.25F, 1.25F}, 0.1F, 1, 0.3F};
        // The pair is the chance of an easier and of a harder level, so bold moves from kind 2 to
        // 3 and shy to 1.
        const BotRacerSettings bold{{0, 1}, {1, 1}, 0.1F, 0, 0};
        const BotRacerSettings shy{{1, 0}, {1, 1}, 0.1F, 0, 0};
        // A multiplier of 0 still leaves one second per level, so 3 seconds give 3 * 150 = 450
        // points. One update pays for 2000 levels at most, hence 300000 points after 1e9 seconds.
        const BotRacerSettings instant{{0, 0}, {0, 0}, 0.1F, 0, 0};
        return RunBot(game, plain, 499, 0) + RunBot(game, plain, 1100, 0) + RunBot(game, plain, 9000, 400) +
               RunBot(game, unlucky, 0, 0) + RunBot(game, bold, 700, 0) + RunBot(game, shy, 0, 0) +
               RunBot(game, instant, 3, 0) + RunBot(game, instant, 1e9, 0);
    };
    // In the third line the bot reaches the target of 400 with its third level, which would have
    // made 450. It then stops, and its next end stays at 1500.
    EXPECT_EQ(robot.Ask(run),
              "0 at 0, next 2 at 500\n"
              "300 at 1000, next 2 at 1500\n"
              "400 at 1500, next 2 at 1500\n"
              "0 at 0, next 2 at 620\n"
              "200 at 700, next 3 at 1400\n"
              "0 at 0, next 1 at 400\n"
              "450 at 3, next 2 at 4\n"
              "300000 at 2000, next 2 at 2001\n");
}

std::string FirstBotsPoints(app::Game& game) {
    // Index 1 relies on the player holding index 0.
    return std::to_string(FirstRunner(game).Event().CurrentStage->Racers().at(1)->EarnedPoints());
}

// Returns the stored stretches of absence, in whole minutes.
std::string StoredAbsences(app::Game& game) {
    // Reads what was written to storage, not the event in memory, so the result shows what a
    // restart would find.
    const auto state = core::EventMachineStorage(game.Services().Resolve<data::IStorage>()).Load();
    const auto race = engine::Json::Parse(state.GetSerializedEvent("climb_race").Data);
    std::string minutes;
    for (const engine::Json& segment : race["CurrentStage"]["Clock"]["_segments"].Items()) {
        // Absence is stored as negative seconds. Gaps of up to 30 seconds, such as those of a
        // restart, are left out.
        if (segment.As<double>() < -30) minutes += fmt::format("{:.0f} ", -segment.As<double>() / 60);
    }
    return minutes;
}

TEST(RaceBots, RunAtATenthWhileThePlayerIsAway) {
    robot::Robot robot({.remote = ClimbOf(StageOf(10), EvenBots)});
    robot::ReachMainScreen(robot);
    robot.Do(ToMonday);
    robot.Ask(OpenEvents);
    // Virtual time is 1 + 600 * 0.1 + 37 = 98 seconds, just short of the first level. The next 4
    // seconds complete it.
    robot.Do("wait 1; hide; wait 600; show; step 37 1");
    EXPECT_EQ(robot.Ask(FirstBotsPoints), "0");
    robot.Do("step 4 1");
    EXPECT_EQ(robot.Ask(FirstBotsPoints), "50");

    // 102 + 33 + 3600 * 0.1 = 495 seconds make four levels. Less than 5 seconds remain for the
    // restart before a fifth would end.
    robot.Do("step 33 1; hide; wait 3600; kill; until main_screen");
    EXPECT_EQ(robot.Ask(FirstBotsPoints), "200");
    EXPECT_EQ(robot.Ask(StoredAbsences), "10 60 ");

    // The bots reached their 200 points during the absence, and so before the player.
    robot.Ask(Earn<200>);
    EXPECT_EQ(robot.Ask([](app::Game& game) {
        return std::to_string(FirstRunner(game).Event().GetCurrentPlayerPlace());
    }),
              "3");

    // The date goes back to a year before the race. Neither the bots' points nor the state of the
    // race may change.
    robot.Do("date 2024-03-17T09:00:00; wait 2");
    EXPECT_EQ(robot.Ask(FirstBotsPoints), "200");
    EXPECT_EQ(robot.Ask(Standing), "climb_race Active, stage 1: 200 of 500");
}

TEST(RaceBots, GoOnWithoutThePlayerUntilTheEndOfTheRace) {
    for (const std::string comeBack : {"show", "kill"}) {
        robot::Robot robot({.remote = ClimbOf(StageOf(10), EvenBots)});
        robot::ReachMainScreen(robot);
        // Twenty minutes remain until the race ends at midnight, which is 120 virtual seconds and
        // so one level. Counting on until the return on the 20th would give the bots far more than
        // 50 points.
        robot.Do("date 2025-03-18T23:40:00");
        robot.Ask(OpenEvents);
        robot.Do("wait 1; hide; date 2025-03-20T09:00:00; " + comeBack + "; until main_screen; wait 0.5");
        EXPECT_EQ(robot.Ask(Standing), "climb_race Completed, stage 1: 0 of 500, over");
        EXPECT_EQ(robot.Ask(FirstBotsPoints), "50") << comeBack;
    }
}

TEST(RaceBots, TakeTheSleepOfALaptopAndAJourneyForTimeAway) {
    robot::Robot robot({.remote = ClimbOf(StageOf(10), EvenBots)});
    robot::ReachMainScreen(robot);
    robot.Do(ToMonday);
    robot.Ask(OpenEvents);
    // The first jump happens while the game is visible, the second while it is hidden, and both
    // count as absence. Two hours at a tenth are about 720 seconds, with the few seconds of
    // presence seven levels. An hour taken for presence would alone be worth 35.
    robot.Do("wait 5; date 2025-03-17T10:00:00; wait 1; hide; date 2025-03-17T11:00:00; show; wait 1");
    EXPECT_EQ(robot.Ask(FirstBotsPoints), "350");
    robot.Do("kill; until main_screen; wait 5");
    EXPECT_EQ(robot.Ask(FirstBotsPoints), "350");
}

TEST(RaceBots, EveryTypeOfTheDefaultStagesHasItsProfile) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    const auto missing = [](app::Game& game) {
        const BotsSettings& bots = game.Services().Resolve<data::IConfigProvider<BotsSettings>>().Get();
        std::string types;
        for (const auto* kind : {&Own<StagedRaceKind>(game), &Own<StagedRaceKind, DiveRace>(game)}) {
            for (const PointsRaceStageSettings& stage : kind->Settings().Stages) {
                for (const auto& [type, count] : stage.Bots) {
                    // An unknown type yields a reference to the one shared Default, so comparing
                    // addresses finds a missing profile even where a real one holds equal values.
                    if (&bots.GetBotSettings(type) == &BotRacerSettings::Default) types += type + " ";
                }
            }
        }
        return types;
    };
    EXPECT_EQ(robot.Ask(missing), "");
}

}  // namespace

}  // namespace races
