/*
 * Plays through the rank list with a robot that taps and scrolls in the running game. The points
 * are written straight into the stored statistics, then the list is opened from the main screen,
 * read around the player's rank, and read again near its end.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "app/Game.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/container/Container.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"

namespace ranks {
namespace {

using testing::HasSubstr;

void JustReachTheThirdRank(app::Game& game) {
    // 600 is the lowest total of the third rank, whose row reads "600 - 1 000".
    robot::Stored<statistics::StatisticsStorage>(game).Points.SetValue(600);
}

TEST(RankList, TellsWhatIsReachedAndWhatIsStillLocked) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot.Do("restart; until main_screen");
    robot.Ask(JustReachTheThirdRank);
    robot.Do("tap rank; wait 0.5");
    EXPECT_TRUE(robot.Shows("ranks_list/done#2"));
    EXPECT_FALSE(robot.Shows("ranks_list/done#3"));
    // Rows count from 0, so row 2 holds the rank numbered 3.
    EXPECT_EQ(robot.Text("ranks_list/2"), "3 Seedling III 600 - 1 000 You");
    EXPECT_THAT(robot.Do("tree ranks_list/3"), HasSubstr("locked"));

    robot.Do("scroll ranks_list -1000; wait 0.5");
    EXPECT_THAT(robot.Text("ranks_list"), HasSubstr(" - ∞")) << "the last rank has no end";
    EXPECT_FALSE(robot.Shows("ranks_list/own")) << "rows that are used again forget whom they showed";
    EXPECT_FALSE(robot.Shows("ranks_list/done"));
    robot.Do("tap rank_info_dialog/close; gone rank_info_dialog");
}

}  // namespace
}  // namespace ranks
