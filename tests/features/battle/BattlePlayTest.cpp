/*
 * Plays battles in the whole game through a robot: Do runs a script of taps, waits and restarts,
 * Text reads the screen, and Ask runs a function inside the game to read or change what it stores.
 * InBattle starts each test within a first battle, InBattleWeek on the main screen of a week that
 * has begun. Many tests end by comparing Counts, wins and losses as "total week", because a battle
 * must count exactly once whatever interrupts it.
 */
#include <gmock/gmock.h>
#include <set>
#include <string>

#include "data/statistics/ICoreLevelStatistics.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/GenericStorage.h"
#include "features/battle/BattleSteps.h"
#include "meta/daily/DailySteps.h"
#include "model/LevelLivesComponent.h"
#include "robot/EventScreens.h"
#include "robot/KilledInEachFrame.h"
#include "robot/walks/Steps.h"
#include "services/analytics/LoggedReports.h"
#include "tools/debug/DebugSteps.h"

namespace battle {
namespace {

using robot::LevelPlayer;
using robot::Robot;
using testing::Contains;
using testing::HasSubstr;

// The player stands in his first battle, against a rival who is to be slower.
struct InBattle : testing::Test {
    // The order matters: the reports are logged before the battle so that its start is among them,
    // and the fate is forced before StartBattle, since it applies to the rival of the next battle.
    InBattle() {
        BeginFirstWeek(robot);
        analytics::LogReports(robot);
        robot.Ask(ForceFate<BotCheatResult::AlwaysLose>);
        robot.Do(ToBattleScreen);
        StartBattle(robot);
    }

    // Returns the title and the message of the result, and the counts behind it.
    std::string Result() {
        // Waits for the result for a limited time, so a battle that is not decided fails here. The
        // counts are read last, when the result is on the screen.
        robot.Do("until final_screen/duel 20");
        return robot.Text("verdict") + " | " + robot.Text("reason") + " | " + robot.Ask(Counts);
    }

    Robot robot;
    LevelPlayer player{robot};
};

// Tells whether there are any points rather than how many, so a check does not depend on how fast
// the robot played.
std::string PointsAndChance(app::Game& game) {
    return fmt::format("{} {}", robot::Stored<statistics::StatisticsStorage>(game).Points.Value() > 0,
                       game.Services().Resolve<IBattleStatistics>().WinChance());
}

TEST_F(InBattle, TheFasterSideWinsAndMovesTheChance) {
    EXPECT_FALSE(robot.Shows("navigation/settings"));
    EXPECT_THAT(analytics::LoggedReports(robot, R"("start")"),
                Contains(HasSubstr(R"("level_number":0,"difficulty")")));
    player.EnterRight();
    EXPECT_EQ(robot.Text("player/cells"), "1");
    const std::string rival = robot.Text("rival/name");
    robot::WinLevel(robot);
    EXPECT_EQ(Result(), "You won | You filled the board first. | 1:0 1:0");
    EXPECT_EQ(robot.Text("duel/rival/name"), rival);
    // The win leaves the chance at 60, and the loss further down raises it to 75.
    EXPECT_EQ(robot.Ask(PointsAndChance), "true 60");

    robot.Do("tap final_screen/on; until battle_screen; gone final_screen; wait 1");
    EXPECT_EQ(robot.Text("won/number") + " " + robot.Text("steps"), "1 1/5");
    // The fate has to be changed before the second battle starts, as the rival takes it along from
    // there.
    robot.Ask(ForceFate<BotCheatResult::AlwaysWin>);
    StartBattle(robot);
    // One cell stays open, so the player cannot finish first. The rival then gets 60 steps of 15
    // s, which is 900 s.
    player.SolveAllButOne();
    robot.Do("step 60 15");
    EXPECT_EQ(Result(), "Your rival won | Your rival filled the board first. | 1:1 1:1");
    EXPECT_EQ(robot.Ask(PointsAndChance), "true 75");
}

TEST_F(InBattle, TheTenthWinMakesADuellist) {
    // Only the total is set to 9. The win makes it 10, while the week counts 1, hence "10:0 1:0".
    robot.Ask([](app::Game& game) { StorageOf(game).WonLevelsCount.SetValue(9); });
    robot::WinLevel(robot);
    robot.Do("until Duellist 30");
    EXPECT_TRUE(robot.Shows("achievement_toast"));
    EXPECT_EQ(robot.Ask(Counts), "10:0 1:0");
}

TEST_F(InBattle, TheRivalRunsOutOfLives) {
    // Changes the fate of the rival who is already playing. The hour in the background then gives
    // him the time to make his mistakes.
    robot.Ask([](app::Game&) { Rival().WinType = game::BattleWinType::Mistakes; });
    robot.Do("hide; wait 3600; show");
    EXPECT_EQ(Result(), "You won | Your rival ran out of lives. | 1:0 1:0");
    robot.Wait(0.5);
    // The hour in the background belongs to the duration of the battle.
    EXPECT_THAT(robot.Text("facts/time/value"), testing::StartsWith("01:00:0"));
}

TEST_F(InBattle, ThePlayerHasAnExtraLifeAndRunsOutOfAll) {
    // Three mistakes leave the battle open and the fourth ends it, so the player has four lives
    // here.
    for (int i = 0; i < 3; ++i) player.EnterWrong();
    EXPECT_EQ(robot.Ask(Counts), "0:0 0:0");
    player.EnterWrong();
    EXPECT_EQ(Result(), "Your rival won | You ran out of lives. | 0:1 0:1");
    EXPECT_THAT(analytics::LoggedReports(robot, "Name currency_outcome"), testing::IsEmpty())
        << "it was a gift";
    // A restart after the result must not count the same loss again.
    robot.Do("kill; until main_screen");
    EXPECT_EQ(robot.Ask(Counts), "0:1 0:1");
}

TEST_F(InBattle, ALostBonusLifeIsReportedAsSpent) {
    robot.Ask([](app::Game&) {
        model::LevelInfo& level =
            engine::World::Current().Find<game::GameScreenView>()->Context()->LevelInfo();
        // Turns the extra life from a gift into one that the player owned. Only then is its loss a
        // spending, and exactly one report is expected.
        model::SetBonusLives(level, 1);
        model::SetPerkLives(level, 0);
    });
    for (int i = 0; i < 4; ++i) player.EnterWrong();
    EXPECT_THAT(Result(), HasSubstr("You ran out of lives."));
    EXPECT_THAT(analytics::LoggedReports(robot, "Name currency_outcome"),
                testing::ElementsAre(HasSubstr("lives")));
}

TEST_F(InBattle, LeavingIsAskedAndCountsAsALoss) {
    // Staying closes the dialog and decides nothing. The way out is then taken by the other route,
    // the back button, which asks the same question.
    robot.Do("key escape; tap battle_exit_dialog/stay; gone battle_exit_dialog");
    EXPECT_EQ(robot.Ask(Counts), "0:0 0:0");
    robot.Do(
        "tap navigation/back; tap battle_exit_dialog/leave; until battle_screen; gone game_screen; wait 1");
    EXPECT_EQ(robot.Text("lost/number"), "1");
    EXPECT_THAT(analytics::LoggedReports(robot, "battle_quit"),
                testing::ElementsAre(R"({"battle_quit":"click_quit"})"));
    EXPECT_THAT(analytics::LoggedReports(robot, "surrender"), testing::Not(testing::IsEmpty()));
    // The classic level still has its settings button, which a battle hides, so this shows that
    // the player is back in a normal level.
    robot.Do("key escape; tap main_screen/continue; until game_header");
    EXPECT_TRUE(robot.Shows("navigation/settings"));
    robot.Do("kill; until main_screen");
    EXPECT_EQ(robot.Ask(Counts), "0:1 0:1");
}

TEST_F(InBattle, AKillLosesItOnceAndSparesTheClassicLevel) {
    const auto classic = [](app::Game& game) {
        return robot::Stored<data::GenericStorage>(game).LevelState.Value();
    };
    // The stored classic level is kept as text and compared at the end, since a battle must not
    // write over it.
    const std::string before = robot.Ask(classic);
    player.EnterRight();
    robot.Kill();
    // The result appears after the restart: a battle found open when the game starts is lost at
    // once.
    EXPECT_EQ(Result(), "Your rival won | The game was closed during the battle. | 0:1 0:1");
    // The second kill comes one frame later. The loss has to be stored by then, and not be counted
    // again.
    robot.Do("step 1; kill; until main_screen");
    EXPECT_EQ(robot.Ask(Counts), "0:1 0:1");
    EXPECT_EQ(robot.Ask(classic), before);
}

TEST_F(InBattle, HalfAMinuteOfflineIsTooLong) {
    // 80 steps of 0.25 s are 20 s offline, short of the half minute. The rival stands still
    // meanwhile and makes up for it once the connection is back.
    robot.Do("offline; until connection_lost_dialog; step 80 0.25");
    EXPECT_EQ(robot.Text("rival/cells"), "0");
    robot.Do("online; gone connection_lost_dialog");
    EXPECT_NE(robot.Text("rival/cells"), "0");
    // The clock of the player did run on while he was offline.
    EXPECT_GE(player.Time(), 20);
    EXPECT_THAT(analytics::LoggedReports(robot, "battle_no_internet"), Contains(HasSubstr("reconnect")));

    // 116 steps are 29 s. Nothing is decided yet although 20 s offline went before, so each loss
    // of connection is timed from its own start.
    robot.Do("offline; until connection_lost_dialog; step 116 0.25");
    EXPECT_EQ(robot.Ask(Counts), "0:0 0:0");
    EXPECT_EQ(Result(), "Your rival won | You were offline for too long. | 0:1 0:1");
    // The connection is still gone, so the search for the next rival must not open.
    robot.Do("tap final_screen/on; until battle_screen; tap find; wait 1");
    EXPECT_FALSE(robot.Shows("find_opponent_dialog"));
}

TEST_F(InBattle, OfflineTimeInTheBackgroundCountsAndGivingUpIsASurrender) {
    // The connection returns before the game does, yet the 40 s in the background are judged as
    // time offline.
    robot.Do("offline; until connection_lost_dialog; hide; wait 40; online; show");
    EXPECT_EQ(Result(), "Your rival won | You were offline for too long. | 0:1 0:1");
    robot.Wait(0.5);
    EXPECT_THAT(robot.Text("facts/time/value"), testing::StartsWith("00:4")) << "the time away counts";
    robot.Do("tap final_screen/on; until battle_screen");
    StartBattle(robot);
    // The exit dialog is already open when the connection goes. Giving up has to clear both
    // dialogs and count a single loss.
    robot.Do(
        "key escape; until battle_exit_dialog; offline; tap connection_lost_dialog/give_up; until "
        "battle_screen; wait 1");
    EXPECT_EQ(robot.Ask(robot::CurrentDialog), "");
    EXPECT_EQ(robot.Ask(Counts), "0:2 0:2");
}

TEST_F(InBattle, ABoardSolvedOfflineWinsOnceTheConnectionIsBack) {
    // The tap was meant for the board.
    robot.Do("offline; until connection_lost_dialog; wait 0.4; tap 320,750; wait 0.6; key escape");
    robot.Do("gone connection_lost_dialog");
    // The connection dialog is closed but the connection is not back, so the board can be solved
    // offline.
    robot::WinLevel(robot);
    robot.Ask(LetRivalFinish);
    // Both sides are finished, but the verdict waits for the connection. The player then wins
    // because he filled his board before the rival did.
    EXPECT_EQ(robot.Ask(Counts), "0:0 0:0");
    robot.Do("online");
    EXPECT_EQ(Result(), "You won | You filled the board first. | 1:0 1:0");
}

TEST(BattlesOffline, AGameThatNeedsTheInternetWaitsForItAndJudgesThen) {
    // The setting has to be there when the game starts, so this test makes its own robot instead
    // of using the fixture.
    Robot robot({.remote = R"({"require_internet_connection": true})"});
    BeginFirstWeek(robot);
    robot.Ask(ForceFate<BotCheatResult::AlwaysLose>);
    robot.Do(ToBattleScreen);
    StartBattle(robot);
    // 40 steps are 10 s, within the limit, and the battle goes on afterwards. The general dialog
    // of the game takes the place of the one for battles.
    robot.Do("offline; until no_network_dialog; step 40 0.25");
    EXPECT_FALSE(robot.Shows("connection_lost_dialog"));
    robot.Do("online; gone no_network_dialog");
    LevelPlayer(robot).EnterRight();
    EXPECT_EQ(robot.Text("player/cells"), "1");

    // 140 steps are 35 s, past the limit. The loss is still not counted until the connection is
    // back and the result can be shown.
    robot.Do("offline; until no_network_dialog; step 140 0.25");
    EXPECT_EQ(robot.Ask(Counts), "0:0 0:0");
    robot.Do("online; until final_screen/duel 20");
    EXPECT_EQ(robot.Text("reason") + " " + robot.Ask(Counts), "You were offline for too long. 0:1 0:1");
}

TEST_F(InBattle, TheOfflineDialogMayCloseWhileItTriesAgain) {
    // Leaves off 0.3 s after the tap, while the new attempt is still under way. The two endings
    // below close the dialog under it, and their waits of 2 s let the attempt finish without a
    // dialog.
    const std::string tryAgain =
        "offline; until connection_lost_dialog; wait 0.5; tap connection_lost_dialog/refresh; wait 0.3; ";
    robot.Do(tryAgain + "online; gone connection_lost_dialog; wait 2");
    EXPECT_EQ(robot.Ask(Counts), "0:0 0:0");
    robot.Do(tryAgain + "tap connection_lost_dialog/give_up; until battle_screen; wait 2; online; wait 1");
    EXPECT_EQ(robot.Ask(Counts), "0:1 0:1");
}

TEST_F(InBattle, TheClockJumpsThreeWeeks) {
    robot.Do("date 2025-04-02T09:00:00");
    // The week of this battle is over by now, so only the total is compared and the second pair is
    // left open.
    EXPECT_THAT(Result(), HasSubstr("Your rival filled the board first. | 0:1 "));
    robot.Do("tap final_screen/on; until battle_screen");
}

TEST_F(InBattle, WithoutAWeekTheWayOutLeadsHome) {
    // The week disappears in the middle of a battle. The battle screen has nothing to show then,
    // so leaving goes on to the main screen, and the loss still enters the total.
    robot.Ask([](app::Game& game) { WeekOf(game)->Cancel(); });
    robot.Do("key escape; tap battle_exit_dialog/leave; until main_screen");
    EXPECT_THAT(robot.Ask(Counts), testing::StartsWith("0:1 "));
}

// The player is on the main screen, and his first week has begun.
struct InBattleWeek : testing::Test {
    InBattleWeek() { BeginFirstWeek(robot); }

    Robot robot;
};

// The first week begins on 10 March 2025, so this is a day in the week after it.
constexpr const char* NextWeek = "date 2025-03-18T09:00:00";

// Lists hints, bonus lives, notes and gold trophies in this order. Starting from OwnNothing, one
// gold prize reads "3 2 1, gold 1", and a second payment would show in each number.
std::string Belongings(app::Game& game) {
    const auto& owned = robot::Stored<data::GenericStorage>(game);
    return fmt::format("{} {} {}, gold {}", owned.Hints.Value(), owned.BonusLives.Value(),
                       owned.AllNotesCount.Value(), StorageOf(game).GoldCount.Value());
}

void OwnNothing(app::Game& game) {
    auto& owned = robot::Stored<data::GenericStorage>(game);
    for (auto* currency : {&owned.Hints, &owned.BonusLives, &owned.AllNotesCount}) currency->SetValue(0);
}

TEST_F(InBattleWeek, TheFifthWinFliesTheBronzeTrophy) {
    robot.Ask(SetWeek<5, 2>);
    robot.Do(std::string(ToBattleScreen) + "; until upgrade_dialog");
    // While the dialog is open the old goal is still shown as full. Closing it starts the next
    // goal at 0/10.
    EXPECT_EQ(robot.Text("steps"), "5/5");
    robot.Do("key escape; gone upgrade_dialog");
    EXPECT_EQ(robot.Text("steps") + " " + robot.Text("lost/number"), "0/10 2");
    EXPECT_THAT(robot.Text("goal"), HasSubstr("Bronze is yours"));

    // The goals are 5, then 10 more, then 15 more wins. 15 wins therefore fill the second one and
    // show 0/15, and the 33 used further down go past all three.
    robot.Ask(SetWeek<15, 2>);
    // The screen is left and entered again so that it takes up the new counts. The kill comes
    // while the dialog is open, and the dialog must not return after the restart.
    robot.Do(fmt::format("{}; {}; until upgrade_dialog; wait 1; kill; {}; wait 2", ToHome, ToBattleScreen,
                         ToBattleScreen));
    EXPECT_FALSE(robot.Shows("upgrade_dialog"));
    EXPECT_EQ(robot.Text("won/number") + " " + robot.Text("steps"), "15 0/15");

    robot.Do("tap prizes; wait 0.5");
    robot.Ask(robot::ResizeWindow<450, 1130>);
    robot.Wait(0.1);
    // The popover was open during the resize. It has to stand exactly where one opened afresh in
    // the new window stands.
    const std::string followed = robot.Do("tree popover");
    robot.Do("tap 320,100; gone reward_info; tap prizes; wait 0.5");
    EXPECT_EQ(robot.Do("tree popover"), followed) << "it goes with its button when the window changes";
}

TEST_F(InBattleWeek, AWeekThatEndsWhileTheGameIsClosedPaysItsGoldAndTheNextBegins) {
    robot.Ask(SetWeek<33, 4>);
    robot.Ask(OwnNothing);
    analytics::LogReports(robot);
    // The date changes while the game is hidden and the kill follows, so the end of the week is
    // first noticed at the next start. Escape must not close the end dialog, whose texts are read
    // next.
    robot.Do(fmt::format(
        "step 1; hide; {}; kill; until battle_new; {}; until battle_end_dialog; wait 1; key escape", NextWeek,
        ToBattleScreen));
    EXPECT_EQ(robot.Text("battle_end_dialog/title") + " " + robot.Text("battle_end_dialog/count/label"),
              "Gold trophy 4");
    // The prize is already owned here, before "claim" is tapped further down; the tap only closes
    // the dialog.
    EXPECT_EQ(robot.Ask(Belongings), "3 2 1, gold 1");
    // The total of 37 battles is 33 wins and 4 losses.
    EXPECT_THAT(
        analytics::LoggedReports(robot, "finish"),
        Contains(HasSubstr(R"({"battle":{"finish":{"trophy":"gold","total_battles_finished":37}},)")));
    EXPECT_THAT(
        analytics::LoggedReports(robot, R"("name":"battle")"),
        testing::IsSupersetOf(
            {R"({"name":"battle","event_number":1,"goals_completed":33,"result":"place_1","stage_number":0})",
             R"({"name":"battle","event_number":1,"prize_number":1})"}));
    robot.Do("until achievement_toast; tap claim; gone battle_end_dialog");
    EXPECT_EQ(robot.Text("won/number") + " " + robot.Text("steps"), "0 0/5");

    // 34 wins beat the 33 of the week before, which is what brings up the record.
    robot.Ask(SetWeek<34, 0>);
    robot.Do(fmt::format("{}; {}; until upgrade_dialog; gone upgrade_dialog; {}; {}", ToHome, ToBattleScreen,
                         ToHome, ToBattleScreen));
    EXPECT_TRUE(robot.Shows("new_record"));
    robot.Do("tap battle_screen/trophies; until battle_trophy");
    EXPECT_EQ(robot.Text("battle_trophy/date") + " " + robot.Text("battle_trophy/count/label"), "10 March 4");
}

TEST_F(InBattleWeek, AKillAroundTheClaimPaysOnce) {
    robot.Ask(OwnNothing);
    robot.Ask([](app::Game& game) {
        StorageOf(game).PreviousWonLevelsCount.SetValue(33);
        // The history cannot be parsed, and the prize has to be paid all the same.
        StorageOf(game).History.SetValue("[no history");
        SetWeek<33, 0>(game);
    });
    robot.AllowComplaint("the history of battles is damaged");
    // The prize is claimed when the screen has slid in. The game is killed once before that frame, and once
    // right after it.
    robot.Do(fmt::format("{}; wait 1; tap bottom_panel/battle; step 5; kill; until main_screen", NextWeek));
    EXPECT_EQ(robot.Ask(Belongings), "0 0 0, gold 0");
    robot.Tap("bottom_panel/battle");
    // Goes frame by frame and stops in the first one in which the prize is owned, so the kill
    // below comes right after the payment. The bound of 100 ends the loop if it is never paid.
    for (int frame = 0; frame < 100 && robot.Ask(Belongings) == "0 0 0, gold 0"; ++frame) robot.Do("step 1");
    robot.Do(fmt::format("kill; {}; wait 1", ToBattleScreen));
    EXPECT_EQ(robot.Ask(Belongings), "3 2 1, gold 1");
    // SetWeek leaves the total alone, and the new week starts empty, so both pairs are zero.
    EXPECT_EQ(robot.Ask(Counts), "0:0 0:0");
}

TEST_F(InBattleWeek, AKillInAnyFrameOfTheClaimPaysOnce) {
    robot.Ask(OwnNothing);
    robot.Ask(SetWeek<33, 0>);
    robot.Do(fmt::format("{}; wait 1; tap bottom_panel/battle", NextWeek));
    std::set<std::string> atStart;
    // The function is run for a game that was killed and started again. It notes what was owned at
    // the start, then opens the battle screen and expects exactly one prize, whether it was paid
    // before or after the kill.
    robot::KilledInEachFrame frames(robot, [&](Robot& survivor) {
        survivor.Until("main_screen");
        atStart.insert(survivor.Ask(Belongings));
        survivor.Do(fmt::format("{}; step 50 0.1", ToBattleScreen));
        EXPECT_EQ(survivor.Ask(Belongings), "3 2 1, gold 1");
        EXPECT_EQ(survivor.Ask(Counts), "0:0 0:0");
    });
    // Covers the frames up to the dialog, then 90 with the dialog open and 60 after the tap on
    // "claim".
    for (int frame = 0; frame < 600 && !robot.Shows("battle_end_dialog"); ++frame) frames.Step();
    frames.Step(90);
    robot.Tap("claim");
    frames.Step(60);
    EXPECT_FALSE(robot.Shows("battle_end_dialog"));
    // The set holds just these two states: a restart finds either nothing or the whole prize,
    // never a part of it. Finding both shows that kills fell on either side of the payment.
    EXPECT_THAT(atStart, testing::ElementsAre("0 0 0, gold 0", "3 2 1, gold 1"));
}

TEST_F(InBattleWeek, AWeekWithoutABattleEndsUnseenAndTheNextIsAnnounced) {
    // The battle screen is visited but no battle is played, so no end dialog is due. The main
    // screen announces the new week directly.
    robot.Do(fmt::format("{}; {}; until battle_timer; {}; until 'A new battle week has begun.'",
                         ToBattleScreen, ToHome, NextWeek));
    EXPECT_TRUE(robot.Shows("battle_new"));
    EXPECT_EQ(robot.Ask([](app::Game& game) {
        const auto& battles = game.Services().Resolve<IBattleStatistics>();
        // Two weeks have started, and the empty one counts as a week without a trophy.
        return fmt::format("{} {}", battles.StartedEvents(), battles.TrophiesCount(BattleTrophyType::None));
    }),
              "2 1");
}

TEST_F(InBattleWeek, WithoutANextWeekTheLastDialogLeadsHome) {
    robot.Ask(SetWeek<2, 1>);
    // The new settings take effect at the restart. The week that is already running still gets its
    // end dialog, but no week follows, so closing it cannot lead back to the battle screen.
    robot.Options().remote = R"({"battle_settings": {"enabled": false}})";
    robot.Do(
        fmt::format("restart; until main_screen; {}; wait 1; {}; tap battle_lose_dialog/claim; until "
                    "main_screen; gone battle_screen",
                    NextWeek, ToBattleScreen));
    EXPECT_FALSE(robot.Shows("bottom_panel/battle"));
}

TEST_F(InBattleWeek, BadSettingsAndABadSaveDoNotSpoilTheNextBattle) {
    // A stored battle that cannot be read is dropped with a complaint. It does not count as a
    // loss, unlike a readable one found after a kill.
    robot.Ask([](app::Game& game) { StorageOf(game).ActiveLevel.SetValue("{"); });
    robot.Options().remote =
        R"({"battle_bot_settings": {"easy": {"win_type": {"bot_slow_prob": 90, "bot_max_mistakes_prob": 20}}}})";
    // The two shares add up to 90 + 20 = 110, which draws the complaint, and a rival must still be
    // found and play.
    robot.ExpectComplaint("Total win types probability isn't equal to 100");
    robot.ExpectComplaint("the stored battle cannot be read");
    robot.AllowComplaint("level");
    robot.Do(std::string("restart; ") + ToBattleScreen);
    StartBattle(robot);
    robot.Do("step 30 0.25");
    EXPECT_NE(robot.Text("rival/cells"), "0");
    EXPECT_EQ(robot.Ask(Counts), "0:0 0:0");
}

TEST_F(InBattleWeek, TestersSetItsCountsAndTheStatisticsHaveItsPage) {
    cheats::OpenDebugScreen(robot, "События");
    // Enter returns the value that stood in the field before, here the chance of 90.
    EXPECT_EQ(cheats::Enter(robot, "Вероятность победы", "99"), "90");
    cheats::Enter(robot, "Победы", "3");
    cheats::Enter(robot, "Поражения", "2");
    // The tester's fields change the week only, so the total stays at 0:0.
    EXPECT_EQ(robot.Ask(Counts), "0:0 3:2");
    robot.Ask([](app::Game& game) {
        // The page shows the total of losses. The 8 differs from the week's 2, so a mix-up of the
        // two would show.
        StorageOf(game).LostLevelsCount.SetValue(8);
        game.Services().Resolve<ui::IScreensManager>().Open(ui::ActivityType::Named("StatisticsScreenView"),
                                                            {}, {});
    });
    robot.Do("wait 1; tap medium_tab; wait 0.5; tap expert_tab; wait 0.5; tap battle_tab; wait 0.5");
    EXPECT_TRUE(robot.Shows("battles/defeats"));
    EXPECT_EQ(robot.Text("battles/defeats/value"), "8");
}

TEST(BattlesOpen, AtTheTwentiethWinWithABubbleAlsoOnASunday) {
    // Noon on Sunday, 16 March 2025, the last day of a week that began on Monday the 10th.
    Robot robot({.utcTicks = engine::DateTime(2025, 3, 16, 12).Ticks()});
    LevelPlayer(robot).BeginFirstLevel();
    // Stores 19 wins, so the level that is already open becomes the twentieth. Other events are
    // kept away, as their dialogs could cover the bubble, and the events are gathered again once
    // everything is set.
    robot.Ask([](app::Game& game) {
        daily::Unlock(game);
        robot::KeepEventsAway(game);
        game.Services()
            .Resolve<statistics::IStatisticsManager>()
            .Get<statistics::ICoreLevelStatistics>()
            ->SetStats(model::ComplexityType::Medium, 19);
        game.Services().Resolve<core::IEventMachineRunner>().AggregateEvents();
    });
    // With 19 wins there is no week yet, so the second pair is replaced by words.
    EXPECT_EQ(robot.Ask(Counts), "0:0 no week");
    robot::WinLevel(robot);
    robot.Do("until final_screen/on; wait 3");
    robot.Ask(robot::CloseDialogs);
    robot.Do("tap final_screen/on; until 'Battles are open. Race a rival on the same puzzle.' 30; wait 1");
    EXPECT_EQ(robot.Ask([](app::Game& game) { return engine::ToText(StorageOf(game).TutorialShown); }),
              "True");
}

}  // namespace
}  // namespace battle
