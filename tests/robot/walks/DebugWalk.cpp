/*
 * Switches the cheat_panel setting on at the start, goes through the end of the settings screen to
 * debug_entrance, and looks at the pages of the debug screen one after another.
 */
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void WalkDebug(Tour& tour) {
    Robot& robot = tour.Start(R"({"cheat_panel": true})");
    ReachMainScreen(robot);
    tour.Look("debug-entrance", "open SettingsScreenView; wait 0.5; scroll settings_screen -20");
    tour.Look("debug", "tap debug_entrance/debug");
    tour.Look("debug-clock", "scroll debug_screen/pages -100");
    tour.Look("debug-analytics", "tap Аналитика");
    tour.Look("debug-ads", "tap Монетизация");
    tour.Look("debug-events", "tap События");
}

const TourWalk DebugWalk("debug", WalkDebug, {"CheatScreenView"});

}  // namespace
}  // namespace robot
