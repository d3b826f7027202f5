#pragma once

#include <array>
#include <fmt/format.h>

#include "data/storage/GenericStorage.h"
#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "robot/walks/Steps.h"
#include "ui/toasts/IToastsManager.h"

// These steps act on the running game, for the tests and walks of the level sets.
namespace levelsets {

inline ILevelSet& SetOf(app::Game& game, std::string_view id) {
    return *game.Services().Resolve<ILevelSetsManager>().FindByID(id);
}

template <robot::ClassName Id, int Count>
void SetWins(app::Game& game) {
    SetOf(game, Id.text).Statistics().SetFinishedCount(Count);
}

// Remote settings under which wins open no other feature, since that would lead from the result to the hub.
inline std::string Undisturbed(const std::string& more = "") {
    return R"({"features_activation_settings": {"booster_points": 0, "daily": 9999, "daily_streak": 9999, "events": 9999,
        "booster_all_notes": 9999, "save_progress": 9999,
        "rate_us": 9999, "levels_history": 9999, "battle": 9999})" +
           (more.empty() ? "" : ", " + more) + "}";
}

// Returns the same settings, with "6x6" as the only set.
inline std::string OnlySixes(int levels, int freeLevels, std::string_view url = "") {
    return Undisturbed(
        fmt::format(R"("level_sets_settings": {{"enabled": true, "free_levels_per_day": {}, "categories":
        [{{"enabled": true, "id": "6x6", "levels_count": {}, "points_per_level": 10, "url": "{}"}}]}})",
                    freeLevels, levels, url));
}

// A board of five grids asks in which of them the player wants to work. This picks the next one in turn.
inline void PickGridIfAsked(robot::Robot& robot, int turn = 0) {
    constexpr std::array Middles = {"152,312", "488,312", "320,480", "152,648", "488,648"};
    robot.Wait(1);
    if (robot.Shows("select_grid_dialog")) robot.Do(fmt::format("tap {}; wait 1", Middles.at(turn % 5)));
}

inline void OpenSet(robot::Robot& robot, const std::string& id) {
    robot.Do("until main_screen; tap bottom_panel/sets; tap set_" + id +
             "; until level_set_screen; gone level_sets_screen");
}

// The player knows the tools and the pages of keys already.
inline void StartSetLevel(robot::Robot& robot) {
    robot.Ask([](app::Game& game) {
        robot::Stored<data::GenericStorage>(game).AllNotesTutorialShown.SetValue(true);
        robot::Stored<data::GenericStorage>(game).InputPagesTutorialShown.SetValue(true);
    });
    robot.Do("tap level_set_screen/play; gone level_set_screen");
    robot::LevelPlayer(robot).WaitForInput();
    PickGridIfAsked(robot);
}

inline void WinAllGrids(robot::Robot& robot) {
    robot::WinLevel(robot);
    // Five grids have an open cell each, unless a neighbour has filled it.
    for (int turn = 1; turn < 6 && robot.Shows("map_button"); ++turn) {
        robot.Wait(4);
        if (robot.Shows("final_screen")) break;
        if (!robot.Shows("select_grid_dialog")) robot.Tap("map_button");
        PickGridIfAsked(robot, turn);
        robot::LevelPlayer(robot).EnterRight();
    }
}

// Wins the level on the screen and goes on until the path has taken the place of the result.
inline void WinAndReturn(robot::Robot& robot) {
    WinAllGrids(robot);
    robot.Until("final_screen");
    // A new rank opens a dialog of its own.
    for (int quiet = 0; quiet < 4; ++quiet) {
        robot.Wait(1);
        if (robot.Ask(robot::CurrentDialog).empty()) continue;
        robot.Ask(robot::CloseDialogs);
        quiet = 0;
    }
    robot.Ask(robot::DropToasts);
    robot.Do("tap final_screen/on; gone final_screen");
}

}  // namespace levelsets
