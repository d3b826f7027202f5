/*
 * Begins the first level and then opens the tracking dialog from code, for a single look.
 */
#include "robot/walks/Steps.h"

namespace robot {

namespace {

void WalkAllowTracking(Tour& tour) {
    Robot& robot = tour.Start();
    LevelPlayer(robot).BeginFirstLevel();
    LookAt(tour, robot, "allow-tracking", OpenDialog<"AllowTrackingDialog">);
}

const TourWalk AllowTrackingWalk("allow_tracking", WalkAllowTracking, {"AllowTrackingDialog"});

}  // namespace

}  // namespace robot
