/*
 * Looks at the profile with its achievements tutorial, then without it, and at last signed in. The
 * toasts that the stored points bring are dropped before the first look.
 */
#include "robot/walks/Steps.h"
#include "social/friends/FriendsSteps.h"

namespace robot {
namespace {

void WalkProfile(Tour& tour) {
    Robot& robot = tour.Start();
    social::ReachHub(robot);
    robot.Ask(SetPoints<2480>);
    LookWithoutToasts(tour, robot, "showcase-tutorial",
                      "tap bottom_panel/profile; until achievements_tutorial");
    tour.Look("profile", "tap 320,400; gone achievements_tutorial; scroll profile_screen 20");
    tour.Vary("favorite/value", "difficulty.");
    // The answer has to be ready before the google button asks for it.
    tour.Look("profile-signed-in", R"(answer google.signIn '{"account": 2}'; tap profile_screen/save;
                                      tap sign_in_dialog/google; gone sign_in_dialog)");
}

const TourWalk ProfileWalk("profile", WalkProfile, {"ProfileScreenView", "AchievementsTutorialDialog"});

}  // namespace
}  // namespace robot
