#include "features/collections/trophies/TrophiesScreenData.h"
#include "robot/walks/Steps.h"
#include "ui/activities/IScreensManager.h"

namespace robot {
namespace {

// The panels with trophies in them are stops in the walks of their features.
void WalkTrophies(Tour& tour) {
    Robot& robot = tour.Start();
    robot.Do("until game_screen; restart; until main_screen");
    robot.Ask([](app::Game& game) {
        game.Services().Resolve<ui::IScreensManager>().Open<trophies::TrophiesScreenView>();
    });
    tour.Look("no-trophies", "until trophies_screen");
}

const TourWalk TrophiesWalk("trophies", WalkTrophies, {"TrophiesScreenView"});

}  // namespace
}  // namespace robot
