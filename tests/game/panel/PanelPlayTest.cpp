#include <gtest/gtest.h>

#include "robot/LevelPlayer.h"
#include "robot/Questions.h"

namespace game {
namespace {

TEST(PanelPlay, TheFirstLargeLevelShowsHowToTurnThePages) {
    // The swipe that the tutorial shows must also work in a wide window.
    robot::Robot robot({.width = 1280, .height = 800});
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    robot.Ask(robot::OpenLevel<robot::Sixteen>);
    robot.Until("pages_tutorial/finger");
    robot.Do("tap 320,400; wait 0.3");
    EXPECT_TRUE(robot.Shows("pages_tutorial"));  // the first swipe is still to be seen
    // The player copies the swipe, which ends the lesson and turns the page.
    robot.Do("wait 1.5; drag number_key#7 number_key#4; gone pages_tutorial; wait 0.5");
    EXPECT_EQ(robot.Text("page"), "A 10 B 9 C 11 D 10 E 7 F 11 G 4");
    robot.Ask(robot::OpenLevel<robot::Sixteen>);
    robot.Wait(4);
    EXPECT_FALSE(robot.Shows("pages_tutorial"));
}

TEST(PanelPlay, FastInputForgivesOnceAndSurvivesTheEndOfTheGame) {
    robot::Robot robot;
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    robot.Do("hold number_key#6 1.2; wait 0.3");
    const auto enterWrong = [&] { robot.Do("tap 120,220; wait 0.5; tap erase"); };
    enterWrong();
    EXPECT_TRUE(robot.Shows("fast_input_error"));
    robot.Do("wait 3");
    EXPECT_FALSE(robot.Shows("fast_input_error"));
    robot.Kill();
    robot.Tap("Continue");
    robot.Until("number_panel");
    robot.Do("wait 3; tap number_key#6; tap 120,220; wait 0.5");
    EXPECT_EQ(robot.Text("board").substr(0, 3), "1 6");
}

}  // namespace
}  // namespace game
