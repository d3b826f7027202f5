/*
 * Restarts a real game through the robot and checks how it counts visits, days, updates and
 * seconds played. The helpers run inside the game through Ask and pack several answers into one
 * text, so that one comparison covers them all.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "app/Game.h"
#include "core/session/ISessionInfo.h"
#include "core/session/PlaytimeStopwatch.h"
#include "engine/data/Files.h"
#include "robot/Robot.h"

namespace core {
namespace {

using robot::Robot;

std::string Visits(app::Game& game) {
    const auto& session = game.Services().Resolve<ISessionInfo>();
    return fmt::format("{} in {} days{}{}", session.SessionsCount(), session.DaysInGame(),
                       session.IsFirstSession() ? ", the first" : "",
                       session.IsFirstSessionAfterUpdate() ? ", updated" : "");
}

// The second argument changes the answer: for "1.40.9" the test below expects true with 2 and
// false with 3.
std::string Updates(app::Game& game) {
    const auto& session = game.Services().Resolve<ISessionInfo>();
    return fmt::format("{} {} {} {}", session.IsUpdateFrom("1.40.9", 2), session.IsUpdateFrom("1.40.9", 3),
                       session.IsUpdateFromBefore("1.41", 1), session.IsUpdateFromBefore("1.40", 1));
}

std::string SecondsPlayed(app::Game& game) {
    return std::to_string(game.Services().Resolve<IPlaytimeStopwatch>().Total());
}

TEST(Session, CountsVisitsAndTheDaysOnWhichThePlayerWasHere) {
    Robot robot;
    EXPECT_EQ(robot.Ask(Visits), "1 in 1 days, the first");
    robot.Restart();
    EXPECT_EQ(robot.Ask(Visits), "2 in 1 days");
    // Half a minute before midnight, so the later wait of 40 seconds reaches a new day within the
    // same visit.
    robot.Do("date 2025-03-15T23:59:30");
    robot.Restart();
    EXPECT_EQ(robot.Ask(Visits), "3 in 2 days");  // two days without a visit do not count
    robot.Wait(40);
    EXPECT_EQ(robot.Ask(Visits), "3 in 3 days");
}

TEST(Session, KnowsAnUpdateByItsVersion) {
    Robot robot;
    robot.Wait(0.1);
    engine::CreateFolder(robot.Options().folder + "/services");
    engine::WriteFile(robot.Options().folder + "/services/device.json", R"({"version": "1.41.0"})");
    robot.Restart();
    EXPECT_EQ(robot.Ask(Visits), "2 in 1 days, updated");
    EXPECT_EQ(robot.Ask(Updates), "true false true false");
    robot.Restart();
    // The mark of an update lasts for one session and is gone at the next start.
    EXPECT_EQ(robot.Ask(Visits), "3 in 1 days");
}

TEST(Session, CountsOnlyTheTimeThatThePlayerLooksAtTheGame) {
    Robot robot;
    const auto total = [&] { return std::stod(robot.Ask(SecondsPlayed)); };
    robot.Wait(8);  // the session begins when the game is loaded
    const double before = total();
    // Neither the 10 seconds without focus nor the 10 seconds hidden may count, so the total has
    // to stay within 0.1.
    robot.Do("blur; wait 10; hide; wait 10; show; focus");
    EXPECT_NEAR(total(), before, 0.1);
    robot.Wait(5);
    EXPECT_NEAR(total(), before + 5, 0.1);
    robot.Restart();
    // The total is carried over the restart and does not begin again at zero.
    EXPECT_NEAR(total(), before + 5, 0.1);
}

}  // namespace
}  // namespace core
