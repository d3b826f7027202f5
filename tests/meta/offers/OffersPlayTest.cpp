/*
 * Plays the hints offer through the whole running game, the way a player meets it. A robot
 * finishes or prepares levels, taps the plate and the dialog, and reads the texts on the screen.
 * The first test follows a video from the plate to the added hints, the second follows the
 * countdown over restarts, a lost connection and the end of the offer.
 */
#include <gtest/gtest.h>

#include "app/Game.h"
#include "data/storage/GenericStorage.h"
#include "engine/container/Container.h"
#include "meta/offers/OffersStorage.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"

namespace meta {
namespace {

TEST(Offers, AVideoBringsHints) {
    // With always_active set, the offer comes after the very first level, with no need to run out
    // of hints.
    robot::Robot robot(
        {.remote =
             R"({"offers_settings": {"enabled": true, "always_active": true, "hints": {"enabled": true}}})"});
    robot::LevelPlayer player(robot);
    player.BeginFirstLevel();
    player.SolveAllButOne();
    player.EnterRight();
    robot.Until("offer_plate");
    robot.Wait(0.5);
    // The offer lasts 24 hours and some moments have already passed, so the hours and minutes read
    // 23:59.
    EXPECT_EQ(robot.Text("offer_time"), "23:59");
    robot.Tap("offer_plate");
    robot.Until("offer_dialog");
    robot.Wait(0.5);
    EXPECT_EQ(robot.Text("offer_dialog/message"), "Get 3 hints  for watching a short video.");
    const std::string hints = robot.Text("item_amount");
    robot.Tap("take");

    robot.Until("receive_dialog");
    robot.Wait(0.5);
    EXPECT_FALSE(robot.Shows("offer_plate"));
    // The shown amount stays as it was until the player taps continue; the three hints are added
    // to the display after that.
    EXPECT_EQ(robot.Text("item_amount"), hints);
    robot.Tap("receive_dialog/continue");
    robot.Wait(1.8);
    EXPECT_EQ(robot.Text("item_amount"), std::to_string(std::stoi(hints) + 3));
    robot.Do("gone receive_dialog");
}

// Sets up a player without hints who has finished three levels that way. The caller restarts the
// game afterwards, so the offer is decided on these stored values.
void DoWithoutHints(app::Game& game) {
    robot::Stored<data::GenericStorage>(game).Hints.SetValue(0);
    robot::Stored<OffersStorage>(game).LevelsWithoutRewardedHints.SetValue(3);
}

TEST(Offers, ThePlateOfTheMainScreenCountsDownUntilTheOfferIsOver) {
    // A fixed start at 10:00 makes the countdown predictable: the offer ends around 10:00 on the
    // next day.
    robot::Robot robot({.utcTicks = engine::DateTime(2026, 3, 1, 10, 0, 0).Ticks()});
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot.Ask(DoWithoutHints);
    robot.Do("restart; until offer_plate; wait 0.5");
    EXPECT_EQ(robot.Text("offer_plate"), "x3 23:59");

    robot.Do("tap offer_plate; offline; wait 12; tap take; until 'You seem to be offline'; wait 2");
    EXPECT_TRUE(robot.Shows("offer_dialog")) << "no video, no hints";
    robot.Do("online; key escape; gone offer_dialog");

    // Four and a half of the 24 hours are gone at 14:30, which leaves 19:30, also after the game
    // was killed.
    robot.Do("date 2026-03-01T14:30:00; kill; until offer_plate; wait 0.5");
    EXPECT_EQ(robot.Text("offer_time"), "19:30");
    robot.Do("open StatisticsScreenView; gone main_screen; tap bottom_panel/home; gone statistics_screen");
    // The clock passes the end of the offer while its dialog is open, so the plate goes but the
    // dialog can still be used.
    robot.Do("tap offer_plate; until offer_dialog; date 2026-03-02T10:01:00; gone offer_plate");
    // A player who has come this far gets what was promised.
    robot.Do("wait 12; tap take; tap receive_dialog/continue; wait 1.8");
    EXPECT_EQ(robot.Text("item_amount"), "3");
    robot.Do("gone receive_dialog");
    EXPECT_FALSE(robot.Shows("offer_plate"));
}

}  // namespace
}  // namespace meta
