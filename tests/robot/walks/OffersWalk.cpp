/*
 * Wins the first level with offers always active, and follows the offer from its plate on the
 * final screen to the gift.
 */
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void WalkOffers(Tour& tour) {
    Robot& robot = tour.Start(
        R"({"offers_settings": {"enabled": true, "always_active": true, "hints": {"enabled": true}}})");
    LevelPlayer(robot).BeginFirstLevel();
    WinLevel(robot);
    tour.Look("offer-plate", "until final_screen; until offer_plate");
    // Dialogs over the final screen would be in the way of the tap on the plate.
    robot.Ask(CloseDialogs);
    tour.Look("offer", "tap offer_plate; until offer_dialog");
    tour.Look("gift", "tap take; until receive_dialog");
}

const TourWalk OffersWalk("offers", WalkOffers, {"OfferDialog", "ReceiveResourceDialog"});

}  // namespace
}  // namespace robot
