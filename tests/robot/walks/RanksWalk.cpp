/*
 * Stores 123456 points before the main screen is reached, opens the ranks from it and varies a
 * name in the dialog.
 */
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void WalkRanks(Tour& tour) {
    Robot& robot = tour.Start();
    robot.Ask(SetPoints<123'456>);
    ReachMainScreen(robot);
    tour.Look("ranks", "tap main_screen/rank");
    tour.Vary("rank_info_dialog/name#3", "ranks.");
}

const TourWalk RanksWalk("ranks", WalkRanks, {"RankInfoDialog"});

}  // namespace
}  // namespace robot
