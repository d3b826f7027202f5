/*
 * Drives the running game through a robot that taps, drags and reads texts by element name, and
 * checks the statistics screen from the outside. One test wins a level, kills the game and reads
 * the numbers again; the other plants a prepared record and walks through tabs, pages and covering
 * screens. The steps build on one another: the waits let a movement end before a text or place is
 * read, and later blocks begin on the page where earlier ones stopped.
 */
#include <gtest/gtest.h>
#include <sstream>

#include "app/Game.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/container/Container.h"
#include "features/battle/BattleSteps.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"

namespace statistics {
namespace {

TEST(StatisticsScreen, AWonLevelIsThereForGood) {
    robot::Robot robot;
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    player.SolveAllButOne();
    player.EnterRight();
    robot.Tap("final_screen/home");
    robot.Kill();
    robot.Until("main_screen");

    robot.Do("open StatisticsScreenView");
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
}

void PlayForYears(app::Game& game) {
    auto& record = robot::Stored<StatisticsStorage>(game);
    record.Points.SetValue(38'240);
    record.BestLevelTime.Set(model::ComplexityType::Hard, 59);
    // 3725 seconds are 1 hour, 2 minutes and 5 seconds, so this time needs the form with hours,
    // 01:02:05, while the 59 above is shown as 00:59.
    record.AverageLevelTime.Set(model::ComplexityType::Hard, 3725);
}

// Returns the distance of the element's middle from the left edge of the screen.
int MiddleOf(robot::Robot& robot, const std::string& name) {
    int x = 0;
    int width = 0;
    // The answer begins with the name, which is cut off so that its characters are not read as a
    // number. Ignoring up to the next space then skips what is attached to x, and the following
    // number is the width. An x of 40 and a width of 104 give 92.
    std::istringstream place(robot.Do("tree " + name).substr(name.size()));
    place >> x;
    place.ignore(10, ' ') >> width;
    return x + width / 2;
}

TEST(StatisticsScreen, TabsAndPagesGoTogether) {
    robot::Robot robot({.height = 1387, .hasNotch = true});
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot.Do("restart; until main_screen");
    robot.Ask(PlayForYears);
    robot.Do("open StatisticsScreenView; gone main_screen");
    EXPECT_EQ(robot.Text("overall/points/value"), "38 240");
    EXPECT_NEAR(MiddleOf(robot, "overall_tab"), 92, 4) << "the strip begins at its start";

    // The press on easy_tab comes with no wait after the tap, so it meets a strip that is still
    // moving and must not change the page.
    robot.Do("tap medium_tab; press easy_tab; release; wait 0.5");
    EXPECT_TRUE(robot.Shows("medium")) << "a tab takes no tap while the strip moves";
    EXPECT_NEAR(MiddleOf(robot, "medium_tab"), 320, 1);
    robot.Do("drag 500,700 200,700 0.2; wait 0.5");
    EXPECT_EQ(robot.Text("hard/best_time/value"), "00:59");
    EXPECT_EQ(robot.Text("hard/average_time/value"), "01:02:05");
    EXPECT_LT(MiddleOf(robot, "medium_tab"), 250) << "the tabs follow the finger";

    robot.Do("tap master_tab; wait 0.5; drag 500,700 200,700 0.2; wait 0.5");
    EXPECT_TRUE(robot.Shows("master")) << "it is the last page";
    EXPECT_GT(MiddleOf(robot, "master_tab"), 500) << "the strip stops at its end";
    EXPECT_FALSE(robot.Shows("daily_tab"));

    // Opening the screen while it is already open keeps the page; leaving it and coming back
    // starts at the first page.
    robot.Do("open StatisticsScreenView; wait 0.5");
    EXPECT_TRUE(robot.Shows("master")) << "the player is there already";
    robot.Do("tap bottom_panel/home; gone statistics_screen; open StatisticsScreenView; gone main_screen");
    EXPECT_TRUE(robot.Shows("overall")) << "each visit begins at the first page";
    robot.Do("wait 0.2; key escape; gone statistics_screen; until main_screen");

    // The battles open while the screen lies under another one.
    robot.Do("open StatisticsScreenView; gone main_screen; open SettingsScreenView; gone statistics_screen");
    robot.Ask(battle::Unlock);
    // The same drag on the master page led nowhere before the unlocking. Now a further page has to
    // be there, although the screen was covered when it was added.
    robot.Do("key escape; gone settings_screen; tap hard_tab; wait 0.5; tap master_tab; wait 0.5");
    robot.Do("drag 500,700 200,700 0.2; wait 0.5");
    EXPECT_TRUE(robot.Shows("battles")) << "the page before it is not open yet";
    EXPECT_NEAR(MiddleOf(robot, "battles"), 320, 1);
}

}  // namespace
}  // namespace statistics
