/*
 * Starts a rewarded video from code once the board has settled, and looks at it when the sample
 * film appears.
 */
#include "robot/walks/Steps.h"
#include "services/ads/AdWatcher.h"

namespace robot {
namespace {

void ShowVideo(app::Game& game) {
    // The callback ignores the outcome, since the walk ends with the film.
    game.Services().Resolve<ads::AdWatcherFactory>().For("RewardedGameScreenHint")->Show([](bool) {});
}

void WalkAds(Tour& tour) {
    Robot& robot = tour.Start();
    robot.Do("until board; wait 3");
    robot.Ask(ShowVideo);
    tour.Look("video", "until sample_film");
}

const TourWalk AdsWalk("ads", WalkAds, {});

}  // namespace
}  // namespace robot
