/*
 * Opens a sixteen board and a five board from code, looking at each first with its dialog and then
 * without it.
 */
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void WalkBoards(Tour& tour) {
    Robot& robot = tour.Start();
    LevelPlayer(robot).BeginFirstLevel();
    robot.Ask(OpenLevel<Sixteen>);
    tour.Look("pages", "until pages_tutorial; wait 1");
    // The tutorial would otherwise cover the board in the next look.
    robot.Ask(CloseDialogs);
    tour.Look("sixteen");
    robot.Ask(OpenLevel<Five>);
    tour.Look("grids", "wait 4");
    robot.Ask(CloseDialogs);
    tour.Look("five", "wait 1");
}

const TourWalk BoardsWalk("boards", WalkBoards, {"InputPagesTutorialDialog", "SelectGridDialog"});

}  // namespace
}  // namespace robot
