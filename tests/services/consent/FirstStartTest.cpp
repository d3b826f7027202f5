/*
 * Plays the first start of the game as a new player, from the terms of use to the skill check. The
 * terms must open their two addresses and not come back after a restart, and the consent form must
 * still appear if its answer arrives while the game is in the background.
 */
#include <gtest/gtest.h>

#include "app/Game.h"
#include "robot/Robot.h"
#include "sdk/simulation/Simulation.h"

namespace consent {
namespace {

std::string OpenedAddresses(app::Game& game) {
    std::string addresses;
    for (const engine::Json& call :
         game.Services().Resolve<sdk::Simulation>().CallsOf("system.openAddress")) {
        addresses += call["address"].As<std::string>() + " ";
    }
    return addresses;
}

TEST(FirstStart, AsksForTheTermsOfUseOnce) {
    robot::Robot robot({.isNew = true});
    robot.Until("terms");
    EXPECT_EQ(robot.Text("terms/title"), "Welcome");
    // Escape must not close the terms, or the taps below would miss them.
    robot.Key("escape");
    // Two of the taps lead through OK to an address each; the last one must add none.
    robot.Do("tap 200,621; tap OK; tap 420,621; tap OK; tap 240,587");
    EXPECT_EQ(robot.Ask(OpenedAddresses),
              "https://sudoku.example.com/terms https://sudoku.example.com/privacy ");
    robot.Tap("Agree and start");
    robot.Until("skill_check");
    robot.Kill();
    robot.Until("skill_check");
    EXPECT_FALSE(robot.Shows("terms"));
}

TEST(FirstStart, AsksForConsentEvenIfThePlayerWasAwayMeanwhile) {
    robot::Robot robot(
        {.isNew = true, .answers = R"({"consent.update": {"default": {"value": "Required", "delay": 3}}})"});
    robot.Tap("Agree and start");
    // The answer takes 3 seconds and the game is hidden after 1, so it falls into the 40 seconds
    // away.
    robot.Do("wait 1; hide; wait 40; show");
    robot.Tap("Do not consent");
    robot.Until("skill_check");
}

}  // namespace
}  // namespace consent
