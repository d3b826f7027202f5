#include <gtest/gtest.h>

#include "robot/LevelPlayer.h"

namespace ui {
namespace {

TEST(DoubleTap, OnOneMoreLifeEntersNoDigitBeneath) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    for (int i = 0; i < 4; ++i) robot.Do("wrong; wait 1");
    robot.Do("until defeat_dialog; wait 1");
    robot.Do("tap 320,945; wait 0.25; tap 320,945; wait 3");
    EXPECT_FALSE(robot.Shows("defeat_dialog"));
    robot.Do("tap 320,945; wait 3");
    EXPECT_TRUE(robot.Shows("defeat_dialog")) << "a later tap reaches the key";
}

}  // namespace
}  // namespace ui
