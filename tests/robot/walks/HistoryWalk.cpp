/*
 * Starts with the settings of HistoryAlone and a prepared history of levels, opens the history
 * from the main screen and closes its explanation. Winning a puzzle from a row then leads through
 * the final screen to the reward, and taking that shows the history completed.
 */
#include "meta/history/HistorySteps.h"

namespace robot {
namespace {

void WalkHistory(Tour& tour) {
    Robot& robot = tour.Start(meta::HistoryAlone().remote);
    meta::ReachHubWithHistory(robot, meta::CountLevels<22, 21, model::ComplexityType::Master>);
    tour.Look("history-button");
    tour.Look("history-how-to", "tap main_screen/history; until how_to_play_history");
    tour.Look("history", "tap how_to_play_history/ok; gone how_to_play_history");
    meta::WinHistoryRow(robot, "puzzle");
    tour.Look("history-reward", "tap final_screen/on; until history_reward; wait 1");
    tour.Look("history-complete", "tap history_reward/take; gone history_reward");
}

const TourWalk HistoryWalk("history", WalkHistory,
                           {"LevelsHistoryScreenView", "HowToPlayLevelsHistoryDialog",
                            "LevelsHistoryRewardDialog"});

}  // namespace
}  // namespace robot
