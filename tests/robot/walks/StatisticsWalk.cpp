/*
 * Looks at the statistics for the easy and master levels. The tabs between them are tapped in turn
 * on the way to the last one.
 */
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void WalkStatistics(Tour& tour) {
    Robot& robot = tour.Start();
    robot.Ask(SetPoints<123'456>);
    ReachMainScreen(robot);
    tour.Look("statistics", "open StatisticsScreenView; gone main_screen");
    tour.Look("statistics-easy", "tap easy_tab");
    tour.Look("statistics-master",
              "tap medium_tab; wait 0.5; tap hard_tab; wait 0.5; tap expert_tab; wait 0.5; tap master_tab");
}

const TourWalk StatisticsWalk("statistics", WalkStatistics, {"StatisticsScreenView"});

}  // namespace
}  // namespace robot
