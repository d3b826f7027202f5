/*
 * Looks at the game screen and at the dialogs that open over it. Those that can be reached by
 * playing are reached by taps, in an order where each one is closed before the next is called. The
 * last three are opened from inside the game through LookAt, which closes the earlier dialogs
 * first.
 */
#include "features/events/competitions/dialogs/HowToPlayCompetitionDialog.h"
#include "meta/dialogs/LeaveLevelConfirmationDialog.h"
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void ExplainCompetition(app::Game& game) {
    using Dialog = events::HowToPlayCompetitionDialog;
    game.Services().Resolve<ui::IDialogsManager>().Open<Dialog>(
        Dialog::Settings(events::CompetitionType::PaperRace));
}

void LeaveWithLoss(app::Game& game) {
    using Dialog = meta::LeaveLevelConfirmationDialog;
    // The loss of progress is given to the dialog as a setting, so the level need not be brought
    // to a state where leaving costs something.
    game.Services().Resolve<ui::IDialogsManager>().Open<Dialog>(
        Dialog::Settings(game::ProgressState::LoseProgress, {}));
}

void WalkLevel(Tour& tour) {
    Robot& robot = tour.Start();
    tour.Look("how-to-play", "until how_to_play_dialog");
    tour.Look("level", "tap how_to_play_dialog/ok; gone how_to_play_dialog");
    LevelPlayer(robot).EnterRight();
    tour.Look("hint-reminder", "tap tools/notes; step 100 0.3; until hint_bubble");
    tour.Look("theme", "tap tools/notes; tap navigation/theme");
    tour.Look("pause", "key escape; gone settings_dialog; tap clock");
    tour.Look("leave", "tap pause_dialog/continue; gone pause_dialog; tap navigation/back");
    // Staying keeps the level open, and the next stop needs its keys and cells.
    robot.Do("tap stay; gone leave_dialog");
    tour.Look("forgiven", "hold number_key#6 1.2; wait 0.3; tap cell#12; until fast_input_error");
    robot.Do("gone fast_input_error");
    LookAt(tour, robot, "how-to-daily", OpenDialog<"HowToPlayDailyDialog">);
    LookAt(tour, robot, "how-to-compete", ExplainCompetition);
    LookAt(tour, robot, "leave-with-loss", LeaveWithLoss);
}

const TourWalk LevelWalk("level", WalkLevel,
                         {"GameScreenView", "HowToPlaySudokuDialog", "SettingsDialog", "PauseDialog",
                          "LeaveLevelConfirmationDialog", "FastInputErrorDialog", "HowToPlayDailyDialog",
                          "HowToPlayCompetitionDialog"});

}  // namespace
}  // namespace robot
