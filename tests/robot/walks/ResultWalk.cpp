/*
 * Wins three levels in a row and looks at what follows each: the plain result, the new rank with a
 * comparison, and the record. The settings bring the all-notes booster in early and put other
 * features off, so that they don't come between.
 */
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void WalkResult(Tour& tour) {
    Robot& robot = tour.Start(R"({
        "level_statistics_settings": {"probability": 100, "hard": {"min": 51, "max": 59}},
        "features_activation_settings": {"battle": 9999, "booster_all_notes": 1, "players_percent": 1, "rate_us": 50, "daily_streak": 50,
                                         "daily": 50, "events": 50}})");
    LevelPlayer(robot).BeginFirstLevel();
    robot.Ask(SetPoints<980'000>);  // the longest name of a rank beside the longest numbers
    WinLevel(robot);
    tour.Look("result", "until final_screen/new_game; wait 3");
    tour.Vary("final_screen/title#1", "victory_screen.title.");
    robot.Ask(CloseDialogs);
    robot.Do("tap final_screen/new_game; wait 0.5");
    tour.Look("all-notes-pointer", "tap difficulty#3; until all_notes_tutorial; wait 1");
    tour.Look("all-notes", "tap all_notes; wait 1");
    // A board has 81 cells, so the loop ends even if auto_finish does not appear.
    for (int i = 0; i < 81 && !robot.Shows("auto_finish"); ++i) LevelPlayer(robot).EnterRight();
    tour.Look("auto-finish");
    // The points are raised while the level is still open, so the win itself brings the player to
    // the last rank.
    robot.Ask(SetPoints<999'999>);
    tour.Look("last-rank", "tap auto_finish; until rank_up_dialog/continue 20");
    tour.Look("result-compared", "tap rank_up_dialog/continue; wait 4");
    robot.Do("tap final_screen/new_game; wait 0.5; tap difficulty#3; until board; wait 3");
    WinLevel(robot);
    tour.Look("result-record", "until final_screen/new; until final_screen/home");
    tour.Look("settings-all", "tap final_screen/home; open SettingsScreenView; until privacy; until compare");
}

const TourWalk ResultWalk("result", WalkResult, {"FinalScreen", "AllNotesTutorialDialog", "RankUpDialog"});

}  // namespace
}  // namespace robot
