/*
 * Looks at the level sets, from their list and tutorial to a level begun, a level won and a set
 * completed. Wins are stored beforehand so that few levels have to be played.
 */
#include "meta/levelsets/LevelSetSteps.h"

namespace robot {
namespace {

void WalkLevelSets(Tour& tour) {
    using levelsets::SetWins;
    Robot& robot = tour.Start(levelsets::Undisturbed(
        R"("level_sets_settings": {"enabled": true, "free_levels_per_day": 1, "categories": [
        {"enabled": true, "id": "top_hardest", "levels_count": 500}, {"enabled": true, "id": "16x16", "levels_count": 1000},
        {"enabled": true, "id": "6x6", "levels_count": 3}, {"enabled": true, "id": "samurai", "levels_count": 1000}]})"));
    ReachMainScreen(robot);
    robot.Ask(SetWins<"top_hardest", 33>);
    // The settings give 6x6 three levels, so with two wins stored a single win completes the set.
    robot.Ask(SetWins<"6x6", 2>);
    robot.Wait(0.5);
    // The stored wins may bring toasts, which get half a second to appear and are then dropped.
    robot.Ask(DropToasts);
    tour.Look("sets", "tap bottom_panel/sets");
    tour.Look("set-path", "tap set_top_hardest");
    tour.Look("sets-how-to", "tap level_set_screen/action");
    robot.Do("tap level_sets_tutorial/ok; gone level_sets_tutorial");
    levelsets::StartSetLevel(robot);
    tour.Look("set-begun", "tap navigation/back; tap leave_dialog/leave; gone game_screen");
    levelsets::StartSetLevel(robot);
    levelsets::WinAndReturn(robot);
    // The settings allow one free level a day, so the stop for the video comes after a won level.
    tour.Look("set-video", "wait 2");

    robot.Do("key escape; tap set_6x6; gone level_sets_screen");
    levelsets::StartSetLevel(robot);
    levelsets::WinAndReturn(robot);
    tour.Look("set-completed", "until set_completed_dialog");
    tour.Look("sets-one-completed", "tap back_to_sets; gone set_completed_dialog");
}

const TourWalk LevelSetsWalk("level_sets", WalkLevelSets,
                             {"LevelSetsScreenView", "LevelSetScreenView", "LevelSetsTutorialDialog",
                              "LevelSetCompletedDialog"});

}  // namespace
}  // namespace robot
