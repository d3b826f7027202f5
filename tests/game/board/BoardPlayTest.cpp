#include <gtest/gtest.h>

#include "robot/Robot.h"

namespace game {
namespace {

TEST(BoardPlay, ALevelOfFiveGridsIsPlayedGridByGrid) {
    robot::SessionOptions options;
    options.gameOptions = {"--gallery"};
    robot::Robot robot(options);
    robot.Do("tap Levels; tap 'Five grids'; until all_notes_tutorial; wait 2");
    EXPECT_FALSE(robot.Shows("select_grid_dialog"));  // one after the other
    robot.Do("tap 320,300; until select_grid_dialog; wait 0.5; key escape; wait 0.5");
    EXPECT_TRUE(robot.Shows("select_grid_dialog"));  // only a choice leads out
    robot.Do("tap 3; gone select_grid_dialog; wait 0.5; tap 320,480; tap number_key#4; wait 0.5");
    robot.Do("tap map_button; until select_grid_dialog; wait 0.5; tap 1; gone select_grid_dialog");
}

}  // namespace
}  // namespace game
