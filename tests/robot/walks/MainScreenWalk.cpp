/*
 * Looks at the main screen and the dialogs that its buttons open.
 */
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void WalkMainScreen(Tour& tour) {
    // The update is soft, so it waits behind a button and can be put off with later.
    Robot& robot =
        tour.Start(R"({"force_update_settings": {"enabled": true, "type": "soft", "version": "99.0"}})");
    robot.Ask(SetPoints<123'456>);
    ReachMainScreen(robot);
    tour.Look("main");
    tour.Vary("rank/name", "ranks.");
    tour.Look("update", "tap update_button; until force_update_dialog");
    tour.Look("difficulty", "tap later; tap main_screen/new_game");
    // ReachMainScreen has left a level unfinished, so a new one needs a confirmation.
    tour.Look("replace", "tap difficulty#5");
}

const TourWalk MainScreenWalk("main_screen", WalkMainScreen,
                              {"MainScreenView", "ChoiceComplexityDialog", "StartLevelConfirmationDialog"});

}  // namespace
}  // namespace robot
