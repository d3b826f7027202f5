/*
 * Plays the request for a rating in a running game with a simulated store. AskedPlayer starts a
 * game with the wanted type of question and wins the first level in a way that reaches the second
 * rank, which is the moment the player is asked. The tests then answer, wait or leave, and look at
 * the opened address and at the calls to the store. One covers slow or silent stores, the other a
 * second win that must not bring the question back.
 */
#include <gtest/gtest.h>

#include "app/Game.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/container/Container.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "sdk/simulation/Simulation.h"

namespace meta {
namespace {

// Leaves the player so close to the second rank that the next win crosses the border.
void NearlyFillTheFirstRank(app::Game& game) {
    robot::Stored<statistics::StatisticsStorage>(game).Points.SetValue(299);
}

// The win leads out of the first rank, and the new one is celebrated.
void WinSecondRank(robot::Robot& robot) {
    robot::LevelPlayer player(robot);
    // The points are set before the last cell is filled, so the win counts on top of them.
    robot.Ask(NearlyFillTheFirstRank);
    player.SolveAllButOne();
    player.EnterRight();
    robot.Do("until final_screen; wait 6; tap 320,1090; wait 2");
}

// Gives the number of requests and launches, so "1 0" means that the store was asked but its
// review was never started.
std::string ReviewCalls(app::Game& game) {
    const auto& simulation = game.Services().Resolve<sdk::Simulation>();
    return std::to_string(simulation.CallsOf("review.request").size()) + " " +
           std::to_string(simulation.CallsOf("review.launch").size());
}

// A player who has just been asked, by this type of question.
struct AskedPlayer {
    explicit AskedPlayer(const char* type, const std::string& answers = {})
        : robot({.remote = Settings(type), .answers = answers}) {
        robot::LevelPlayer(robot).BeginFirstLevel();
        WinSecondRank(robot);
    }
    // Static because it is needed to construct the robot. rate_us opens with the first finished
    // level, while the other features are set so high that they can't get in the way. The type is
    // pasted into the JSON as it is, so it must not contain quotes.
    static std::string Settings(const std::string& type) {
        return R"({"features_activation_settings": {"battle": 9999, "rate_us": 1, "daily": 99, "daily_streak": 99, "events": 99},
                   "all_notes_settings": {}, "rate_us_settings": {"type": ")" +
               type + R"("}})";
    }
    robot::Robot robot;
};

TEST(RateUs, ASlowStoreGetsFiveSecondsAndNeverInterruptsALaterPuzzle) {
    // Eight seconds exceed the five the game waits, so the request is given up and the store's
    // page is opened.
    constexpr const char* Slow = R"({"review.request": {"default": {"delay": 8}}})";
    AskedPlayer patient("custom_and_native", Slow);
    patient.robot.Do("tap 'Rate the game'; gone rate_us_request; wait 5");
    EXPECT_NE(patient.robot.Ask(robot::LastOpenedAddress), "") << "the store's page helps instead";
    EXPECT_EQ(patient.robot.Ask(ReviewCalls), "1 0");

    // Four seconds would be in time, but the player leaves after half a second. When the answer
    // arrives, it must neither open a page nor show anything over the game.
    constexpr const char* Late = R"({"review.request": {"default": {"delay": 4}}})";
    AskedPlayer impatient("custom_and_native", Late);
    impatient.robot.Do("tap 'Rate the game'; wait 0.5; key escape; gone rate_us_request; wait 5");
    EXPECT_EQ(impatient.robot.Ask(robot::LastOpenedAddress), "");
    EXPECT_FALSE(impatient.robot.Shows("service_panel"));

    // The launch never reports back; after a whole minute the dialog must still react to a tap.
    AskedPlayer stuck("custom_and_native", R"({"review.launch": {"default": "never"}})");
    stuck.robot.Do("tap 'Rate the game'; wait 60; tap 'Not now'; gone rate_us_request");

    AskedPlayer busy("native", Late);
    busy.robot.Do("until main_screen; wait 5");
    EXPECT_EQ(busy.robot.Ask(ReviewCalls), "1 0") << "the store is asked, but shows nothing";
}

TEST(RateUs, ThePlayerIsAskedOnceAndNeverAgain) {
    // Each row holds a type, the dialog it shows, the player's answer and the last address
    // expected after it. The second row opens no address, as the store's own review is enough.
    const struct {
        const char* type;
        const char* dialog;
        const char* answer;
        const char* opened;
    } cases[] = {
        // The finger slides on to the fourth star.
        {"custom", "rate_us_dialog", "drag star2 star4 0.2; tap OK",
         R"({"address":"market://details?id=com.example.sudoku"})"},
        {"custom_and_native", "rate_us_request", "tap 'Rate the game'; tap 'Rate it'", ""},
    };
    for (const auto& [type, dialog, answer, opened] : cases) {
        SCOPED_TRACE(type);
        AskedPlayer asked(type);
        robot::Robot& robot = asked.robot;
        robot.Until(dialog);
        robot.Do(answer);
        robot.Do(std::string("gone ") + dialog);
        EXPECT_EQ(robot.Ask(robot::LastOpenedAddress), opened);

        robot.Do(
            "tap final_screen/home; until main_screen; kill; tap new_game; wait 0.5; tap Easy; until "
            "game_screen");
        robot::LevelPlayer(robot).WaitForInput();
        // Sets the points back to 299 and crosses the border again, even after the game was
        // killed. The question stays away just because the earlier answer was remembered.
        WinSecondRank(robot);
        EXPECT_FALSE(robot.Shows(dialog));
    }
}

}  // namespace
}  // namespace meta
