#include <gtest/gtest.h>

#include "app/Game.h"
#include "core/session/ISessionInfo.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/DateTime.h"
#include "robot/LevelPlayer.h"
#include "robot/Survivor.h"

namespace robot {
namespace {

using namespace engine;

// Since the first start, and on how many of them the game was played.
std::string Days(app::Game& game) {
    const auto& general =
        *game.Services().Resolve<statistics::IStatisticsManager>().Get<statistics::IGeneralStatistics>();
    return std::to_string(general.DaysSinceInstall()) + " " +
           std::to_string(game.Services().Resolve<core::ISessionInfo>().DaysInGame());
}

TEST(WrongClock, LeavesTheLevelItsTimeAndThePlayerHisPoints) {
    Robot robot({.isNew = true});
    Survivor survivor(robot);
    survivor.Arrive();
    survivor.Win();
    survivor.ComeToBoard();
    const std::string progress = survivor.Progress();
    const struct {
        const char* move;
        const char* days;
    } moves[] = {
        {"date 2026-03-12T09:00:00", "366 2"},
        {"date 2024-03-12T09:00:00", "0 2"},
        {"date 2024-03-12T09:00:00; kill", "0 2"},
        {"hide; date 2025-03-12T10:00:00; show", "1 3"},
    };
    for (const auto& [move, days] : moves) {
        SCOPED_TRACE(move);
        const int time = LevelPlayer(robot).Time();
        robot.Do(move);
        survivor.Arrive();
        survivor.ComeToBoard();
        EXPECT_NEAR(LevelPlayer(robot).Time(), time, 10);
        EXPECT_EQ(survivor.Progress(), progress);
        EXPECT_EQ(robot.Ask(Days), days);
    }
    survivor.Win();
}

TEST(WrongClock, MakesNoOfferAndNoPauseAfterItLastAYear) {
    // No calendar holds such hours, so the usual 24 and 12 count.
    Robot robot({.utcTicks = DateTime(2026, 3, 12).Ticks(), .isNew = true, .remote = R"({"offers_settings": {
        "enabled": true, "always_active": true, "hints": {"enabled": true},
        "timer_hours": 2000000000, "offer_repeat_hours": 2000000000}})"});
    const auto offerAfterStart = [&](DateTime time) {
        robot.Quit();
        robot.Options().utcTicks = time.Ticks();
        robot.Do("start");
        Survivor(robot).Arrive();
        return robot.Shows("offer_time") ? robot.Text("offer_time") : "none";
    };
    Survivor(robot).Arrive();
    Survivor(robot).Win();
    EXPECT_EQ(robot.Text("offer_time"), "23:59");
    robot.Do("date 2025-03-12T00:00:00; wait 2");
    EXPECT_EQ(robot.Text("offer_time"), "23:59");
    EXPECT_EQ(offerAfterStart(DateTime(2024, 3, 12)), "23:59");

    EXPECT_EQ(offerAfterStart(DateTime(2024, 3, 13, 1)), "none") << "it has run out";
    EXPECT_EQ(offerAfterStart(DateTime(2023, 3, 13, 1)), "none");
    EXPECT_EQ(offerAfterStart(DateTime(2023, 3, 13, 14)), "23:59");
}

}  // namespace
}  // namespace robot
