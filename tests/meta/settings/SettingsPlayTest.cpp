#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/Game.h"
#include "engine/container/Container.h"
#include "robot/LevelPlayer.h"
#include "sdk/simulation/Simulation.h"

namespace meta {
namespace {

std::string OpenedAddress(core::Game& game) {
    return game.Services().Resolve<sdk::Simulation>().CallsOf("system.openAddress").back().ToText();
}

TEST(Settings, ActAtOnceInTheMiddleOfALevelAndAreKept) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    EXPECT_TRUE(robot.Shows("number_panel/fast_input"));
    robot.Tap("navigation/settings");
    robot.Until("settings_screen");
    robot.Tap("settings_screen/fast_input");
    robot.Tap("language");
    robot.Tap("Deutsch");
    robot.Until("Einstellungen");
    EXPECT_EQ(robot.Text("language/value"), "Deutsch");
    robot.Tap("feedback");
    EXPECT_THAT(robot.Ask(OpenedAddress), testing::HasSubstr("?subject=Sudoku%20Support&body=%0A"));
    robot.Tap("header/back");
    robot.Until("Notizen");
    EXPECT_FALSE(robot.Shows("number_panel/fast_input"));

    const engine::Picture light = robot.Shoot();
    robot.Tap("theme");
    robot.Tap("settings_dialog/dark");
    robot.Tap("settings_dialog/large");
    robot.Tap("320,900");
    robot.Wait(0.5);
    EXPECT_FALSE(robot.Shows("settings_dialog")) << "a touch beside it closes it";
    const engine::Picture dark = robot.Shoot();
    EXPECT_NE(light.pixels, dark.pixels);

    robot.Kill();
    robot.Until("Fortsetzen");
    robot.Tap("Fortsetzen");
    robot::LevelPlayer(robot).WaitForInput();
    EXPECT_FALSE(robot.Shows("number_panel/fast_input"));
    EXPECT_EQ(robot.Complaints(), std::vector<std::string>());
}

}  // namespace
}  // namespace meta
