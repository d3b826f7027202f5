#include <gtest/gtest.h>

#include "app/Game.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/container/Container.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"
#include "sdk/simulation/Simulation.h"

namespace meta {
namespace {

void NearlyFillTheFirstRank(app::Game& game) {
    robot::Stored<statistics::StatisticsStorage>(game).Points.SetValue(299);
}

// The win leads out of the first rank, and the new one is celebrated.
void WinSecondRank(robot::Robot& robot) {
    robot::LevelPlayer player(robot);
    robot.Ask(NearlyFillTheFirstRank);
    player.SolveAllButOne();
    player.EnterRight();
    robot.Do("until final_screen; wait 6; tap 320,1090; wait 2");
}

TEST(RateUs, ThePlayerIsAskedOnceAndNeverAgain) {
    const struct {
        const char* type;
        const char* dialog;
        const char* answer;
        const char* opened;
    } cases[] = {
        // The finger slides on to the fourth star.
        {"custom", "rate_us_dialog", "drag star2 star4 0.2",
         R"({"address":"market://details?id=com.example.sudoku"})"},
        {"custom_and_native", "rate_us_request", "tap 'Rate the game'; tap 'Rate it'", ""},
    };
    for (const auto& [type, dialog, answer, opened] : cases) {
        SCOPED_TRACE(type);
        robot::Robot robot(
            {.remote =
                 R"({"features_activation_settings": {"battle": 9999, "rate_us": 1, "daily": 99, "daily_streak": 99, "events": 99},
                              "all_notes_settings": {}, "rate_us_settings": {"type": ")" +
                 std::string(type) + R"("}})"});
        robot::LevelPlayer player(robot);
        player.BeginFirstLevel();
        WinSecondRank(robot);
        robot.Until(dialog);
        robot.Do(answer);
        robot.Do(std::string("gone ") + dialog);
        EXPECT_EQ(robot.Ask(robot::LastOpenedAddress), opened);

        robot.Do(
            "tap final_screen/home; until main_screen; kill; tap new_game; wait 0.5; tap Easy; until "
            "game_screen");
        player.WaitForInput();
        WinSecondRank(robot);
        EXPECT_FALSE(robot.Shows(dialog));
    }
}

}  // namespace
}  // namespace meta
