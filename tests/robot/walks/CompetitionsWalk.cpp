/*
 * Takes the player through a space race that ends with a reward and a paper race that ends without
 * one, then shows the cups of both. The clock drives it all: joining and scoring happen while a
 * competition runs, and a jump to midnight ends it. Dialogs that a jump brings up are closed
 * before the next look, so the order of jumps, joins and closes matters.
 */
#include "features/collections/trophies/TrophiesScreenData.h"
#include "features/collections/trophies/TrophySteps.h"
#include "features/events/competitions/CompetitionSteps.h"
#include "robot/walks/Steps.h"
#include "ui/activities/IScreensManager.h"

namespace robot {
namespace {

// Writes five finished races with places 1, 2, 5, 3 and 1, so the cups panel has more to show than
// this walk could win.
void RecordPaperPlaces(app::Game& game) {
    events::RecordPlaces(game.Services(), events::CompetitionType::PaperRace, {1, 2, 5, 3, 1},
                         engine::DateTime(2024, 12, 21));
}

void WalkCompetitions(Tour& tour) {
    Robot& robot = tour.Start(events::OnlyCompetitions());
    ReachMainScreen(robot);
    robot.Do("date 2025-03-12T15:00:00");
    robot.Ask(events::JoinCompetitions);
    tour.Look("competition-started", "until competition_started");
    // With 2100 points the race ends in a reward; the 100 points scored later in the paper race
    // end in failure.
    robot.Ask(events::Score<2100>);
    LookWithoutToasts(tour, robot, "space-race", "tap competition_started/play; wait 3");
    tour.Look("prize-below", "tap medal#1; until reward_info");
    // The race screen stays open while the clock passes from 15:00 to midnight, so the end is seen
    // from inside the race.
    tour.Look("flown", "date 2025-03-13T00:00:00; wait 1.7");
    LookWithoutToasts(tour, robot, "reward", "until competition_reward; wait 1");

    // The clock moves on and the player joins again while the reward dialog still waits; only then
    // is the reward taken.
    robot.Do("date 2025-03-14T06:00:00");
    robot.Ask(events::JoinCompetitions);
    robot.Do("tap competition_reward/take; until main_screen; wait 1");
    robot.Ask(CloseDialogs);
    LookWithoutToasts(tour, robot, "soon", "wait 0.5; tap paper_tile; until competition_soon");
    // The same tile that announced the paper race on the 14th opens the race itself on the 16th.
    robot.Do("date 2025-03-16T15:00:00; wait 1.5");
    robot.Ask(CloseDialogs);
    robot.Ask(events::Score<100>);
    LookWithoutToasts(tour, robot, "tile", "wait 0.5");
    tour.Look("paper-race", "tap paper_tile; wait 3");
    tour.Look("prize-beside", "tap medal#2; until reward_info");
    tour.Look("no-prize", "date 2025-03-17T00:00:00; until competition_failed; wait 2");
    robot.Do("tap competition_failed/all_right; until main_screen; wait 1");
    robot.Ask(CloseDialogs);
    robot.Ask(RecordPaperPlaces);
    robot.Ask(trophies::OpenPanel<trophies::TrophiesPanelType::PaperRace>);
    LookWithoutToasts(tour, robot, "cups", "wait 0.5");
    // The first panel must be gone before the second opens, or the look could catch the wrong
    // cups.
    robot.Do("key escape; gone trophies_screen");
    robot.Ask(trophies::OpenPanel<trophies::TrophiesPanelType::SpaceRace>);
    LookWithoutToasts(tour, robot, "space-cups", "wait 0.5");
}

const TourWalk CompetitionsWalk("competitions", WalkCompetitions,
                                {"CompetitionScreen", "SpaceRaceScreenView", "CompetitionSoonDialog",
                                 "CompetitionStartedDialog", "CompetitionRewardInfoDialog",
                                 "CompetitionRewardDialog", "CompetitionFailedDialog"});

}  // namespace
}  // namespace robot
