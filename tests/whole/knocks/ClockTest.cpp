/*
 * Moves the game's clock and time zone about and checks that the player neither loses nor gains by
 * it. The WrongClock tests jump by a year in both directions, with the game running, hidden,
 * killed or closed. The other tests use Abroad, which prepares a player with open events at a
 * given UTC moment and reads the puzzle, the streak and the number of active events back as one
 * text. LocalDays crosses two midnights in several zones, and the last test flies over the date
 * line and back.
 */
#include <gmock/gmock.h>

#include "app/Game.h"
#include "core/session/ISessionInfo.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/base/DateTime.h"
#include "engine/data/json/Json.h"
#include "features/battle/BattleSteps.h"
#include "features/collections/streaks/StreakSteps.h"
#include "features/events/races/RaceSteps.h"
#include "meta/daily/DailySteps.h"
#include "meta/history/HistorySteps.h"
#include "robot/LevelPlayer.h"
#include "robot/Survivor.h"
#include "robot/Veteran.h"

namespace robot {
namespace {

using namespace engine;
using testing::HasSubstr;
using testing::StartsWith;

// Returns the days since the first start, and on how many of them the game was played.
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
    // The moves build on each other and are not undone. The first one adds a second day of play,
    // the two in 2024 add none, and the return to 2025 adds the third. A clock that stands before
    // the first start gives 0 days since then, not a negative number.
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
        // The level's time is taken anew before each move, while the progress is compared with the
        // one from before the loop, so that small losses could not add up unseen.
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
    // These hours are too large for any calendar, so the defaults of 24 and 12 apply.
    Robot robot({.utcTicks = DateTime(2026, 3, 12).Ticks(), .isNew = true, .remote = R"({"offers_settings": {
        "enabled": true, "always_active": true, "hints": {"enabled": true},
        "timer_hours": 2000000000, "offer_repeat_hours": 2000000000}})"});
    // Changes the clock while the game is closed, unlike the date command below, which changes it
    // under the running game. The result is "none" when no offer is shown.
    const auto offerAfterStart = [&](DateTime time) {
        robot.Quit();
        robot.Options().utcTicks = time.Ticks();
        robot.Do("start");
        Survivor(robot).Arrive();
        return robot.Shows("offer_time") ? robot.Text("offer_time") : "none";
    };
    Survivor(robot).Arrive();
    Survivor(robot).Win();
    EXPECT_EQ(robot.Text("offer_time"), "23 h");
    robot.Do("date 2025-03-12T00:00:00; wait 2");
    EXPECT_EQ(robot.Text("offer_time"), "23 h");
    EXPECT_EQ(offerAfterStart(DateTime(2024, 3, 12)), "23 h");

    // 25 hours after the last start the offer of 24 hours is over and the pause of 12 hours
    // begins. A year back, at 01:00, the pause still holds. At 14:00 that day, 13 hours later, it
    // is over and a new offer starts, so the jump has not made the pause a year longer.
    EXPECT_EQ(offerAfterStart(DateTime(2024, 3, 13, 1)), "none") << "it has run out";
    EXPECT_EQ(offerAfterStart(DateTime(2023, 3, 13, 1)), "none");
    EXPECT_EQ(offerAfterStart(DateTime(2023, 3, 13, 14)), "23 h");
}

// A player whose events all begin on Saturday, and end with the week of battles on Monday at 00:00.
struct Abroad {
    // No bot reaches the goal of these races, which would lead away from the hub.
    static std::string Settings() {
        constexpr int Saturday = 6;
        Json settings = Json::Parse(Veteran::Settings(Saturday));
        for (const char* race : {"climb_race_settings", "dive_race_settings"})
            settings[race]["stages"].Items()[0]["levels"] = 500;
        return settings.ToText();
    }

    // The moment is given in UTC, and the zone decides which local day it falls on.
    Abroad(const std::string& zone, DateTime utc)
        : robot({.utcTicks = utc.Ticks(), .timeZone = zone, .remote = Settings()}) {
        robot.Until("game_screen");
        robot.Ask(meta::CountLevels<1, 1>);
        robot.Ask([](app::Game& game) {
            Stored<daily::DailyStorage>(game).IsUnlocked.SetValue(true);
            Stored<daily::DailyStorage>(game).IsTutorialShown.SetValue(true);
            races::OpenEvents(game);
        });
        Restart();
        robot.Ask(battle::SetWeek<1, 0>);
    }

    void Restart() { robot.Do("restart; step 30 0.1; until main_screen"); }
    // Only the zone changes, not the moment. It is an option of the session, so the game is
    // restarted with it.
    void FlyTo(const std::string& zone) {
        robot.Options().timeZone = zone;
        Restart();
    }
    // The 15 steps of 0.1 let 1.5 seconds pass after the jump. A caller that goes to 3 seconds
    // before midnight is therefore still on the old day, and 30 more steps take him over it.
    void GoTo(DateTime utc) { robot.Do("date " + utc.ToText("yyyy-MM-ddTHH:mm:ss") + "; step 15 0.1"); }
    // Marks the day as won for the streak and for the puzzle directly, without playing a level.
    void WinToday() {
        robot.Ask(streaks::RegisterToday);
        robot.Ask([](app::Game& game) {
            daily::ManagerOf(game).SetDayCompleted(daily::ManagerOf(game).CurrentDay(), true);
        });
    }

    std::string Today() {
        return robot.Ask([](app::Game& game) {
            const auto& machine = game.Services().Resolve<core::IEventMachine>();
            data::IDailyManager& puzzles = daily::ManagerOf(game);
            return fmt::format(
                "puzzle {}, streak {}, {} events", puzzles.IsCompleted(puzzles.CurrentDay()) ? "won" : "open",
                streaks::ServiceOf(game).CurrentDays(),
                std::ranges::count(machine.GetAllEvents(), core::EventState::Active, &core::IEvent::State));
        });
    }

    void ExpectCountdowns(const std::string& time,
                          std::vector<std::string> tiles = {"postcards", "paper_tile", "climb_race",
                                                            "dive_race"}) {
        for (const std::string& tile : tiles)
            EXPECT_THAT(robot.Text("events_row/" + tile), HasSubstr(time)) << tile;
    }

    Robot robot;
};

// The date is the local Saturday at 00:00, and the offsets are local time minus UTC. There are two
// of them because the clocks may change during the night to Sunday.
struct Weekend {
    const char* zone;
    DateTime saturday;
    int offsetOnSaturday;  // in hours
    int offsetOnSunday;
};

class LocalDays : public testing::TestWithParam<Weekend> {};

TEST_P(LocalDays, EndAtMidnightForThePuzzleTheStreakAndAllEvents) {
    const auto [zone, saturday, offsetOnSaturday, offsetOnSunday] = GetParam();
    // Local midnights as UTC moments. For Berlin the first is 25 October, 22:00 (24 - 2 hours
    // after the date) and the second 26 October, 23:00 (48 - 1), so this Sunday has 25 hours. In
    // Santiago it has 23.
    const DateTime firstMidnight = saturday.AddHours(24 - offsetOnSaturday);
    const DateTime secondMidnight = saturday.AddHours(48 - offsetOnSunday);
    Abroad player(zone, firstMidnight.AddMinutes(-1));
    player.GoTo(firstMidnight.AddSeconds(-3));
    EXPECT_THAT(player.robot.Text("day_caption"), StartsWith("Saturday"));
    player.WinToday();
    EXPECT_EQ(player.Today(), "puzzle won, streak 1, 5 events");
    player.robot.Do("step 30 0.1");
    EXPECT_EQ(player.Today(), "puzzle open, streak 1, 5 events");
    EXPECT_THAT(player.robot.Text("day_caption"), StartsWith("Sunday"));

    // The clocks change in between.
    player.robot.Do("hide");
    player.GoTo(firstMidnight.AddHours(3.5));
    player.robot.Do("show");
    player.WinToday();
    player.Restart();
    // After 3.5 hours of a Sunday of 24 hours, 20.5 are left, which a running countdown shows as
    // 20 h 29. The difference of the offsets makes that 21 h 29 in Berlin and 19 h 29 in Santiago.
    player.ExpectCountdowns(fmt::format("{} h 29", 20 + offsetOnSaturday - offsetOnSunday));
    player.GoTo(secondMidnight.AddSeconds(-3));
    EXPECT_EQ(player.Today(), "puzzle won, streak 2, 5 events");
    player.robot.Do("step 30 0.1");
    EXPECT_EQ(player.Today(), "puzzle open, streak 2, 0 events");
}

// In Santiago the hour after midnight is left out.
INSTANTIATE_TEST_SUITE_P(Zones, LocalDays,
                         testing::Values(Weekend{"Pacific/Kiritimati", DateTime(2025, 3, 15), 14, 14},
                                         Weekend{"Pacific/Pago_Pago", DateTime(2025, 3, 15), -11, -11},
                                         Weekend{"America/Santiago", DateTime(2025, 9, 6), -4, -3},
                                         Weekend{"Europe/Berlin", DateTime(2025, 10, 25), 2, 1}));

// The player travels from Sunday, 00:30, to Friday, 23:30, and back.
TEST(Zones, AJourneyOverTheDateLineCostsNothingAndGivesNothingTwice) {
    // 10:30 UTC is 00:30 on Sunday at +14 hours and 23:30 on Friday at -11 hours. The moment stays
    // the same on both flights, and only the local date changes.
    Abroad player("Pacific/Kiritimati", DateTime(2025, 3, 15, 10, 30));
    player.WinToday();
    player.FlyTo("Pacific/Pago_Pago");
    EXPECT_THAT(player.robot.Text("day_caption"), StartsWith("Friday"));
    player.WinToday();
    EXPECT_EQ(player.Today(), "puzzle won, streak 1, 5 events");
    // The competition goes by local time, and the other events end at the moment that was promised.
    player.ExpectCountdowns("2 d 0 h", {"paper_tile"});
    player.ExpectCountdowns("23 h 29", {"postcards", "climb_race", "dive_race"});

    player.FlyTo("Pacific/Kiritimati");
    EXPECT_EQ(player.Today(), "puzzle won, streak 1, 5 events");
    player.ExpectCountdowns("23 h 29");

    player.FlyTo("Pacific/Pago_Pago");
    // This is one minute after the promised end, but only Saturday, 23:01, in Pago Pago. That
    // Saturday has not been won yet, so its puzzle is open.
    player.GoTo(DateTime(2025, 3, 16, 10, 1));
    EXPECT_EQ(player.Today(), "puzzle open, streak 1, 1 events") << "the competition has a day left";
}

}  // namespace
}  // namespace robot
