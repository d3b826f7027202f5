/*
 * Plays a new player's first start up to the level, kills the game and checks that the next start
 * offers to continue.
 */
#include <gtest/gtest.h>

#include "robot/Robot.h"

namespace core {
namespace {

using robot::Robot;

TEST(Start, ANewPlayerBeginsWithALevelAndFindsItAgain) {
    Robot robot;
    robot.Do("until game_screen 3.2");  // nobody likes to wait longer
    EXPECT_FALSE(robot.Shows("main_screen"));
    robot.Kill();
    robot.Until("main_screen");
    EXPECT_TRUE(robot.Shows("Continue"));
    robot.Tap("continue");
    robot.Until("game_screen");
    robot.Key("escape");
    robot.Until("main_screen");
}

}  // namespace
}  // namespace core
