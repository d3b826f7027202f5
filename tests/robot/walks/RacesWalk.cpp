/*
 * Plays the climb race to its end and lets the dive race be lost. Points are given from inside the
 * game and the days are set by scripts, so no level of the races is played. The trophies are
 * looked at in between, first a panel with trophies and then one without.
 */
#include "features/collections/trophies/TrophiesScreenData.h"
#include "features/collections/trophies/TrophySteps.h"
#include "features/events/races/RaceSteps.h"
#include "robot/walks/Steps.h"
#include "ui/activities/IScreensManager.h"

namespace robot {

namespace {

// Makes the game take the events tutorial as not yet shown, so that its pointer can appear again.
void AskForRacePointer(app::Game& game) {
    Stored<events::EventsStorage>(game).IsTutorialShown.SetValue(false);
}

void WalkRaces(Tour& tour) {
    const std::string prize =
        R"({"1-3": {"hint": 3, "bonus_live": 1, "booster_all_notes": 2, "booster_points": 30}})";
    const std::string stage = races::StageOf(24, prize);
    // The race has three equal stages, and each of them is completed below by earning 1200 points.
    Robot& robot = tour.Start(races::ClimbOf(stage + "," + stage + "," + stage));
    ReachMainScreen(robot);
    robot.Ask(races::WinEachTrophy<races::ClimbRace>);
    robot.Do(races::ToMonday);
    robot.Ask(races::OpenEvents);
    tour.Look("stage-started", "until stage_started");
    tour.Look("help", "tap stage_started/play; until race_help");
    // The first stage is earned in two parts, 700 and then 500, to look at the climb on the way to
    // 1200.
    robot.Ask(races::Earn<700>);
    LookWithoutToasts(tour, robot, "climb", "tap race_help/ok; wait 3");
    robot.Ask(races::Earn<500>);
    LookWithoutToasts(tour, robot, "stage-completed", "until stage_completed");
    robot.Do("tap stage_completed/take; wait 2");
    robot.Ask(races::Earn<1200>);
    robot.Do("until stage_completed; tap stage_completed/take; wait 2");
    robot.Ask(races::Earn<1200>);
    LookWithoutToasts(tour, robot, "race-completed", "until race_completed; wait 1");
    robot.Do("tap race_completed/take; until main_screen; wait 1");

    robot.Ask(trophies::OpenPanel<trophies::TrophiesPanelType::ClimbRace>);
    LookWithoutToasts(tour, robot, "trophies", "wait 0.5");
    // WinEachTrophy was asked for the climb race alone, so this panel is still empty.
    robot.Ask(trophies::OpenPanel<trophies::TrophiesPanelType::DiveRace>);
    tour.Look("races-no-trophies");

    robot.Ask(AskForRacePointer);
    robot.Do(races::ToFriday);
    tour.Look("pointer", "wait 2; key escape; until unlock_events");
    robot.Do("tap lifted/dive_race; until race_help; tap race_help/ok; wait 2");
    // Nothing is earned in the dive race, and time passes while the game is hidden, so the stage
    // runs out.
    tour.Look("dive", "hide; wait 45000; show; wait 3");
    tour.Look("stage-lost", "hide; wait 80000; show; until stage_failed");
    robot.Do("tap stage_failed/go_on; wait 3; tap race_screen/back; until main_screen; wait 1");
    robot.Do("date 2025-03-23T00:00:01; wait 1");
    robot.Ask(CloseDialogs);  // The paper race has begun meanwhile.
    tour.Look("tile-finished");
    tour.Look("race-lost", "tap dive_race; until stage_failed");
}

const TourWalk RacesWalk("races", WalkRaces,
                         {"StagedRaceScreen", "HowToPlayStagedRaceDialog", "StageStartedDialog",
                          "StageCompletedDialog", "StageFailedDialog", "StagedRaceCompletedDialog"});

}  // namespace

}  // namespace robot
