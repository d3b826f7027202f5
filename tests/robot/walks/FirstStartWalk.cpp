/*
 * Goes through the first start from empty settings: the terms, the choice of skill and the lesson
 * in its two halves. The first digits are tapped one by one, with a stop after each, and WinLevel
 * enters the rest. The tracking dialog is opened by name at the end.
 */
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void WalkFirstStart(Tour& tour) {
    Robot& robot = tour.Start("{}", true);
    tour.Look("terms", "until terms");
    tour.Look("skill", "tap agree; until skill_check");
    tour.Look("lesson-cell", "tap novice; until lesson_header; wait 2");
    tour.Look("lesson-row", "tap cell#14; wait 1");
    tour.Look("lesson-box", "tap number_key#2; wait 4");
    tour.Look("lesson-column", "tap number_key#1; wait 4");
    tour.Look("lesson-finish", "tap number_key#4; wait 4");
    robot.Do("tap 320,150; until tools/undo");
    WinLevel(robot);
    // WinLevel returns right after the last digit, so the stop itself has to wait for lesson_done.
    tour.Look("lesson-half", "until lesson_done; wait 2");
    tour.Look("lesson-second", "tap go_on; gone lesson_done; wait 2");
    WinLevel(robot);
    tour.Look("lesson-done", "until lesson_done; wait 2");
    LookAt(tour, robot, "tracking", OpenDialog<"PreAttDialog">);
}

const TourWalk FirstStartWalk("first_start", WalkFirstStart,
                              {"TermsOfUseDialog", "SkillCheckDialog", "TutorialCompleteDialog",
                               "PreAttDialog"});

}  // namespace
}  // namespace robot
