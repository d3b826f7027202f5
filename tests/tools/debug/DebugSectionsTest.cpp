#include <filesystem>
#include <gmock/gmock.h>

#include "core/time/TimeProvider.h"
#include "data/firebase/FirebaseStorage.h"
#include "data/storage/GenericStorage.h"
#include "engine/data/Files.h"
#include "features/battle/BattleSteps.h"
#include "features/events/competitions/CompetitionSteps.h"
#include "game/booster/BoosterSettings.h"
#include "robot/walks/Steps.h"
#include "tools/debug/DebugSteps.h"

namespace cheats {
namespace {

using robot::Stored;
using testing::StartsWith;

struct DebugSections : testing::Test {
    DebugSections() {
        robot::ReachMainScreen(robot);
        OpenDebugScreen(robot);
    }
    void SetDate(const char* day, const char* month, const char* year) {
        Enter(robot, "Д", day);
        Enter(robot, "Д row/М", month);
        Enter(robot, "Г", year);
    }
    std::string Today() {
        return robot.Ask([](app::Game&) { return core::TimeProvider::Now().ToText("yyyy-MM-dd"); });
    }
    void StartEasyLevel() {
        robot.Do("tap main_screen/new_game; wait 0.5; tap difficulty#1; wait 0.5");
        if (robot.Shows("start_dialog")) robot.Tap("start_dialog/start");
        robot.Do("until game_screen; wait 3");
    }

    robot::Robot robot{{.utcTicks = engine::DateTime(2026, 3, 10, 12, 0, 0).Ticks()}};
};

TEST_F(DebugSections, NumberFieldsTakeSumsKeepTheirBoundsAndIgnoreNonsense) {
    const std::pair<const char*, const char*> entries[] = {
        {"2*3", "6"},    {"x", "6"}, {"", "6"}, {"1/0", "6"}, {"-4", "0"}, {"99999999999", "2147483647"},
        {"(9-2)/2", "3"}};
    for (const auto& [typed, shown] : entries) EXPECT_EQ(Enter(robot, "Подсказки", typed), shown) << typed;
    EXPECT_EQ(Enter(robot, "Очки", "9223372036854775807"), "1000000000000");
    robot.Do("kill; until main_screen");
    OpenDebugScreen(robot);
    EXPECT_EQ(robot.Text("Подсказки/field") + " " + robot.Text("Очки/field"), "3 1000000000000");
}

TEST_F(DebugSections, TheNextLevelAndTheWinsAreSetAndOneDigitWins) {
    EXPECT_EQ(Enter(robot, "Easy", "120"), "120");
    EXPECT_EQ(Enter(robot, "Easy", "-5"), "120");
    Flip(robot, "Последний шаг на уровне");
    robot.Do("key escape; gone debug_screen");
    StartEasyLevel();
    robot::LevelPlayer player(robot);
    player.WaitForInput();
    EXPECT_THAT(player.State(), testing::HasSubstr(R"("index":120)"));
    player.EnterRight();
    robot.Do("until final_screen; wait 4");

    OpenDebugScreen(robot);
    EXPECT_EQ(robot.Text("Easy/field"), "121");
    robot.Tap("Easy row/+");
    EXPECT_EQ(robot.Ask([](app::Game& game) {
        const auto& wins = Stored<statistics::StatisticsStorage>(game).CurrentWinStreak;
        return std::to_string(wins.Get(model::ComplexityType::Easy));
    }),
              "121");
}

TEST_F(DebugSections, TheClockRunsOnFromTheAppliedDayAndBeginsThereAfterARestart) {
    Flip(robot, "Использовать настройки");
    SetDate("31", "2", "2025");
    Press(robot, "Применить");
    robot.Wait(0.1);
    EXPECT_EQ(robot.Text("Д/field"), "28");
    EXPECT_TRUE(robot.Shows("Friday"));
    EXPECT_THAT(robot.Text("Настройки времени"), testing::HasSubstr("Текущее время: 28.02.2025 "));
    EXPECT_THAT(robot.Ask([](app::Game& game) {
        return Stored<statistics::StatisticsStorage>(game).FirstSession.Value().ToIso();
    }),
                StartsWith("2025-02-28"));

    robot.Do("hide; wait 86400; show");
    EXPECT_EQ(Today(), "2025-03-01");
    robot.Do("restart; until main_screen");
    EXPECT_EQ(Today(), "2025-02-28");
    OpenDebugScreen(robot);
    Press(robot, "Сбросить");
    EXPECT_EQ(Today(), "2026-03-11");
}

// Returns a line for each event, with its first day and its state, and the player's wins of the battle week.
std::string EventsAndWins(app::Game& game) {
    std::string text;
    for (const core::IEvent* event : game.Services().Resolve<core::IEventMachine>().GetAllEvents()) {
        text += fmt::format("{} {} {}\n", event->Name(),
                            dynamic_cast<const core::ITimedEvent&>(*event).StartTime().ToText("yyyy-MM-dd"),
                            static_cast<int>(event->State()));
    }
    return text + battle::Counts(game);
}

TEST_F(DebugSections, RunningEventsSurviveTheClocksReturnAtARestartAndAYearsJumpBothWays) {
    const auto jumpTo = [&](const char* year) {
        OpenDebugScreen(robot);
        Enter(robot, "Г", year);
        Press(robot, "Применить");
        robot.Wait(2);
    };
    Flip(robot, "Использовать настройки");
    robot.Ask([](app::Game& game) {
        events::OpenCompetitions(game.Services());
        battle::Unlock(game);
    });
    robot.Wait(1);
    robot.Ask(battle::SetWeek<3, 1>);
    robot.Ask(events::Score<900>);
    robot.Do("hide; wait 50000; show; wait 1");
    EXPECT_EQ(Today(), "2026-03-11");
    const std::string running = robot.Ask(EventsAndWins);
    EXPECT_THAT(running, testing::HasSubstr("space_race 2026-03-10 2\n"));
    EXPECT_THAT(running, testing::EndsWith("0:0 3:1"));

    robot.Do("restart; until main_screen; wait 1");
    EXPECT_EQ(Today(), "2026-03-10");
    EXPECT_EQ(robot.Ask(EventsAndWins), running);
    jumpTo("2025");
    robot.Do("restart; until main_screen; wait 1");
    EXPECT_EQ(Today(), "2025-03-10");
    EXPECT_EQ(robot.Ask(EventsAndWins), running);
    jumpTo("2026");
    EXPECT_EQ(robot.Ask(EventsAndWins), running);

    // A year ahead the events are completed, and their results still wait when the clock has returned.
    jumpTo("2027");
    const std::string completed = robot.Ask(EventsAndWins);
    EXPECT_THAT(completed, testing::HasSubstr("space_race 2026-03-10 3\n"));
    EXPECT_THAT(completed, testing::HasSubstr("battle 2026-03-09 3\n"));
    jumpTo("2026");
    robot.Do("restart; until main_screen");
    EXPECT_EQ(robot.Ask(EventsAndWins), completed);
    EXPECT_THAT(robot.Ask(events::CurrentStandings), testing::HasSubstr(" 900 #"));
}

TEST_F(DebugSections, TheGameStartsAtBothEndsOfTheCalendar) {
    Flip(robot, "Использовать настройки");
    for (const auto& [number, day] : {std::pair{"99999", "9999-12-31"}, {"0", "0001-01-01"}}) {
        SetDate(number, number, number);
        for (const char* part : {"Ч", "Ч row/М", "С"}) Enter(robot, part, number);
        Press(robot, "Применить");
        robot.Do("wait 2; restart; until main_screen; wait 2");
        EXPECT_EQ(Today(), day);
        OpenDebugScreen(robot);
    }
}

TEST_F(DebugSections, TheBoosterIsSwitchedForThisRunAndFirebaseForTheNext) {
    const auto switches = [](app::Game& game) {
        const bool booster =
            game.Services().Resolve<data::IConfigProvider<game::BoosterSettings>>().Get().Enabled;
        return std::to_string(booster) +
               std::to_string(Stored<data::FirebaseStorage>(game).InitializeFirebase);
    };
    EXPECT_EQ(robot.Ask(switches), "11");
    Flip(robot, "Двойные очки");
    robot.Tap("Аналитика");
    Flip(robot, "Firebase");
    EXPECT_EQ(robot.Ask(switches), "00");
    robot.AllowComplaint("Firebase");
    robot.Do("restart; until main_screen");
    EXPECT_EQ(robot.Ask(switches), "10");
}

struct DebugCrashes : testing::Test {
    DebugCrashes() {
        player.BeginFirstLevel();
        player.EnterRight();
        robot.Wait(1);
        level = player.State();
        OpenDebugScreen(robot, "Аналитика");
    }
    // Fails unless there is exactly one report.
    std::string TakeReport() {
        const std::string crashes = folder / "logs/crashes/";
        const std::vector<std::string> files = engine::ListFiles(crashes);
        if (files.size() != 1) return std::to_string(files.size()) + " reports";
        const std::string report = engine::ReadText(crashes + files[0]).value();
        std::filesystem::remove(crashes + files[0]);
        return report;
    }
    void Choose(const std::string& shown, const std::string& kind) {
        Press(robot, shown);
        robot.Do("scroll choice/panel -10; tap '" + kind + "'");
    }

    TempFolder folder;
    robot::Robot robot{{.folder = folder.Path()}};
    robot::LevelPlayer player{robot};
    std::string level;
};

TEST_F(DebugCrashes, EachErrorLeavesAReportAndTheGameGoesOn) {
    std::string shown = "NullReference";
    for (const auto& [kind, message] : {std::pair{"DivideByZero", "Divide by Zero Exception test"},
                                        {"NullReference", "Null Reference Exception test"},
                                        {"ArgumentOutOfRange", "exceptionType: 2"}}) {
        Choose(std::exchange(shown, kind), kind);
        robot.ExpectComplaint(message);
        Press(robot, "Ошибка");
        EXPECT_THAT(TakeReport(), StartsWith(message));
        robot.Do("key escape; gone debug_screen");
        OpenDebugScreen(robot, "Аналитика");
    }
    Press(robot, "ANR");
    EXPECT_THAT(TakeReport(), StartsWith("not responding for 15000 ms"));
}

TEST_F(DebugCrashes, EachCrashLeavesAReportAndTheLevelIsStillThere) {
    const std::pair<std::string, const char*> crashes[] = {{"AccessViolation", "access violation"},
                                                           {"FatalError", "terminated"},
                                                           {"Abort", "abort"},
                                                           {"PureVirtualFunction", "terminated"},
                                                           {"RuntimeAbort", "abort"},
                                                           {"EnvironmentFailFast", "Crash test"}};
    for (const auto& [kind, report] : crashes) {
        if (kind != "AccessViolation") Choose("AccessViolation", kind);
        EXPECT_THROW(Press(robot, "Крэш"), std::runtime_error) << kind;
        EXPECT_THAT(TakeReport(), StartsWith(report)) << kind;
        robot.Do("start; until main_screen");
        OpenDebugScreen(robot, "Аналитика");
    }
    robot.Do("key escape; tap main_screen/continue; until game_screen");
    player.WaitForInput();
    EXPECT_EQ(player.State(), level);
}

}  // namespace
}  // namespace cheats
