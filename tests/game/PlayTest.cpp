#include <gtest/gtest.h>

#include "robot/LevelPlayer.h"
#include "robot/RandomPlayer.h"

namespace game {
namespace {

using robot::LevelPlayer;
using robot::Robot;
const std::vector<std::string> None;

TEST(Play, AClassicLevelIsPlayedToItsWin) {
    Robot robot;
    LevelPlayer player(robot);
    player.BeginFirstLevel();
    player.EnterRight();
    player.EnterNote();
    player.Solve();
    robot.Until("final_screen");
    robot.Tap("Home");
    robot.Do("gone final_screen");
    EXPECT_FALSE(robot.Shows("main_screen/continue"));
    EXPECT_EQ(robot.Complaints(), None);
}

TEST(Play, ALostLevelGoesOnBeginsAgainOrGivesWay) {
    Robot robot;
    LevelPlayer player(robot);
    player.BeginFirstLevel();
    player.EnterRight();
    const auto lose = [&] {
        while (!player.IsOver()) player.EnterWrong();
        robot.Until("defeat_dialog");
    };
    lose();
    robot.Tap("Get one more life");
    robot.Do("gone defeat_dialog");
    player.EnterRight();
    lose();
    robot.Tap("Restart");
    robot.Do("gone defeat_dialog");
    lose();
    robot.Tap("New game");
    robot.Do("gone defeat_dialog");
    player.EnterRight();
    EXPECT_EQ(robot.Complaints(), None);
}

TEST(Play, NothingIsLostWhenTheGameDies) {
    Robot robot;
    LevelPlayer player(robot);
    player.BeginFirstLevel();
    const auto dieAndReturn = [&] {
        const std::string before = player.State();
        const int time = player.Time();
        robot.Kill();
        robot.Tap("Continue");
        robot.Until("board");
        EXPECT_EQ(player.State(), before);
        EXPECT_GE(player.Time(), time - 10);
        robot.Wait(2);
    };
    player.EnterRight();
    player.EnterWrong();
    player.EnterNote();
    robot.Wait(1);
    dieAndReturn();
    // A single entry is stored with its frame.
    player.EnterWrong();
    dieAndReturn();
    robot.Wait(25);
    dieAndReturn();
    EXPECT_GE(player.Time(), 15);

    // The win, too, and its result is shown once.
    player.SolveAllButOne();
    player.EnterRight();
    robot.Wait(0.1);
    robot.Kill();
    robot.Until("final_screen");
    robot.Kill();
    robot.Until("main_screen");
    EXPECT_FALSE(robot.Shows("final_screen"));
    EXPECT_FALSE(robot.Shows("main_screen/continue"));
    EXPECT_EQ(robot.Complaints(), None);
}

TEST(Play, NothingGoesWrongInTwentyRandomGames) {
    Robot robot;
    robot::RandomPlayer(robot, 1).Play(20);
}

}  // namespace
}  // namespace game
