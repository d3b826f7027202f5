#include <gtest/gtest.h>

#include "TempFolder.h"
#include "core/Game.h"
#include "engine/container/Container.h"
#include "engine/data/Files.h"
#include "meta/statistics/StatisticsStorage.h"
#include "robot/LevelPlayer.h"
#include "sdk/simulation/Simulation.h"

namespace meta {
namespace {

std::string NearlyFillTheFirstRank(core::Game& game) {
    game.Services().Resolve<data::IDatabase>().Get<statistics::StatisticsStorage>().Points.SetValue(299);
    return {};
}

std::string OpenedAddress(core::Game& game) {
    return game.Services().Resolve<sdk::Simulation>().CallsOf("system.openAddress").back().ToText();
}

TEST(RateUs, StarsAreAskedForOnceAndNeverAgain) {
    const TempFolder folder;
    engine::CreateFolder(folder / "services");
    engine::WriteFile(
        folder / "services/remote.json",
        R"({"features_activation_settings": {"booster_all_notes": 5, "rate_us": 1}, "rate_us_settings": {}})");
    robot::Robot robot({.folder = folder.Path()});
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    robot.Ask(NearlyFillTheFirstRank);
    player.SolveAllButOne();
    player.EnterRight();
    robot.Do("until final_screen; wait 6; tap 320,1090; until rate_us_dialog");
    // The finger slides on to the fourth star.
    robot.Do("drag star2 star4 0.2; gone rate_us_dialog");
    EXPECT_EQ(robot.Ask(OpenedAddress), R"({"address":"market://details?id=com.example.sudoku"})");

    robot.Tap("final_screen/home");
    robot.Until("main_screen");
    robot.Kill();
    robot.Until("main_screen");
    robot.Tap("new_game");
    robot.Wait(0.5);
    robot.Tap("Easy");
    robot.Until("game_screen");
    player.WaitForInput();
    robot.Ask(NearlyFillTheFirstRank);
    player.SolveAllButOne();
    player.EnterRight();
    robot.Do("until final_screen; wait 6; tap 320,1090; wait 2");
    EXPECT_FALSE(robot.Shows("rate_us_dialog"));
    EXPECT_EQ(robot.Complaints(), std::vector<std::string>());
}

}  // namespace
}  // namespace meta
