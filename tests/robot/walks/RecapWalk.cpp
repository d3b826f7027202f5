/*
 * Fills a year with play and looks at its recap page by page, right after a restart in January and
 * again in July from its button. The second pass comes after competitions have been finished, for
 * the podium.
 */
#include "features/collections/recap/RecapSteps.h"
#include "robot/EventScreens.h"
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void PrepareRecap(app::Game& game) {
    KeepEventsAway(game);
    recap::PlayAYear(game);
}

void WalkRecap(Tour& tour) {
    Robot& robot = tour.Start();
    ReachMainScreen(robot);
    robot.Ask(PrepareRecap);
    tour.Look("recap-hello",
              "date 2026-01-15T10:00:00; restart; until recap_screen; wait 1; gone achievement_toast 30");
    tour.Look("recap-general", "tap recap_next");
    tour.Look("recap-style", "tap recap_next");
    tour.Look("recap-accuracy", "tap recap_next");
    tour.Look("recap-quiet", "tap recap_next");
    robot.Do("tap recap_next; gone recap_screen; wait 1");
    robot.Ask(CloseDialogs);
    tour.Look("recap-widget");

    robot.Do("date 2026-07-01T10:00:00; wait 2");
    robot.Ask(recap::FinishCompetitions<events::CompetitionType::PaperRace, 1, 1, 2>);
    robot.Ask(CloseDialogs);
    robot.Do("tap recap_button; until recap_screen; wait 0.5");
    // Four taps lead from the first page to the fifth, which was recap-quiet on the first pass and
    // is the podium on this one.
    for (int page = 0; page < 4; ++page) robot.Do("tap recap_next; step 5 0.1");
    tour.Look("recap-podium", "until podium");
}

const TourWalk RecapWalk("recap", WalkRecap, {"YearRecapScreen"});

}  // namespace
}  // namespace robot
