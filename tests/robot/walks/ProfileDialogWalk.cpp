/*
 * Opens ProfileDialog by its name after the first level has begun, since LookAt needs no button
 * for it.
 */
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void WalkProfileDialog(Tour& tour) {
    Robot& robot = tour.Start();
    LevelPlayer(robot).BeginFirstLevel();
    LookAt(tour, robot, "profile-dialog", OpenDialog<"ProfileDialog">);
}

const TourWalk ProfileDialogWalk("profile_dialog", WalkProfileDialog, {"ProfileDialog"});

}  // namespace
}  // namespace robot
