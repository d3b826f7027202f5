#pragma once

#include <algorithm>
#include <string>

#include "app/Game.h"
#include "data/statistics/StatisticsStorage.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "robot/Tour.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/activities/IScreensManager.h"
#include "ui/toasts/IToastsManager.h"

// These steps are shared by the tests and walks of several features.
namespace robot {

template <std::size_t Size>
struct ClassName {
    constexpr ClassName(const char (&name)[Size]) { std::ranges::copy(name, text); }
    char text[Size];
};

// Opens a dialog to which no way leads, or only a long one.
template <ClassName Name>
void OpenDialog(app::Game& game) {
    game.Services().Resolve<ui::IDialogsManager>().Open(ui::ActivityType::Named(Name.text), {}, {});
}

template <ClassName Name>
void OpenScreenNamed(app::Game& game) {
    game.Services().Resolve<ui::IScreensManager>().Open(ui::ActivityType::Named(Name.text), {}, {});
}

inline void DropToasts(app::Game& game) {
    game.Services().Resolve<ui::IToastsManager>().Clear();
}

inline void CloseDialogs(app::Game& game) {
    game.Services().Resolve<ui::IDialogsManager>().Clear();
}

template <int Points>
void SetPoints(app::Game& game) {
    Stored<statistics::StatisticsStorage>(game).Points.SetValue(Points);
}

template <int Wins, int PerfectWins = 0>
void SetHardWins(app::Game& game) {
    auto& storage = Stored<statistics::StatisticsStorage>(game);
    storage.LevelStartedCount.Set(model::ComplexityType::Hard, Wins);
    storage.LevelFinishedCount.Set(model::ComplexityType::Hard, Wins);
    storage.PerfectWinsCount.Set(model::ComplexityType::Hard, PerfectWins);
}

// Closes all dialogs and looks at what `open` shows in their place.
inline void LookAt(Tour& tour, Robot& robot, const std::string& stop, void (*open)(app::Game&)) {
    robot.Ask(CloseDialogs);
    robot.Ask(open);
    tour.Look(stop);
}

// The points and trophies of a walk bring achievements, whose toasts would cover what it looks at.
inline void LookWithoutToasts(Tour& tour, Robot& robot, const std::string& stop, const std::string& script) {
    robot.Do(script);
    robot.Ask(DropToasts);
    tour.Look(stop);
}

inline void WinLevel(Robot& robot) {
    LevelPlayer player(robot);
    player.WaitForInput();
    player.SolveAllButOne();
    player.EnterRight();
}

// Goes from the first start to the main screen and leaves a level that can be continued.
inline void ReachMainScreen(Robot& robot) {
    LevelPlayer(robot).BeginFirstLevel();
    LevelPlayer(robot).EnterRight();
    robot.Do("tap navigation/back; tap leave_dialog/leave; until main_screen");
}

}  // namespace robot
