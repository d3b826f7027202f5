#include <gtest/gtest.h>

#include "robot/Robot.h"

namespace core {
namespace {

using robot::Robot;

TEST(Start, ANewPlayerBeginsWithALevelAndFindsItAgain) {
    Robot robot;
    robot.Until("game_screen");
    EXPECT_FALSE(robot.Shows("main_screen"));
    robot.Kill();
    robot.Until("main_screen");
    EXPECT_TRUE(robot.Shows("Continue"));
    robot.Tap("continue");
    robot.Until("game_screen");
    EXPECT_EQ(robot.Complaints(), std::vector<std::string>());
}

}  // namespace
}  // namespace core
