/*
 * Plays staged races in a real game that a robot drives, from the first announcement to the cup
 * and the next race. A test builds its own robot, mostly with remote settings that describe the
 * stages, and enters the race. It then gains points directly through `Earn` or by winning levels,
 * and steps the clock until the screens react. Scripts given to `Do` act as the player, while
 * `Ask` looks into the game's services for the standing, the hints and the stored history. The
 * last test leaves the race out and measures the positions on the track and the pedestal.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/eventmachine/EventMachineStorage.h"
#include "data/statistics/StatisticsStorage.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "features/events/races/RaceSteps.h"
#include "features/events/races/screens/RacerView.h"
#include "features/events/races/screens/Track.h"
#include "robot/walks/Steps.h"
#include "services/analytics/LoggedReports.h"
#include "social/cloud/RemoteStorageSyncEvent.h"
#include "ui/activities/IInputBlock.h"

namespace races {

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsSupersetOf;

// In these tests a stage's goal comes out as 50 points times the number given here, so the three
// goals are 200, 300 and 400. The factor is 100 once medium is the favourite difficulty.
const std::string ThreeStages = StageOf(4) + "," + StageOf(6) + "," + StageOf(8);

// Leaves the robot on the track of the first stage.
void EnterClimb(robot::Robot& robot) {
    // Reports are logged before the date moves to Monday and the events open, so the reports on
    // the unlocking and the start of the race are caught as well.
    robot::ReachMainScreen(robot);
    analytics::LogReports(robot);
    robot.Do(ToMonday);
    robot.Ask([](app::Game& game) {
        // The hints start from zero, so whatever `HintsOwned` returns later was gained during the
        // race.
        robot::Stored<data::GenericStorage>(game).Hints.SetValue(0);
        OpenEvents(game);
    });
    // The help dialog comes up at the first visit to the race and must be closed before the track
    // can be used.
    robot.Do("tap stage_started/play; tap race_help/ok; wait 1.5");
}

// Waits for the dialogs of other features and closes them.
void Settle(robot::Robot& robot) {
    // The second round closes a dialog that comes up only after the first round has closed
    // another.
    for (int i = 0; i < 2; ++i) {
        robot.Do("step 40 0.1");
        robot.Ask(robot::CloseDialogs);
    }
    robot.Wait(0.3);
}

void WinAndSettle(robot::Robot& robot) {
    robot::WinLevel(robot);
    Settle(robot);
}

// Returned as text, so tests compare it with strings such as "2".
std::string HintsOwned(app::Game& game) {
    return std::to_string(robot::Stored<data::GenericStorage>(game).Hints.Value());
}

// Returns the raw stored JSON. In its `_trophy` field, 3 goes with the gold cup, 1 with the bronze
// cup and 0 with a race that ended without a completed stage.
std::string ClimbHistory(app::Game& game) {
    return Own<StagedRaceKind>(game).Storage().EventsHistory;
}

// Needs a running race, because the current stage is used without a check. The names are joined in
// the order of the racers, so the text also changes if only their order does.
std::string RivalNames(app::Game& game) {
    std::string names;
    for (const auto& racer : FirstRunner(game).Event().CurrentStage->Racers())
        names += racer->Profile().Name() + " ";
    return names;
}

TEST(StagedRacePlay, TheNinthWinBeginsARaceAndTheNextResultLeadsToItsTrack) {
    robot::Robot robot({.utcTicks = engine::DateTime(2025, 3, 17, 9).Ticks()});
    robot::LevelPlayer(robot).BeginFirstLevel();
    // Wins eight levels and begins a ninth. The loop ends on an open board, so the win after it is
    // the one that counts.
    for (int wins = 1; wins < 9; ++wins) {
        WinAndSettle(robot);
        // The final screen does not offer the same button after every win. Either way the path
        // goes back to the main screen, where the next level is started.
        robot.Do(robot.Shows("final_screen/on") ? "tap final_screen/on" : "tap final_screen/home");
        Settle(robot);
        robot.Do("tap main_screen/new_game; wait 0.5; tap difficulty#1; until board");
        Settle(robot);
    }
    EXPECT_EQ(robot.Ask(Standing), "none");
    WinAndSettle(robot);
    robot.Do("tap final_screen/on; tap lifted/climb_race; tap race_help/ok; wait 1.5");
    EXPECT_EQ(robot.Ask(Standing), "climb_race Active, stage 1: 0 of 200");
    // Keeps the player's node as it looks before the run, to compare it with the node after the
    // next win.
    const std::string atStart = robot.Do("tree racers/player");

    robot.Do("tap race_screen/new_game; wait 0.5; tap difficulty#1; until board; wait 3");
    WinAndSettle(robot);
    robot.Do("tap final_screen/on; until race_screen");
    // The points on the track run along with the racer, so they still read 0 when the screen opens
    // and reach the 100 of the win only after the wait.
    EXPECT_EQ(robot.Text("player/points"), "0") << "the racer runs from where it was seen last";
    robot.Wait(2.5);
    EXPECT_EQ(robot.Text("player/points"), "100");
    EXPECT_NE(robot.Do("tree racers/player"), atStart);
    robot.Do("key escape; until main_screen; wait 1");
    EXPECT_THAT(robot.Text("climb_race"), HasSubstr("Stage 1"));
}

TEST(StagedRacePlay, ThreeStagesGiveGoldAndEachPrizeOnceThroughAnyKill) {
    robot::Robot robot({.remote = ClimbOf(ThreeStages)});
    EnterClimb(robot);
    // Passes the goal of 200 by 50. The surplus is not carried over, as stage 2 begins at 0 of
    // 300, but it does count in the total of the race.
    robot.Ask(Earn<250>);
    // The result is left once with the back key and once by killing the game. It has to come back
    // both times, with the prize still not handed out.
    robot.Do(
        "until stage_completed; key escape; wait 0.5; until 'Stage 1 complete'; kill; until stage_completed");
    EXPECT_EQ(robot.Ask(HintsOwned), "0");
    // The kill follows right after the prize is taken, so 2 hints afterwards mean that the prize
    // was saved at once and not given again at the restart.
    robot.Do("tap stage_completed/take; kill; until main_screen; wait 1");
    EXPECT_EQ(robot.Ask(HintsOwned), "2");
    EXPECT_EQ(robot.Ask(Standing), "climb_race Active, stage 2: 0 of 300");

    robot.Do("tap climb_race; wait 2");
    robot.Ask(Earn<300>);
    robot.Do("tap stage_completed/take; wait 2.5");
    EXPECT_EQ(robot.Text("facts/stage"), "Stage 3");
    EXPECT_THAT(
        analytics::LoggedReports(robot, "Name event_stage"),
        ElementsAre(
            R"({"name":"climb_race","event_number":1,"goals_completed":300,"stage_number":2,"stage_place":1})"));
    // With 250 and 300 from the earlier stages this makes 950, the total that both final reports
    // carry. The report on stage 2 had only the 300 of that stage.
    robot.Ask(Earn<400>);
    robot.Do("until race_completed; kill; until 'Gold cup'; tap race_completed/take; until main_screen");
    EXPECT_THAT(
        analytics::LoggedReports(robot, R"("finish")"),
        ElementsAre(
            R"({"climb_race":{"finish":{"status":"win","place":1,"stage":3}},"climb_race_finish_points":950})"));
    EXPECT_THAT(
        analytics::LoggedReports(robot, "Name event_end"),
        ElementsAre(
            R"({"name":"climb_race","event_number":1,"goals_completed":950,"result":"completed","stage_number":3})"));
    // Another kill and a pause in the background give the prizes a chance to be paid twice. The
    // first stage brought 2 hints, so the later ones together may add only 4.
    robot.Do("until achievement_toast; kill; until main_screen; hide; wait 600; show; wait 1");
    EXPECT_EQ(robot.Ask(HintsOwned), "6");
    // The days are counted from the first day of year 1: 739326 is 17 March 2025, a Monday, and
    // 739328 is the Wednesday after it.
    EXPECT_EQ(robot.Ask(ClimbHistory), R"({"_saves":[{"_startDay":739326,"_endDay":739328,"_trophy":3}]})");
    EXPECT_EQ(robot.Ask(Standing), "none") << "no second race comes in this window";
    EXPECT_FALSE(robot.Shows("climb_race"));
    // Half a minute into the following Monday a new race is there, back at its first stage and
    // without points.
    robot.Do("date 2025-03-24T00:00:30; wait 2");
    EXPECT_EQ(robot.Ask(Standing), "climb_race Active, stage 1: 0 of 200");
}

TEST(StagedRacePlay, WhoOnlyWatchesLosesTheStageAndMeetsNewRivals) {
    // The first stage needs 100 points and rewards places 1 and 2 with one hint. The player stops
    // at 30, loses the stage and so gets none.
    robot::Robot robot(
        {.remote = ClimbOf(StageOf(2, R"({"1-2": {"hint": 1}})") + "," + StageOf(4), EvenBots)});
    EnterClimb(robot);
    const std::string rivals = robot.Ask(RivalNames);
    robot.Ask(Earn<30>);
    // With `EvenBots` a rival gains 50 points in a hundred steps. It stands halfway to 100 here,
    // and the next hundred steps end the stage.
    robot.Do("step 100 1; wait 2");
    EXPECT_EQ(robot.Text("bot_1/points"), "50");
    robot.Do("step 100 1; until 'Stage 1 lost'");
    // Points that arrive after the loss are ignored: the standing keeps its 30 and is marked as
    // over.
    robot.Ask(Earn<500>);
    EXPECT_EQ(robot.Ask(Standing), "climb_race Active, stage 1: 30 of 100, over");

    robot.Do("tap 'Try again'; wait 3");
    EXPECT_EQ(robot.Ask(Standing), "climb_race Active, stage 1: 0 of 100");
    // Joins the two texts, so "00" means that both the player and the rival are back at zero.
    EXPECT_EQ(robot.Text("player/points") + robot.Text("bot_1/points"), "00");
    EXPECT_NE(robot.Ask(RivalNames), rivals);
    EXPECT_EQ(robot.Ask(HintsOwned), "0");
    // A superset is enough here, since other reports that mention the race may come between these.
    EXPECT_THAT(
        analytics::LoggedReports(robot, "climb_race"),
        IsSupersetOf({R"({"climb_race":"unlock"})", R"({"climb_race":"start"})",
                      R"({"climb_race":{"stage_fail":{"stage":1}}})", R"({"start_climb_race":"open"})",
                      R"({"help_climb_race":"close"})", R"({"climb_race_stage_failed":"open"})"}));

    // Jumps ahead by a year, long past the end of the race. No stage was completed, so the history
    // gets an entry with trophy 0.
    robot.Do("date 2026-03-18T09:00:00; until 'The race is over'; tap 'All right'; until main_screen");
    EXPECT_THAT(robot.Ask(ClimbHistory), HasSubstr(R"("_trophy":0)"));
}

TEST(StagedRacePlay, TimeThatRunsOutWhileTheGameIsClosedGivesTheCupEarnedSoFar) {
    // The first prize holds nothing, so there is no dialog for it.
    robot::Robot robot(
        {.remote = ClimbOf(StageOf(4, R"({"1": {"hint": 0}})") + "," + StageOf(6) + "," + StageOf(8))});
    EnterClimb(robot);
    robot.Ask(Earn<200>);
    // The pause of 200000 seconds is about 55 hours, longer than the two days that the race lasts,
    // so it ends while the game is not running.
    robot.Do("until 'Stage 2'; wait 2; hide; wait 200000; restart; until 'Bronze cup' 20");
    EXPECT_FALSE(robot.Shows("race_completed/prize"));
    robot.Do("tap race_completed/take; until main_screen");
    // The report says "fail" although there is a cup: one completed stage of three is worth
    // bronze, but the race itself was not won.
    EXPECT_THAT(analytics::LoggedReports(robot, R"("finish")"), ElementsAre(HasSubstr(R"("status":"fail")")));
    EXPECT_THAT(robot.Ask(ClimbHistory), HasSubstr(R"("_trophy":1)"));
    EXPECT_EQ(robot.Ask(HintsOwned), "0");
}

TEST(StagedRacePlay, ARaceThatEndsUnderTheResultOfAStageShowsItsCupInstead) {
    // The empty script leaves the result of stage 1 open with its prize not taken. The other one
    // takes the prize and then loses stage 2: its goal is 200, which a rival reaches in 400 steps,
    // so 410 are enough.
    for (const char* goOn : {"", "tap stage_completed/take; wait 3; step 410 1; until 'Stage 2 lost'"}) {
        robot::Robot robot({.remote = ClimbOf(StageOf(2) + "," + StageOf(4) + "," + StageOf(6), EvenBots)});
        EnterClimb(robot);
        robot.Ask(Earn<100>);
        robot.Do("until stage_completed; wait 1");
        robot.Do(goOn);
        robot.Do("date 2025-03-19T00:00:00; until 'Bronze cup'; tap race_completed/take; until main_screen");
        // Both ways end with 2 hints, so the prize is neither lost with the dialog that was
        // replaced nor paid a second time.
        EXPECT_EQ(robot.Ask(HintsOwned), "2");
        EXPECT_THAT(robot.Ask(ClimbHistory), HasSubstr(R"("_trophy":1)"));
    }
}

TEST(StagedRacePlay, TheResultOfAStageComesBeforeTheCompetitionAndTheRunningStageAfterIt) {
    // The third win ends the second stage and opens the first piece of a postcard.
    const std::string postcards = R"(, "postcards_settings": {"enabled": true, "start_week_day": 1,
        "duration_hours": 48, "default_points": 400, "tiles_points_percents": [50, 20, 20, 10],
        "url": "https://content.example/postcards", "pictures_in_theme": 6, "themes": ["lakes"]})";
    // The first win covers the 50 points of stage 1. The second leaves stage 2 short of its 150,
    // and the third completes it.
    robot::Robot robot({.remote = ClimbOf(StageOf(1) + "," + StageOf(3) + "," + StageOf(9), postcards)});
    robot::ReachMainScreen(robot);
    robot.Do("date 2025-03-18T09:00:00");  // The space race begins on the second day of the climb.
    robot.Ask(OpenEvents);
    Settle(robot);
    robot.Do("tap main_screen/continue; until board; wait 1");
    WinAndSettle(robot);
    robot.Do("tap final_screen/on; tap race_help/ok; tap stage_completed/take; until 'Stage 2'; wait 3");
    robot.Do("tap race_screen/new_game; wait 0.5; tap difficulty#1; until board");
    Settle(robot);
    WinAndSettle(robot);
    // Stage 2 is still running after this win, so the way from the final screen leads to the space
    // race first.
    robot.Do("tap final_screen/on; until space_race");
    Settle(robot);
    robot.Do("tap space_race/new_game; wait 0.5; tap difficulty#1; until board");
    Settle(robot);
    // Wins without `Settle`, which closes dialogs, because the script still has to tap the help of
    // the postcards.
    robot::WinLevel(robot);
    robot.Do("tap postcards_help/ok; wait 2");
    EXPECT_EQ(robot.Text("postcards_screen/on"), "Continue");
    robot.Do("tap postcards_screen/on; until stage_completed");
}

TEST(StagedRacePlay, OfflineTheTileGivesAToastAndPointsStillCount) {
    robot::Robot robot({.remote = ClimbOf(StageOf(10))});
    robot.Until("board");
    // This has to happen before the race begins, as the goal is set then: StageOf(10) becomes 1000
    // points here instead of 500.
    robot.Ask([](app::Game& game) {
        // The target goes by the favourite difficulty, and a medium level is worth 100 points.
        robot::Stored<statistics::StatisticsStorage>(game).LevelFinishedCount.Set(
            model::ComplexityType::Medium, 1);
    });
    EnterClimb(robot);
    robot.Do("key escape; until main_screen; offline; wait 20; tap climb_race; until text_toast");
    EXPECT_FALSE(robot.Shows("race_screen"));
    robot.Do("tap main_screen/continue; until board; wait 1");
    WinAndSettle(robot);
    // Without a connection the result does not lead on to the race, although the win still counts
    // for it.
    EXPECT_FALSE(robot.Shows("Continue"));
    // The game is killed right after the win, so the 100 points found afterwards must already have
    // been saved.
    robot.Kill();
    robot.Wait(4);
    EXPECT_EQ(robot.Ask(Standing), "climb_race Active, stage 1: 100 of 1000");
}

TEST(StagedRacePlay, AScreenThatIsCoveredInTheMiddleOfARunComesBackRight) {
    robot::Robot robot({.remote = ClimbOf(StageOf(10), EvenBots)});
    EnterClimb(robot);
    robot.Ask(Earn<100>);
    // Half a second is too short for the run to finish, so the settings cover the screen while the
    // racer is still moving.
    robot.Wait(0.5);
    robot.Ask([](app::Game& game) {
        game.Services().Resolve<ui::IScreensManager>().Open(ui::ActivityType::Named("SettingsScreenView"), {},
                                                            {});
        return std::string(game.Services().Resolve<ui::IInputBlock>().IsEnable() ? "blocked" : "");
    });
    // The rival earns its 50 points while the track is hidden. The player's next 200 arrive in the
    // same state and make 300 in all.
    robot.Do("step 110 1");
    robot.Ask(Earn<200>);
    // Two steps after the return the rival must already be at its place, while the player's figure
    // is still on its way to 300.
    robot.Do("key escape; step 2");
    EXPECT_EQ(robot.Text("bot_1/points"), "50") << "rivals jump";
    EXPECT_NE(robot.Text("player/points"), "300") << "the player runs";
    robot.Wait(2.5);
    EXPECT_EQ(robot.Text("player/points"), "300");
    robot.Do("tap race_screen/action; until race_help");
}

TEST(StagedRacePlay, ACloudSaveThatReplacesTheRaceTakesItsPrizeAlong) {
    robot::Robot robot({.remote = ClimbOf(ThreeStages)});
    EnterClimb(robot);
    robot.Ask(Earn<200>);
    robot.Until("stage_completed");
    // The reset replaces the race while its result is still on the screen, as loading a cloud save
    // does.
    robot.Ask([](app::Game& game) { game.Services().Resolve<core::IEventMachineRunner>().Reset(); });
    // This tap reaches the dialog of the replaced race and must give nothing. The race that took
    // its place shows its own result, and only that one pays the 2 hints.
    robot.Do("tap stage_completed/take; wait 0.1");
    EXPECT_EQ(robot.Ask(HintsOwned), "0");
    robot.Do("wait 2; tap stage_completed/take; until 'Stage 2'");
    EXPECT_EQ(robot.Ask(HintsOwned), "2");
}

TEST(StagedRacePlay, TheTileStillLeadsToItsRaceAfterACloudSaveThatFailed) {
    robot::Robot robot({.remote = ClimbOf(ThreeStages)});
    EnterClimb(robot);
    robot.Do("key escape; until main_screen; wait 1");
    // Goes through a whole failed sync, from its announcement to the error. The first time the
    // main screen is open, the second time the track is, and from there the player must land on
    // the main screen.
    constexpr auto fail = [](app::Game& game) {
        auto& sync = game.Services().Resolve<social::RemoteStorageSyncEvent>();
        sync.WillSync();
        sync.SyncFailed(std::runtime_error("a section is damaged"));
    };
    robot.Ask(fail);
    robot.Do("tap climb_race; until race_screen; wait 1");
    robot.Ask(fail);
    robot.Do("until main_screen");
}

TEST(StagedRacePlay, TwoRacesShareThePointsAndADamagedOneLeavesTheOther) {
    // The goal of 2'000'000'000 times 50 does not fit into 32 bits, so the standing below also
    // checks the width of the points.
    robot::Robot robot({.remote = ClimbOf(StageOf(2'000'000'000), R"(, "dive_race_settings": {"enabled": true,
        "start_when_opened": true, "duration_hours": 48, "start_week_day": [1], "stages": [)" +
                                                                      StageOf(10) + "]}")});
    EnterClimb(robot);
    robot.Ask(Earn<150>);
    EXPECT_EQ(robot.Ask(Standing), "climb_race Active, stage 1: 150 of 100000000000");
    robot.Do("wait 2");
    robot.Ask([](app::Game& game) {
        // The runner is disposed of before its stored text is edited, because a later save by a
        // running machine would overwrite the edit.
        game.Services().Resolve<core::IEventMachineRunner>().Dispose();
        data::ValueData<std::string> stored(game.Services().Resolve<data::IStorage>(), "event_machine_state");
        std::string text = stored;
        // Turns the first "BotsRace" into "BoatRace", a type that the game does not know. If the
        // text were not found, `replace` would throw and the test would fail.
        stored.SetValue(text.replace(text.find("BotsRace"), 4, "Boat"));
        // The other race stays readable and loses only its cached standings, which now hold broken
        // JSON.
        Own<StagedRaceKind, DiveRace>(game).Storage().RosterCache.SetValue("{cut");
    });
    // A complaint is announced before the step that causes it, here the restart that loads the
    // damaged state.
    robot.ExpectComplaint("\"climb_race\" is dropped");
    robot.Do("restart; until main_screen; wait 1");
    EXPECT_EQ(robot.Ask(Standing), "dive_race Active, stage 1: 150 of 500");

    // A result leads to this race only after the player has opened the race once.
    robot.Ask(robot::CloseDialogs);
    robot.Do("wait 1; tap main_screen/continue; until board; wait 1");
    WinAndSettle(robot);
    robot.ExpectComplaint("last standings of dive_race");
    robot.Do("tap final_screen/home; until main_screen; wait 1");
    robot.Ask(robot::CloseDialogs);
    robot.Do("wait 1; tap dive_race; tap race_help/ok; wait 3");
    // The 150 points from before the damage and the 100 of the win are both there.
    EXPECT_EQ(robot.Text("player/points"), "250");
}

// Adds a race that begins in five seconds.
void AddDive(app::Game& game) {
    const engine::DateTime start = engine::DateTime::Now().AddSeconds(5);
    game.Services().Resolve<core::IEventMachine>().AddEvent(
        std::make_shared<DiveRace>(start, start.AddHours(1)));
}

TEST(StagedRacePlay, TheHandThatPointsAtTheOnlyTileLeavesItInItsPlace) {
    // With the events at 0 and the other features at 9, the race is meant to have the only tile on
    // the main screen.
    const char* const onlyEvents = R"({"features_activation_settings":
        {"events": 0, "daily": 9, "levels_history": 9, "booster_all_notes": 9}})";
    robot::Robot robot({.utcTicks = engine::DateTime(2025, 3, 17, 9).Ticks(), .remote = onlyEvents});
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot.Do("restart; until unlock_events; wait 1; tap 320,100; gone unlock_events; tap climb_race");
}

TEST(StagedRacePlay, ATileCountsDownToItsRaceAndThenAnnouncesIt) {
    robot::Robot robot;
    robot::ReachMainScreen(robot);
    robot.Ask(OpenEvents);
    robot.Ask(AddDive);
    robot.Wait(1);
    // One of the five seconds has passed, so the tile still shows four.
    EXPECT_THAT(robot.Text("dive_race"), testing::AllOf(HasSubstr("Soon"), HasSubstr("0 min 4 s")));
    robot.Do("tap competition_started/close; until stage_started; tap stage_started/close; wait 1");
    EXPECT_THAT(robot.Text("dive_race"), HasSubstr("Stage 1"));
    // The race begins at second 5 and lasts an hour, until second 3605. At least six seconds have
    // gone by before the game is hidden, so the 3600 in the background carry it past the end.
    robot.Do("hide; wait 3600; show; wait 0.1; until 'See result'");
}

TEST(StagedRacePlay, ARaceThatBeginsUnderADialogIsAnnouncedAtTheNextVisit) {
    robot::Robot robot;
    robot::ReachMainScreen(robot);
    robot.Ask(OpenEvents);
    robot.Ask(AddDive);
    // The choice of a new game is open when the five seconds run out. The tile changes to "Stage
    // 1" behind it, but the announcement waits until the player comes back to the main screen.
    robot.Do("wait 1; tap competition_started/close; gone competition_started; tap new_game; wait 6");
    EXPECT_THAT(robot.Text("dive_race"), HasSubstr("Stage 1"));
    EXPECT_FALSE(robot.Shows("stage_started"));
    robot.Do("key escape; wait 1; open SettingsScreenView; wait 1; key escape; until stage_started");
}

TEST(StagedRaceTrack, RacersFanOutAlongTheWayAndStandOnThePedestalByPlace) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    const auto measure = [](app::Game&) {
        engine::Node& track = engine::Node::Create("track");
        track.SetSize({1136, 1136});
        auto& path = track.Add<WaypointsPath>();
        std::string places;
        // Adding 0.01 keeps a zero from being printed as "-0" and is too little to change the
        // other rounded numbers.
        const auto note = [&](engine::Vector2 point) {
            places += fmt::format("{:.0f},{:.0f} ", point.x + 0.01F, point.y);
        };
        // A path without any points must give the origin and not fail.
        note(path.GetPosition(true, 0, 7, 0.5F));
        for (const auto& [y, width] : {std::pair(100.0F, 600.0F), {200.0F, 60.0F}, {500.0F, 60.0F}}) {
            engine::Node& point = engine::Node::Create("point", &track);
            point.SetLocalPosition({0, y});
            point.SetSize({width, 0});
        }
        // The way is 400 long, from 100 to 500, so 0.125 gives 150. Values outside 0 to 1 stop at
        // the ends, and 0.99999994 is the largest float below 1. The player stays in the middle
        // whatever the index is.
        for (const float progress : {-1.0F, 0.125F, 0.99999994F, 2.0F})
            note(path.GetPosition(true, 3, 7, progress));
        for (const int index : {1, 2, 3}) note(path.GetPosition(false, index, 7, 0));
        // Halfway is 300, between two points 60 wide. Six gaps for seven racers leave 10 each, so
        // the fourth racer stands at -20, while the wide start has gaps of 20.
        note(path.GetPosition(false, 4, 7, 0.5F));
        for (const int place : {1, 2, 3, 4}) note(track.Add<Pedestal>().GetPosition(place, 7));
        // The nodes were made by hand, so they are removed before the robot goes on with the game.
        track.Destroy();
        return places;
    };
    EXPECT_EQ(robot.Ask(measure),
              "0,0 0,100 0,150 0,500 0,500 20,100 -20,100 40,100 -20,300 0,0 20,0 -20,0 40,0 ");
}

}  // namespace

}  // namespace races
