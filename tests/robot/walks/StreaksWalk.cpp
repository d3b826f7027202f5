/*
 * Stores two streaks under a fixed date and looks at the offer to restore, the toast, the widget
 * and the streak screens.
 */
#include "features/collections/streaks/StreakSteps.h"

namespace robot {
namespace {

void WalkStreaks(Tour& tour) {
    Robot& robot = tour.Start();
    robot.Do("until game_screen; date 2025-03-29T10:00:00");
    robot.Ask(streaks::AddStreak<5, 22>);
    robot.Ask(streaks::AddStreak<10, 2>);
    // The streaks are stored while the game runs, and the dialog about them is waited for after a
    // new start.
    robot.Restart();
    tour.Look("streak-restore", "until streak_dialog; wait 3");
    robot.Do("tap keep; until sample_film; gone sample_film; gone streak_dialog");
    robot.Ask(streaks::RegisterToday);
    tour.Look("streak-toast", "until streak_toast; wait 1.5");
    tour.Look("streak-widget", "gone streak_toast; wait 4");
    tour.Look("streak", streaks::ToStreaksScreen);
    tour.Look("streak-last-rewards", "drag reward#4 reward#1");
    tour.Look("streak-how-to", "tap streaks_screen/action; gone streaks_screen");
    // No win is registered after 29 March, so by 3 April the streak is gone.
    tour.Look("streak-none", "date 2025-04-03T10:00:00; wait 1.5; tap ok; gone streak_tutorial");
}

const TourWalk StreaksWalk("streaks", WalkStreaks,
                           {"StreakRecoverDialog", "StreaksScreenView", "StreakTutorialScreenView"});

}  // namespace
}  // namespace robot
