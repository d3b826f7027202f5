/*
 * Looks at both ends of the settings screen and then at the languages, which are opened from a
 * button on it.
 */
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void WalkSettings(Tour& tour) {
    Robot& robot = tour.Start();
    ReachMainScreen(robot);
    tour.Look("settings", "open SettingsScreenView");
    tour.Look("settings-end", "scroll settings_screen -20; wait 0.5; tap player_id");
    tour.Look("languages", "tap settings_screen/language");
}

const TourWalk SettingsWalk("settings", WalkSettings, {"SettingsScreenView", "LanguagesDialog"});

}  // namespace
}  // namespace robot
