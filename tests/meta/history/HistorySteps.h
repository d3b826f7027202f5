#pragma once

#include "data/storage/GenericStorage.h"
#include "meta/history/LevelsHistoryService.h"
#include "robot/walks/Steps.h"

// These steps act on the running game, for the tests and walks of the history.
namespace meta {

// Keeps all other features shut, so that nothing comes between a result and the history.
inline robot::SessionOptions HistoryAlone() {
    return {.remote = R"({"features_activation_settings": {"booster_all_notes": 9999, "players_percent": 9999,
        "daily": 9999, "daily_streak": 9999, "save_progress": 9999, "events": 9999, "rate_us": 9999,
        "battle": 9999, "levels_history": 8}})"};
}

inline LevelsHistoryService& HistoryOf(app::Game& game) {
    return game.Services().Resolve<LevelsHistoryService>();
}

// Adds levels to the statistics alone; the history learns of them at the next start.
template <int Started, int Won, model::ComplexityType Difficulty = model::ComplexityType::Easy>
void CountLevels(app::Game& game) {
    auto& record = robot::Stored<statistics::StatisticsStorage>(game);
    record.LevelStartedCount.Set(Difficulty,
                                 record.LevelStartedCount.Get(Difficulty) + std::int64_t{Started});
    record.LevelFinishedCount.Set(Difficulty, record.LevelFinishedCount.Get(Difficulty) + Won);
}

inline void OpenHistoryForGood(app::Game& game) {
    robot::Stored<LevelsHistoryStorage>(game).Unlocked.SetValue(true);
    robot::Stored<data::GenericStorage>(game).AllNotesTutorialShown.SetValue(true);
}

// Goes from the first start to the main screen of a player who has the history, and a level in progress.
inline void ReachHubWithHistory(robot::Robot& robot, void (*prepare)(app::Game&)) {
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot::LevelPlayer(robot).EnterRight();
    robot.Ask(OpenHistoryForGood);
    robot.Ask(prepare);
    robot.Restart();
    robot.Until("main_screen");
}

// Leaves the level in progress for a new one, and comes back to the main screen.
inline void LeaveLevelFor(robot::Robot& robot, const std::string& difficulty) {
    robot.Do("tap main_screen/new_game; wait 0.6; tap '" + difficulty + "'");
    robot.Do("tap start_dialog/start; gone main_screen");
    robot::LevelPlayer(robot).EnterRight();
    robot.Do("tap navigation/back; tap leave_dialog/leave; gone game_screen");
}

inline constexpr const char* FirstVisitToHistory =
    "tap main_screen/history; tap how_to_play_history/ok; gone how_to_play_history";

// Wins the level of the row with this name or at this place, and stays on its result.
inline void WinHistoryRow(robot::Robot& robot, const std::string& row) {
    robot.Do("wait 0.5; tap " + row + "; gone history_screen");
    robot::WinLevel(robot);
    robot.Do("until final_screen; wait 3");
    robot.Ask(robot::CloseDialogs);
}

}  // namespace meta
