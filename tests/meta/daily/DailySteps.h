#pragma once

#include "data/levels/IDailyManager.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/DateTimeExtensions.h"
#include "features/collections/recap/YearRecapStorage.h"
#include "meta/daily/DailyStorage.h"
#include "meta/daily/IDailyStatistics.h"
#include "robot/EventScreens.h"
#include "robot/walks/Steps.h"

// These steps act on the running game, for the tests and walks of the daily puzzle.
namespace daily {

inline data::IDailyManager& ManagerOf(app::Game& game) {
    return game.Services().Resolve<data::IDailyManager>();
}
inline IDailyStatistics& RecordOf(app::Game& game) {
    return *game.Services().Resolve<statistics::IStatisticsManager>().Get<IDailyStatistics>();
}

// Opens the feature as for a player who knows it already.
inline void Unlock(app::Game& game) {
    auto& storage = robot::Stored<DailyStorage>(game);
    storage.IsUnlocked.SetValue(true);
    storage.IsTutorialShown.SetValue(true);
    storage.ShowHowToPlay.SetValue(false);
    robot::KeepEventsAway(game);
}

// Makes the calendar begin this many days ago and marks all days from then on as won, but for the given ones,
// which are counted back from today.
template <int Days, int... Open>
void WinPastDays(app::Game& game) {
    data::IDailyManager& manager = ManagerOf(game);
    const std::int64_t today = manager.CurrentDay();
    robot::Stored<statistics::StatisticsStorage>(game).FirstSession.SetValue(
        engine::ToDateTimeFromGlobalDay(today - Days));
    // A player of such long standing has seen the year's recap.
    robot::Stored<recap::YearRecapStorage>(game).IsShown.SetValue(true);
    for (int ago = Days; ago >= 0; --ago) {
        if (((ago != Open) && ...)) manager.SetDayCompleted(today - ago, true);
    }
}

// This script goes from the main screen to the calendar.
inline constexpr const char* ToCalendar =
    "until main_screen; tap main_screen/day; gone main_screen; wait 0.3";

// Goes from the first start to the calendar, and leaves a classic level in progress.
inline void ReachCalendar(robot::Robot& robot, void (*prepare)(app::Game&) = nullptr) {
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot::LevelPlayer(robot).EnterRight();
    robot.Ask(Unlock);
    if (prepare) robot.Ask(prepare);
    robot.Restart();
    robot.Do(ToCalendar);
}

// Plays the chosen day and stays on its result.
inline void WinChosenDay(robot::Robot& robot, const std::string& button = "play_day") {
    robot.Do("tap " + button + "; gone daily_screen");
    robot::WinLevel(robot);
    robot.Until("final_screen");
}

}  // namespace daily
