/*
 * Follows the postcards event through two rounds by moving the date. In the first the player earns
 * points, gets a piece and wins; in the second he earns nothing and loses. Trophies are looked at
 * while there are none and again after five postcards have been collected.
 */
#include "features/collections/postcards/PostcardSteps.h"
#include "robot/walks/Steps.h"

namespace robot {

namespace {

// One toast may follow another, so after each wait the loop gives the next a second to appear and
// ends when none is shown.
void LetAchievementsPass(Robot& robot) {
    do {
        robot.Do("gone achievement_toast 30; wait 1");
    } while (robot.Shows("achievement_toast"));
}

void WalkPostcards(Tour& tour) {
    Robot& robot = tour.Start(postcards::OnlyPostcards());
    ReachMainScreen(robot);
    robot.Ask(postcards::OpenTrophies);
    tour.Look("postcards-no-trophies");
    robot.Ask(postcards::OpenEvents);
    tour.Look("tile-soon", "key escape; gone trophies_screen");
    tour.Look("soon", "tap main_screen/postcards; until postcards_soon");
    robot.Do(postcards::ToThursday);
    tour.Look("started", "until postcards_started");
    tour.Look("postcards-help", "tap postcards_started/play; until postcards_help");
    tour.Look("locked", "tap postcards_help/ok; wait 1");

    robot.Ask(postcards::Earn<40>);
    robot.Do("tap postcards_screen/continue; until board");
    WinLevel(robot);
    // The screen comes back by itself some time after the last digit, so it gets a longer wait.
    robot.Do("until postcards_screen 20; wait 1");
    LetAchievementsPass(robot);
    tour.Look("first-piece");
    tour.Look("widget", "tap postcards_screen/back; gone postcards_screen");
    robot.Ask(postcards::Earn<760>);
    robot.Do("tap postcards_widget/card; until postcards_win");
    LetAchievementsPass(robot);
    tour.Look("won");
    robot.Do("tap postcards_win/ok; gone postcards_screen; wait 1; tap final_screen/home; gone final_screen");

    robot.Ask(postcards::Collect<5>);
    robot.Ask(postcards::OpenTrophies);
    LetAchievementsPass(robot);
    tour.Look("postcards-trophies", "until postcard_trophy/photo");
    tour.Look("trophy", "tap postcard_trophy; until postcard_dialog");

    // The two escapes leave the trophy and its screen before the date moves on to the next event.
    robot.Do("key escape; wait 0.5; key escape; date 2025-03-20T09:00:00; tap postcards_started/close");
    tour.Look("tile", "wait 1");
    // One second past midnight the event is over.
    tour.Look("postcards-tile-finished", "date 2025-03-22T00:00:01; wait 1");
    tour.Look("lost", "tap main_screen/postcards; until postcards_lose");
}

const TourWalk PostcardsWalk("postcards", WalkPostcards,
                             {"PostcardsScreen", "PostcardsSoonDialog", "PostcardsStartedDialog",
                              "HowToPlayPostcardsDialog", "PostcardsWinDialog", "PostcardsLoseDialog",
                              "PostcardsTrophyDialog"});

}  // namespace

}  // namespace robot
