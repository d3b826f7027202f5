/*
 * Plays the events feature through the robot: opening it by winning levels, paying prizes, taking
 * over values kept under old keys, and pointing at an event's button. The free functions run
 * inside the game through Ask and either prepare its services or return their state as text, which
 * the test then compares. Taps, waits and clock jumps go through Do between those calls. The
 * statistics test needs no game and adds up two hand-made counts.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>

#include "core/eventmachine/SampleEvents.h"
#include "core/features/IFeaturesActivator.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "engine/scene/Library.h"
#include "engine/scene/World.h"
#include "features/events/EventsFeatureActivator.h"
#include "features/events/EventsStatistics.h"
#include "features/events/MainScreenButton.h"
#include "features/events/MainScreenEventsScroll.h"
#include "features/events/UnlockEventsDialog.h"
#include "features/events/difficulty/IEventsDifficultyService.h"
#include "features/events/rewards/RewardsDispatcher.h"
#include "robot/walks/Steps.h"
#include "services/analytics/LoggedReports.h"
#include "ui/kit/buttons/BaseButton.h"

namespace events {
namespace {

using core::March;
using testing::ElementsAre;

// Five levels are won, and a feature with events on Tuesdays waits for the sixth.
std::string EnterSample(app::Game& game) {
    engine::Container& services = game.Services();
    auto& time = services.Resolve<core::ITimeProvider>();
    // Static, because the source has to outlive this call once it has entered the game. It is
    // built on the first call from that game's services, so this function serves one game per
    // process.
    static core::SampleSource<core::SampleEvent> source(time, services.Resolve<data::IDatabase>(), "sample",
                                                        {{engine::DayOfWeek::Tuesday}, 48});
    // Asked anew at each call, so the source comes alive as soon as the feature's activator does.
    source.IsEnabled = [&] {
        return services.Resolve<core::IFeaturesActivator>().IsActive<EventsFeatureActivator>();
    };
    source.Enter(services.Resolve<core::EventsAggregator>(),
                 services.Resolve<core::IEventSerializersProvider>(),
                 services.Resolve<core::IEventRunnerFactory>(), time);
    // Eight wins are written straight into the statistics, so the level won later in the test is
    // the ninth.
    services.Resolve<statistics::IStatisticsManager>().Get<statistics::ICoreLevelStatistics>()->SetStats(
        model::ComplexityType::Medium, 8);
    // Nothing may be stored while the feature is closed; the test expects the empty answer here.
    services.Resolve<core::IEventMachineRunner>().AggregateEvents();
    return services.Resolve<core::IEventMachineStorage>().HasValue() ? "stored" : "";
}

// An empty answer means that the event machine holds no event called "sample".
std::string SampleState(app::Game& game) {
    const auto event = game.Services().Resolve<core::IEventMachine>().TryGetEvent("sample");
    return event ? engine::EnumExtensions<core::EventState>::ToString(event->State()) : "";
}

TEST(EventsPlay, TheNinthWinOpensEventsAndTheClockDoesTheRest) {
    robot::Robot robot({.utcTicks = March(core::Monday, 12).Ticks()});
    robot::LevelPlayer(robot).BeginFirstLevel();
    EXPECT_EQ(robot.Ask(EnterSample), "");
    robot::WinLevel(robot);
    robot.Until("final_screen");
    EXPECT_EQ(robot.Ask(SampleState), "Preparation");
    // 5 March 2025 is a Wednesday, the day after the Tuesday on which the event begins, so the
    // clock lands inside it. The short wait lets the game notice the jump.
    robot.Do("date 2025-03-05T12:00:00; wait 0.1");
    EXPECT_EQ(robot.Ask(SampleState), "Active");
}

// Gives hints, spare lives and "all notes" boosters in this order; the expected text relies on it.
std::string Currencies(app::Game& game) {
    const auto& stored = robot::Stored<data::GenericStorage>(game);
    return fmt::format("{} {} {}", stored.Hints.Value(), stored.BonusLives.Value(),
                       stored.AllNotesCount.Value());
}

TEST(EventsPlay, APrizeIsPaidIntoItsCurrencies) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    robot.Ask([](app::Game& game) {
        // All three start from the same 10, so the three different amounts of the prize show which
        // one went where: 10 + 3, 10 + 2 and 10 + 1.
        auto& stored = robot::Stored<data::GenericStorage>(game);
        for (auto* currency : {&stored.Hints, &stored.BonusLives, &stored.AllNotesCount})
            currency->SetValue(10);
        const RewardsBundle prize{{CurrencyRewardConfig{"hint", 3}, CurrencyRewardConfig{"coins", 9},
                                   BoosterRewardConfig{30}, CurrencyRewardConfig{"bonus_live", 2},
                                   CurrencyRewardConfig{"booster_all_notes", 1}}};
        game.Services().Resolve<IRewardsDispatcher>().Claim(&prize);
        // A place without a prize may hand over a null bundle; it must change nothing.
        game.Services().Resolve<IRewardsDispatcher>().Claim(nullptr);
    });
    // The game is killed after a single step, so the amounts read next are those that had already
    // reached the storage.
    robot.Do("step 1; kill");
    EXPECT_EQ(robot.Ask(Currencies), "13 12 11");
}

TEST(EventsPlay, WhatAnOldVersionKeptIsTakenOver) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    // Writes the old keys directly, together with the version that is said to have run last. Only
    // the end time of the tutorial event is set, not TutorialEventStarted, which must be true
    // after the restart all the same.
    robot.Ask([](app::Game& game) {
        auto& values = game.Services().Resolve<data::IStorage>();
        values.SetData<std::string>("app_last_launch_version", "1.15.2");
        values.SetData<bool>("competition_tutorial_shown_db", true);
        values.SetData<int>("competition_difficulty_modifier_db", 2);
        robot::Stored<EventsStorage>(game).TutorialEventEndTime.SetValue(March(1));
    });
    robot.Restart();
    EXPECT_EQ(robot.Ask([](app::Game& game) {
        const auto& flags = robot::Stored<EventsStorage>(game);
        auto& values = game.Services().Resolve<data::IStorage>();
        auto& difficulty = game.Services().Resolve<IEventsDifficultyService>();
        // The step down tells the kept value from the default: 2 - 0.5 = 1.5, while the default
        // 1.5 would end at 1. The last word is false when both old keys are gone.
        difficulty.Decrease();
        return fmt::format("{} {} {} {}", flags.IsTutorialShown.Value(), flags.TutorialEventStarted.Value(),
                           difficulty.GetModifier(),
                           values.HasKey("competition_tutorial_shown_db") ||
                               values.HasKey("competition_difficulty_modifier_db"));
    }),
              "true true 1.5 false");
}

TEST(EventsStatistics, TheCountsOfAllFeaturesAreAddedUp) {
    // Stands in for the statistics of one feature, with fixed numbers. The sums are 1 + 2 = 3
    // started and 0 + 1 = 1 completed.
    struct Counts final : statistics::IAggregatedStatistics<IEventStatistics> {
        Counts(int started, int completed) : started(started), completed(completed) {}
        int StartedCount() const override { return started; }
        int CompletedCount() const override { return completed; }
        int started, completed;
    } races(1, 0), postcards(2, 1);
    const EventsStatistics total(EventsStatistics::Members{{&races, &postcards}});
    EXPECT_EQ(total.StartedCount(), 3);
    EXPECT_EQ(total.CompletedCount(), 1);
}

// Looks through the roots of the current world and returns the first strip found. It throws when
// there is none, so that callers can use the reference without a check.
MainScreenEventsScroll& EventsStrip() {
    for (engine::Node* root : engine::World::Current().Roots()) {
        if (auto* strip = root->FindDown<MainScreenEventsScroll>()) return *strip;
    }
    throw std::runtime_error("there is no strip");
}

// Five buttons, of which the last lies beyond the edge of the screen.
void FillStrip(app::Game& game) {
    engine::Node& strip = EventsStrip().GetNode();
    strip.SetActive(true);
    const auto view = game.Services().Resolve<engine::Library>().GetTemplate("meta/main/EventTile");
    core::EventList events;
    for (int i = 1; i <= 5; ++i) {
        engine::Node& tile = view.Create(game.Services(), strip.FindNode("events_row"));
        // PointAtLastTile and the robot's taps find the button by this name.
        tile.SetName(fmt::format("tile{}", i));
        tile.Add<DailyMainScreenButton>();
        events.push_back(std::make_shared<core::TimedEvent>("sample", March(1), March(2)));
    }
    // The events are handed over in one call, after the row has all its buttons.
    game.Services().Resolve<core::IEventMachine>().AddEvents(events);
}

// Opens the dialog that points at the fifth button. EventName becomes part of the report's key,
// "tutorial_space_race", and TutorialName is the value reported when the player taps the button
// itself.
void PointAtLastTile(app::Game& game) {
    UnlockEventsDialogSettings settings;
    settings.Button = EventsStrip().GetNode().FindNode("tile5")->Find<ui::BaseButton>();
    settings.EventName = "space_race";
    settings.TutorialName = "race";
    settings.Message = "A race has begun";
    game.Services().Resolve<ui::IDialogsManager>().Open<UnlockEventsDialog>(settings);
}

TEST(EventsPlay, ThePointerBringsItsButtonIntoViewAndReportsTheAnswer) {
    robot::Robot robot;
    robot::LevelPlayer(robot).BeginFirstLevel();
    analytics::LogReports(robot);
    robot.Do("restart; until main_screen; wait 1");
    robot.Ask(FillStrip);
    robot.Wait(0.2);
    // The first answer taps the button where the dialog has lifted it, the second taps elsewhere.
    // Waiting until the dialog is gone keeps the reports of the two rounds apart.
    for (const char* answer : {"tap lifted/tile5", "tap 320,100"}) {
        robot.Ask(PointAtLastTile);
        robot.Do("until 'A race has begun'; wait 0.5");
        robot.Do(answer);
        robot.Do("gone unlock_events");
    }
    const auto report = [](const char* value) {
        // Doubled braces are fmt's way to print one, so "open" gives
        // {"tutorial_space_race":"open"}.
        return fmt::format(R"({{"tutorial_space_race":"{}"}})", value);
    };
    // Each round opens and closes once; between these comes "race" for the button and "okay" for
    // the tap beside it.
    EXPECT_THAT(analytics::LoggedReports(robot, R"({"tutorial_space_race")"),
                ElementsAre(report("open"), report("race"), report("close"), report("open"), report("okay"),
                            report("close")));
}

}  // namespace
}  // namespace events
