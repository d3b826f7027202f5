/*
 * Looks at the social screen signed out, without friends, with friends and offline, and at the
 * profiles that invitation links lead to. The player's points are changed on the way to put him
 * above or below Mira.
 */
#include "robot/walks/Steps.h"
#include "social/friends/FriendsSteps.h"

namespace robot {
namespace {

void WalkFriends(Tour& tour) {
    Robot& robot = tour.Start();
    social::ReachHub(robot);
    robot.Ask(SetPoints<2480>);
    tour.Look("friends-signed-out", "tap bottom_panel/friends; gone main_screen");
    // The answer of the sign-in is prepared before the tap that asks for it.
    tour.Look("no-friends",
              R"(answer google.signIn '{"account": 2}'; tap social_screen/google; until no_friends;
                               until text_toast; gone text_toast)");
    tour.Look("invited", "link " + social::InvitationOf(social::MiraCode) +
                             "; until profile_screen; until achievement_toast; gone achievement_toast");
    tour.Look("visited", "link " + social::InvitationOf(social::KofiCode) + "; until Kofi");
    tour.Look("visited-end", "scroll profile_screen -20");
    tour.Look("remove-friend", "tap remove_friend; until delete_friend_dialog");
    robot.Ask(SetPoints<12800>);  // a little more than Mira
    LookWithoutToasts(tour, robot, "friends",
                      "tap delete_friend_dialog/cancel; tap profile_screen/back; until social_screen/friend");
    // With 2480 points the player falls behind Mira again, which the bubble on the main screen
    // tells him.
    robot.Ask(SetPoints<2480>);
    tour.Look("overtaken", "tap bottom_panel/home; until bubble");
    tour.Look("friends-offline", "tap bottom_panel/friends; offline; until social_screen/no_network");
}

const TourWalk FriendsWalk("friends", WalkFriends, {"SocialScreen", "DeleteFriendDialog"});

}  // namespace
}  // namespace robot
