#include <gtest/gtest.h>

#include "core/Game.h"
#include "engine/container/Container.h"
#include "robot/LevelPlayer.h"
#include "ui/activities/IScreensManager.h"

namespace statistics {

class StatisticsScreenView;

namespace {

std::string OpenStatistics(core::Game& game) {
    game.Services().Resolve<ui::IScreensManager>().Open<StatisticsScreenView>();
    return {};
}

TEST(StatisticsScreen, AWonLevelIsThereForGood) {
    robot::Robot robot;
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    player.SolveAllButOne();
    player.EnterRight();
    robot.Tap("final_screen/home");
    robot.Kill();
    robot.Until("main_screen");

    robot.Ask(&OpenStatistics);
    robot.Until("overall");
    EXPECT_EQ(robot.Text("overall/finished"), "1");
    EXPECT_EQ(robot.Text("overall/started"), "of 1 started");
    EXPECT_EQ(robot.Text("overall/percentage"), "100%");
    EXPECT_EQ(robot.Text("overall/points/value"), "100");
    EXPECT_EQ(robot.Text("overall/days/value"), "1");
    EXPECT_EQ(robot.Text("overall/favorite/value"), "Easy");
    EXPECT_FALSE(robot.Shows("daily_tab"));

    robot.Tap("easy_tab");
    robot.Wait(0.5);
    EXPECT_EQ(robot.Text("easy/wins_in_a_row/value"), "1");
    EXPECT_EQ(robot.Text("easy/no_mistakes/value"), "1");
    EXPECT_FALSE(robot.Shows("overall"));
    // A drag to the next page takes the tabs along.
    robot.Do("drag 500,700 200,700 0.2; wait 0.5");
    EXPECT_EQ(robot.Text("medium/finished"), "0");
    robot.Tap("header/back");
    robot.Until("main_screen");
    EXPECT_EQ(robot.Complaints(), std::vector<std::string>());
}

}  // namespace
}  // namespace statistics
