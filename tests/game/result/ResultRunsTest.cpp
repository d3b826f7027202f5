/*
 * Runs the whole game through the robot to see the result screen in use. One test finishes a level
 * and measures how soon the buttons answer; the other stores unreadable results, kills the game
 * and expects the main screen at the next start.
 */
#include <gtest/gtest.h>

#include "app/Game.h"
#include "data/storage/IDatabase.h"
#include "engine/base/DateTime.h"
#include "game/result/FinalScreenStorage.h"
#include "robot/LevelPlayer.h"
#include "robot/Questions.h"

namespace game {
namespace {

using robot::LevelPlayer;
using robot::Robot;

std::int64_t Ticks(Robot& robot) {
    return std::stoll(robot.Do("clock"));
}

TEST(ResultRuns, TheButtonsWorkSoonAndATapSkipsNothing) {
    Robot robot;
    LevelPlayer player(robot);
    player.BeginFirstLevel();
    player.SolveAllButOne();
    player.EnterRight();
    robot.Until("final_screen");
    const std::int64_t begin = Ticks(robot);
    robot.Do("wait 0.4; tap 320,1000; wait 0.5");
    // The tap came while the points were still counting. Had it skipped the animation, the final
    // text would stand here already.
    EXPECT_NE(robot.Text("rank/points"), "100 / 300");
    player.WaitForInput();
    EXPECT_LT(Ticks(robot) - begin, 2.5 * engine::TimeSpan::TicksPerSecond);
    EXPECT_EQ(robot.Text("rank/points"), "100 / 300");
    robot.Tap("New game");
    robot.Wait(0.4);
    robot.Tap("Hard");
    robot.Until("board");
}

// The index is a template parameter, so both versions are plain functions of one type and fit into
// the list that the test loops over.
template <int Index>
void StoreBroken(app::Game& game) {
    // The first text breaks off in the middle, the second is valid JSON with a day far out of
    // range.
    static constexpr const char* Results[] = {R"({"Level":)", R"({"_day": 99999999999})"};
    robot::Stored<FinalScreenStorage>(game).Json.SetValue(Results[Index]);
}

TEST(ResultRuns, ABrokenResultEndsAtTheMainScreen) {
    Robot robot;
    // Announced before the broken results are stored, since the complaint comes with the restart.
    robot.ExpectComplaint("the saved result cannot be read");
    robot.Until("how_to_play_dialog");
    for (const auto store : {StoreBroken<0>, StoreBroken<1>}) {
        robot.Ask(store);
        robot.Wait(0.1);
        robot.Kill();
        robot.Until("main_screen");
        EXPECT_FALSE(robot.Shows("final_screen"));
    }
}

}  // namespace
}  // namespace game
