#include <gtest/gtest.h>

#include "robot/Robot.h"

namespace game {
namespace {

using robot::Robot;

TEST(Play, ALevelCanBePlayed) {
    Robot robot;
    robot.Until("how_to_play_dialog");
    robot.Tap("Got it");
    robot.Tap("game_screen/back");
    robot.Tap("Keep playing");
    robot.Tap("game_screen/back");
    robot.Tap("Leave");
    robot.Tap("Continue");
    robot.Until("board");
    EXPECT_EQ(robot.Complaints(), std::vector<std::string>());
}

}  // namespace
}  // namespace game
