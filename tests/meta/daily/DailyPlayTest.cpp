/*
 * Plays the daily puzzle in the running game, from its unlocking to the medals. A robot follows
 * short scripts of taps, waits and clock changes, Text and Shows read the screen, and Ask runs a
 * function inside the game to prepare or read its storage. Many tests begin with ReachCalendar,
 * which stores a past of won days, restarts and opens the calendar. Kills, restarts and date
 * changes within a test keep the same player, so the order of the steps matters and the final
 * counts include the prepared days.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include "data/levels/ILevelInfosManager.h"
#include "features/collections/trophies/TrophiesScreenData.h"
#include "meta/daily/DailyInfo.h"
#include "meta/daily/DailySteps.h"
#include "meta/daily/rewards/DailyTrophiesProvider.h"
#include "model/saving/LevelSerializer.h"
#include "robot/Questions.h"
#include "sdk/simulation/Simulation.h"
#include "tools/debug/DebugSteps.h"
#include "ui/activities/IScreensManager.h"

namespace daily {
namespace {

using robot::LevelPlayer;
using robot::Robot;

robot::SessionOptions On(int year, int month, int day) {
    return {.utcTicks = engine::DateTime(year, month, day, 10).Ticks()};
}

// Months come from the statistics and medals from the trophies provider, so one line also shows
// whether the two agree.
std::string Record(app::Game& game) {
    const IDailyStatistics& record = RecordOf(game);
    return fmt::format("{} of {} won, {} months, {} medals", record.FinishedCount(), record.StartedCount({}),
                       record.GetCompletedMonths(),
                       game.Services().Resolve<DailyTrophiesProvider>().GetTrophiesCount());
}

// Returns all that AppMetrica was told in this run.
std::string Reported(app::Game& game) {
    std::string text;
    for (const char* call : {"appMetrica.reportEvent", "appMetrica.reportUserProfile"}) {
        for (const auto& report : game.Services().Resolve<sdk::Simulation>().CallsOf(call))
            text += report.ToText();
    }
    // Reports can hold JSON inside a quoted string, where the quotes are escaped. Without the
    // backslashes a test can search for plain text such as "get_trophy":"february_2025".
    std::erase(text, '\\');
    return text;
}

TEST(DailyPlay, TheThirdWinLeadsToTheFirstPuzzle) {
    Robot robot(On(2025, 3, 12));
    LevelPlayer(robot).BeginFirstLevel();
    // Two wins are put into the record, so the level won next is the third.
    robot.Ask([](app::Game& game) {
        auto& record = robot::Stored<statistics::StatisticsStorage>(game);
        record.LevelStartedCount.Set(model::ComplexityType::Easy, 3);
        record.LevelFinishedCount.Set(model::ComplexityType::Easy, 2);
    });
    robot::WinLevel(robot);
    robot.Do("offline; tap final_screen/on; until unlock_events; wait 1");
    EXPECT_EQ(robot.Text("day_caption"), "Wednesday, 12 March");
    robot.Do("tap 'Daily puzzle'; tap how_to_play_daily_dialog/ok; gone how_to_play_daily_dialog");
    EXPECT_EQ(robot.Text("month_name"), "March 2025");
    robot.Do("wait 0.5; tap day_13");
    EXPECT_EQ(robot.Text("play_day"), "Play 12 March") << "tomorrow cannot be chosen";
    EXPECT_FALSE(robot.Shows("earlier") || robot.Shows("later"));
    // The player began on the 12th, yet the days of that month before the start can be played too.
    robot.Do("tap day_1; tap play_day; gone daily_screen");
    EXPECT_EQ(robot.Text("level_name"), "1 March");
    const std::string level = LevelPlayer(robot).State();
    EXPECT_TRUE(level.contains("Asterisk") && level.contains("Medium")) << level;
    // An Asterisk has nine cells, so a ninth mark must show and a tenth must not.
    EXPECT_TRUE(robot.Shows("pattern_mark#9") && !robot.Shows("pattern_mark#10"));
    // The part [^}]* cannot cross a closing brace, which ties the level number to the daily_level
    // event itself.
    EXPECT_THAT(robot.Ask(Reported), testing::ContainsRegex(R"(daily_level[^}]*"level_number":0)"));
}

TEST(DailyPlay, APuzzleSurvivesKillsAndItsWinCountsOnce) {
    Robot robot(On(2025, 3, 12));
    LevelPlayer player(robot);
    ReachCalendar(robot);
    const std::string classic = robot.Ask(robot::ClassicLevelText);
    robot.Do("tap play_day; gone daily_screen");
    for (int i = 0; i < 10; ++i) player.EnterRight();
    // Eleven seconds bring the clock past 00:10, and the caption is later searched for "00:1",
    // which fits any time from 10 to 19 seconds. A slower run by a few seconds does no harm.
    robot.Wait(11);
    const std::string begun = player.State();
    robot.Kill();
    robot.Do(ToCalendar);
    EXPECT_TRUE(robot.Text("continue_day/caption").contains("00:1")) << robot.Text("continue_day/caption");
    robot.Do("tap continue_day; gone daily_screen");
    EXPECT_EQ(player.State(), begun);

    robot::WinLevel(robot);
    // The kill comes right after the win, so the script finds the result screen again only if the
    // win was already saved.
    robot.Do("wait 0.2; kill; tap final_screen/on; until complete_day_dialog; wait 0.4; key escape");
    EXPECT_EQ(robot.Text("month_card/count"), "0/31") << "the day has not landed yet";
    EXPECT_FALSE(robot.Shows("play_day"));
    robot.Do("gone complete_day_dialog");
    EXPECT_EQ(robot.Text("month_card/count"), "1/31");
    EXPECT_TRUE(robot.Shows("day_12/won"));
    EXPECT_EQ(robot.Text("play_day"), "Play 11 March");
    // The puzzle was opened again after a kill, but it still counts as started once.
    EXPECT_EQ(robot.Ask(Record), "1 of 1 won, 0 months, 0 medals");
    EXPECT_EQ(robot.Ask(robot::ClassicLevelText), classic);

    robot.Do("tap daily_screen/back; gone daily_screen");
    EXPECT_EQ(robot.Text("day_caption"), "Solved");
}

TEST(DailyPlay, ALostDayGetsANewPuzzleAndLeavingKeepsOne) {
    Robot robot(On(2025, 3, 12));
    LevelPlayer player(robot);
    // Counted back from 12 March, the open days are 12 March (0), 7 March (5), 5 March (7) and 25
    // February (15). The calendar begins 28 days back, on 12 February.
    ReachCalendar(robot, WinPastDays<28, 0, 5, 7, 15>);  // enough wins to open the history
    robot.Do("tap month_2025_3/day_5; tap play_day; gone daily_screen");
    const std::string lost = player.State();
    player.Lose();
    robot.Do("tap 'Give up'; until defeat_warning; gone defeat_dialog");  // a perfect record is at stake
    robot.Do("tap ways_out/left; until daily_screen; gone game_screen; wait 0.5");
    robot.Do("tap month_2025_3/day_7; tap play_day; gone daily_screen");
    EXPECT_EQ(robot.Text("level_name"), "7 March");

    robot.Do("tap navigation/back; tap leave_dialog/leave; gone game_screen; tap month_2025_3/day_5");
    robot.Do("tap play_day; gone daily_screen");
    // Only the first 150 characters are compared, so a difference further on in the text does not
    // pass for a new puzzle.
    EXPECT_NE(player.State().substr(0, 150), lost.substr(0, 150));

    // The drag to the right turns the calendar back to February, where the 25th is the day left
    // open.
    robot.Do(
        "tap navigation/back; tap leave_dialog/leave; gone game_screen; wait 0.5; drag 150,600 400,600 0.2; "
        "wait 0.5");
    robot.Do(
        "tap 'Play 25 February'; gone daily_screen; tap navigation/back; tap leave_dialog/leave; gone "
        "game_screen");
    EXPECT_EQ(robot.Text("month_name"), "February 2025");
    // Leaving, unlike giving up, keeps the puzzle, so the day offers to continue.
    EXPECT_TRUE(robot.Shows("continue_day"));
    robot.Do("wait 0.5; key escape; until main_screen");
}

TEST(DailyPlay, FebruarysLastOpenDayWonInMarchBringsItsMedal) {
    Robot robot(On(2025, 3, 12));
    // 39 days back from 12 March is 1 February and 20 days back is 20 February. That makes 40 days
    // with two open, so the win below is the 39th and completes February.
    ReachCalendar(robot, WinPastDays<39, 0, 20>);
    robot.Do("tap earlier; wait 0.5");
    WinChosenDay(robot);
    // Escape is pressed on purpose: the title read next shows that the dialog stays until the
    // medal is taken.
    robot.Do("tap final_screen/on; until complete_month_dialog; wait 0.5; key escape; wait 1");
    EXPECT_EQ(robot.Text("complete_month_dialog/title"), "February is yours");
    EXPECT_FALSE(robot.Shows("month_card/glow")) << "the medal is still in the dialog";
    // Listening has to start before the tap, or the sound of the medal would be missed.
    const std::string heard = robot.Do("listen; tap take_medal; gone complete_month_dialog; heard");
    EXPECT_TRUE(heard.contains("SfxDailySudokuGet")) << heard;
    EXPECT_TRUE(robot.Shows("month_card/glow") && robot.Shows("month_complete"));
    EXPECT_THAT(robot.Ask(Reported), testing::AllOf(testing::HasSubstr(R"("get_trophy":"february_2025")"),
                                                    testing::HasSubstr("avg_time_daily")));

    robot.Do("tap daily_screen/action; gone daily_screen");
    EXPECT_EQ(robot.Text("medal_2025_2"), "February 28 / 28");
    robot.Do("tap medal_2025_3; gone trophies_screen; wait 0.3");
    EXPECT_EQ(robot.Text("play_day"), "Play 12 March");
    robot.Do("key escape; until trophies_screen; kill; until main_screen");
    EXPECT_EQ(robot.Ask(Record), "39 of 39 won, 1 months, 1 medals");
}

TEST(DailyPlay, TheCelebrationEndsWithItsScreen) {
    Robot robot(On(2025, 3, 31));
    // The days from 1 to 30 March are won, so winning the 31st completes both the day and the
    // month, and two celebrations are due.
    ReachCalendar(robot, WinPastDays<30, 0>);
    WinChosenDay(robot);
    robot.Do("tap final_screen/on; until complete_day_dialog; wait 0.4");
    // Another screen is opened while the first dialog is still up. The wait that follows gives the
    // month's dialog time to appear if it were still to come.
    robot.Ask([](app::Game& game) {
        auto& screens = game.Services().Resolve<ui::IScreensManager>();
        screens.Open(screens.DefaultScreenType(), {}, {});
    });
    robot.Wait(2);
    EXPECT_FALSE(robot.Shows("complete_day_dialog") || robot.Shows("complete_month_dialog"));
    robot.Ask(robot::CloseDialogs);
    robot.Do(ToCalendar);
    EXPECT_TRUE(robot.Shows("month_complete"));
}

TEST(DailyPlay, TheCountdownEndsInANewYearButHidesNoOpenDay) {
    Robot robot(On(2025, 12, 30));
    ReachCalendar(robot, WinPastDays<29>);
    // From 21:29:30 it is 2 h 30 min 30 s to midnight. After the wait of one second the text still
    // reads 30 min, as seconds are cut off.
    robot.Do("date 2025-12-30T21:29:30; wait 1");
    EXPECT_EQ(robot.Text("countdown"), "Next puzzle in 2 h 30 min");
    robot.Do("date 2025-12-30T23:59:58; until 'Play 31 December'");
    // Today is now the 31st, so 30 days back is again 1 December and the whole month is won.
    robot.Ask(WinPastDays<30>);
    robot.Do("until month_complete; date 2025-12-31T23:59:58; until 'Play 1 January'");
    EXPECT_EQ(robot.Text("month_name"), "January 2026");

    // The 2nd is won, and then the player flies west into the 1st.
    robot.Do("date 2026-01-02T01:00:00; until 'Play 2 January'");
    // Counted from 2 January, 32 days back is 1 December and 1 day back is 1 January, the only day
    // left open. With the clock back on the 1st, the later win must not bring up the countdown.
    robot.Ask(WinPastDays<32, 1>);
    robot.Do("wait 0.1; date 2026-01-01T22:00:00; wait 1");
    EXPECT_EQ(robot.Text("play_day"), "Play 1 January");
}

TEST(DailyPlay, AClockSetBackTakesNothingAway) {
    Robot robot(On(2025, 3, 12));
    // 70 days back from 12 March is 1 January, which gives 71 won days and two full months,
    // January and February.
    ReachCalendar(robot, WinPastDays<70>);
    // A best time of 1 cannot be beaten by the win below, which takes at least five seconds, so it
    // must come out unchanged.
    robot.Ask([](app::Game& game) { robot::Stored<DailyStorage>(game).BestLevelTime.SetValue(1); });
    // This date lies before the calendar's first day. The day can still be played, and its win
    // becomes the 72nd.
    robot.Do("date 2024-03-12T10:00:00; restart");
    robot.Do(ToCalendar);
    EXPECT_EQ(robot.Ask(Record), "71 of 71 won, 2 months, 2 medals");
    robot.Do("tap play_day; gone daily_screen; wait 5");
    robot::WinLevel(robot);
    robot.Do("until final_screen; wait 1; date 2025-03-12T11:00:00; restart; until main_screen");
    EXPECT_EQ(robot.Ask(Record), "72 of 72 won, 2 months, 2 medals");
    EXPECT_EQ(robot.Ask([](app::Game& game) { return std::to_string(RecordOf(game).BestTime()); }), "1");
}

TEST(DailyPlay, TheMedalsOfManyYearsScrollBy) {
    Robot robot(On(2025, 3, 12));
    // 2200 days back from 12 March 2025 is 4 March 2019, which leaves that month at 30 of 31. 2300
    // days back is 24 November 2018, the month of the oldest medal.
    ReachCalendar(robot, WinPastDays<2300, 2200>);
    robot.Do("tap daily_screen/action; gone daily_screen");
    EXPECT_TRUE(robot.Shows("medal_2025_3") && robot.Shows("medal_2024_12"));
    robot.Do("scroll daily_medals/scroll -200; wait 1");
    EXPECT_EQ(robot.Text("medal_2019_3"), "March 30 / 31");
    EXPECT_TRUE(robot.Shows("medal_2018_11"));
}

TEST(DailyPlay, TheMedalsStayAwayUntilTheFeatureIsOpen) {
    Robot robot(On(2025, 3, 12));
    // ReachCalendar is not used here because it would unlock the feature.
    robot.Do("until game_screen; restart; until main_screen");
    robot.Ask([](app::Game& game) {
        game.Services().Resolve<ui::IScreensManager>().Open<trophies::TrophiesScreenView>();
    });
    robot.Do("gone main_screen");
    EXPECT_TRUE(robot.Shows("daily_medals/empty"));
    EXPECT_FALSE(robot.Shows("medal_2025_3"));
}

TEST(DailyPlay, TestersSetWonDaysAndMonths) {
    Robot robot(On(2025, 3, 10));
    ReachCalendar(robot, WinPastDays<9>);
    cheats::OpenDebugScreen(robot);
    cheats::Enter(robot, "Daily", "3");
    // This presses the sixth plus button on the page, so a new one placed before it would shift
    // the number.
    cheats::Press(robot, "+#6");
    EXPECT_EQ(robot.Ask(Record), "3 of 3 won, 0 months, 0 medals");

    robot.Do("key escape; gone debug_screen");
    // The three won days are the latest ones, 8 to 10 March, which makes the 7th the next open
    // day.
    EXPECT_EQ(robot.Text("play_day"), "Play 7 March");
    cheats::OpenDebugScreen(robot, "События");
    cheats::Enter(robot, "Месяц", "2");
    cheats::Press(robot, "Завершить месяц/button");
    robot.Do("key escape; gone debug_screen; tap earlier; wait 0.5");
    // The tool leaves the month's last day open, so one real win is enough to complete February.
    EXPECT_EQ(robot.Text("month_card/count") + ", " + robot.Text("play_day"), "27/28, Play 28 February");
}

}  // namespace
}  // namespace daily
