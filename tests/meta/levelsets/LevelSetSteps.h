#pragma once

#include <fmt/format.h>

#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/ILevelSetsManager.h"
#include "robot/walks/Steps.h"

// What tests and walks of the level sets do to the running game.
namespace levelsets {

inline ILevelSet& SetOf(app::Game& game, std::string_view id) {
    return *game.Services().Resolve<ILevelSetsManager>().FindByID(id);
}

template <robot::ClassName Id, int Count>
std::string SetWins(app::Game& game) {
    SetOf(game, Id.text).Statistics().SetFinishedCount(Count);
    return {};
}

// Remote settings in which "6x6" is the only set.
inline std::string OnlySixes(int levels, int freeLevels, std::string_view url = "") {
    return fmt::format(R"({{"level_sets_settings": {{"enabled": true, "free_levels_per_day": {}, "categories":
        [{{"enabled": true, "id": "6x6", "levels_count": {}, "points_per_level": 10, "url": "{}"}}]}}}})", freeLevels, levels, url);
}

inline void OpenSet(robot::Robot& robot, const std::string& id) {
    robot.Do("until main_screen; tap bottom_panel/sets; tap set_" + id + "; until level_set_screen; gone level_sets_screen");
}

inline void StartSetLevel(robot::Robot& robot) {
    robot.Do("tap level_set_screen/play; gone level_set_screen");
    robot::LevelPlayer(robot).WaitForInput();
}

// Wins the level on the screen and goes on until the path has taken the place of the result.
inline void WinAndReturn(robot::Robot& robot) {
    robot::WinLevel(robot);
    robot.Until("final_screen");
    for (int i = 0; i < 30 && robot.Shows("final_screen"); ++i) {
        robot.Ask(robot::CloseDialogs);
        robot.Do("key escape; wait 0.5");
        if (i >= 6 && robot.Ask(robot::CurrentDialog).empty()) robot.Do("tap final_screen/on; gone final_screen");
    }
}

}  // namespace levelsets
