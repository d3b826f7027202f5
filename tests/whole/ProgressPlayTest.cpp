#include <gtest/gtest.h>

#include "robot/LevelPlayer.h"

namespace meta {
namespace {

// A player who has won the first level, an easy one, and is at home again.
struct ProgressPlay : testing::Test {
    ProgressPlay() {
        player.BeginFirstLevel();
        EXPECT_FALSE(robot.Shows("tools/all_notes")) << "the first level is plain";
        Win();
        GoHome();
    }

    void Choose(const std::string& difficulty) {
        robot.Do("until choice_complexity_dialog; wait 0.4");
        robot.Tap("difficulties/" + difficulty);
        robot.Do("gone choice_complexity_dialog; until board; wait 2");
    }
    void Win() {
        player.SolveAllButOne();
        player.EnterRight();
        robot.Until("final_screen");
    }
    void Lose() {
        while (!player.IsOver()) player.EnterWrong();
        robot.Until("defeat_dialog");
    }
    void GoHome() { robot.Do("tap final_screen/home; gone final_screen"); }

    robot::Robot robot;
    robot::LevelPlayer player{robot};
    const std::string hard = "difficulty#3";
};

TEST_F(ProgressPlay, WinsAndLossesShowInRankAndStatistics) {
    EXPECT_EQ(robot.Text("main_screen/rank_icon"), "1");
    robot.Tap("main_screen/new_game");
    Choose(hard);
    robot.Do("tap all_notes_tutorial/dim; gone all_notes_tutorial");
    EXPECT_EQ(robot.Text("game_screen/booster"), "×2");

    // A level that is restarted still counts as the same level.
    Lose();
    robot.Do("tap ways_out/right; gone defeat_dialog; wait 2");
    Win();
    GoHome();
    EXPECT_EQ(robot.Text("main_screen/rank_icon"), "2");
    EXPECT_EQ(robot.Text("main_screen/rank/points"), "100 / 300");

    // The next level is given up. The level that replaces it is still in progress and counts for nothing.
    robot.Tap("main_screen/new_game");
    Choose(hard);
    Lose();
    robot.Tap("ways_out/left");
    Choose(hard);
    robot.Kill();
    robot.Until("main_screen/continue");
    EXPECT_EQ(robot.Text("main_screen/rank/points"), "100 / 300");
    robot.Do("open StatisticsScreenView; until statistics_screen; wait 0.5");
    EXPECT_EQ(robot.Text("overall/counts"), "2 of 3 started");
    EXPECT_EQ(robot.Text("overall/points/value"), "400");
    robot.Do("tap hard_tab; wait 1");
    EXPECT_EQ(robot.Text("hard/percentage"), "50%");
    EXPECT_EQ(robot.Text("hard/wins_in_a_row/value"), "0");
    EXPECT_EQ(robot.Text("hard/longest_run/value"), "1");
}

TEST_F(ProgressPlay, WhoPlaysOneLevelADayGetsAllNotesInTheSecond) {
    robot.Restart();
    robot.Tap("main_screen/new_game");
    Choose(hard);
    ASSERT_TRUE(robot.Shows("all_notes_tutorial"));
    robot.Do("tap all_notes; wait 1");
    const std::string level = player.State();

    // What was paid for is kept, and it is explained only once.
    robot.Kill();
    robot.Do("tap main_screen/continue; until board; wait 2");
    EXPECT_EQ(player.State(), level);
    EXPECT_TRUE(robot.Shows("all_notes_mark"));
    EXPECT_FALSE(robot.Shows("all_notes_tutorial"));
}

}  // namespace
}  // namespace meta
