/*
 * Opens the two dialogs about rating by name after the first level has begun, the second in place
 * of the first.
 */
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void WalkRateUs(Tour& tour) {
    Robot& robot = tour.Start();
    LevelPlayer(robot).BeginFirstLevel();
    LookAt(tour, robot, "rate-stars", OpenDialog<"RateUsDialog">);
    LookAt(tour, robot, "rate-question", OpenDialog<"RateUsRequestDialog">);
}

const TourWalk RateUsWalk("rate_us", WalkRateUs, {"RateUsDialog", "RateUsRequestDialog"});

}  // namespace
}  // namespace robot
