/*
 * Begins the first level, stores that the daily tile is unlocked and restarts the game, after
 * which the unlock_events pointer is waited for and looked at.
 */
#include "meta/daily/DailyStorage.h"
#include "robot/Questions.h"
#include "robot/walks/Steps.h"

namespace robot {
namespace {

void UnlockDailyTile(app::Game& game) {
    Stored<daily::DailyStorage>(game).IsUnlocked.SetValue(true);
}

void WalkEvents(Tour& tour) {
    Robot& robot = tour.Start();
    LevelPlayer(robot).BeginFirstLevel();
    robot.Ask(UnlockDailyTile);
    tour.Look("events-pointer", "restart; until unlock_events");
}

const TourWalk EventsWalk("events", WalkEvents, {"UnlockEventsDialog"});

}  // namespace
}  // namespace robot
