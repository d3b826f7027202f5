/*
 * Checks which event a new player meets first and when each one is offered. Tests add features
 * with their starting days to a simulated game, call Start, move the clock and compare the list of
 * events as text. Start hands the filter the sources that exist at that moment, so features have
 * to be added before it.
 */
#include <set>

#include "core/eventmachine/MachineTest.h"
#include "features/events/schedule/TutorialEventFilter.h"

namespace events {
namespace {

using core::FirstEvent;
using core::March;

class EventScheduleTest : public core::MachineTest {
protected:
    using enum engine::DayOfWeek;

    void Start() {
        engine::All<ITutorialEventSource> sources;
        for (const auto& source : game->sources) sources.push_back(source.get());
        // The filter is built anew at each start, on the database of the current game, and is held
        // by the fixture so that it outlasts this call.
        game->aggregator.AddFilter(filter.emplace(sources, game->database));
        game->runner.Init();
    }
    void StartWithAllFive() {
        game->AddFeature<FirstEvent<1>>("paper", {Saturday});
        game->AddFeature<FirstEvent<2>>("climb", {Monday});
        game->AddFeature<FirstEvent<3>>("space", {Tuesday});
        game->AddFeature<FirstEvent<4>>("pictures", {Thursday});
        game->AddFeature<FirstEvent<5>>("dive", {Friday});
        Start();
    }

    std::optional<TutorialEventFilter> filter;
};

TEST_F(EventScheduleTest, TheEarliestWindowOfThisWeekThatIsNotOverCounts) {
    auto& source = game->AddFeature("race", {Thursday, Monday}, 72);
    const auto startAt = [&](engine::DateTime now) {
        game->clock.Time = now;
        const auto window = source.TryGetNextEventData();
        return window ? window->Start.Day() : 0;
    };
    // Monday the 3rd plus 72 hours ends as Thursday the 6th begins. On the 5th Monday's window is
    // still open, and on the 6th Thursday's takes over.
    EXPECT_EQ(startAt(March(5, 10)), 3);
    EXPECT_EQ(startAt(March(6)), 6);
    EXPECT_EQ(startAt(March(9, 10)), 0) << "on Sunday the next week is not seen yet";
    // A window that was already played is passed over, even while it is open.
    source.Played = March(3);
    EXPECT_EQ(startAt(March(3, 10)), 6);
    source.Config.StartingDays = {Sunday};
    EXPECT_EQ(startAt(March(3, 10)), 9);
    EXPECT_EQ(startAt({9999, 12, 31}), 0) << "that Sunday is beyond the calendar";
    EXPECT_EQ(startAt({1, 1, 1}), 7);
    // So long a window would end beyond the last date there is, and it is dropped instead of
    // overflowing.
    source.Config.DurationHours = std::numeric_limits<int>::max();
    EXPECT_EQ(startAt(March(3)), 0);
}

TEST_F(EventScheduleTest, AnEventIsAnnouncedADayAhead) {
    game->AddFeature("race", {Thursday});
    game->clock.Time = March(4, 23);
    Start();
    EXPECT_EQ(game->Events(), "");
    game->GoTo(March(5));
    EXPECT_EQ(game->Events(), "race Preparation 03-06; ");
}

TEST_F(EventScheduleTest, OnlyOneEventIsTheFirstAndItStartsToday) {
    game->clock.Time = March(6, 15);
    StartWithAllFive();
    EXPECT_EQ(game->Events(), "pictures Active 03-06; ");
    game->Frame();

    Kill();
    // The battle is no first event, so it runs beside the pictures, which are still active after
    // the kill.
    game->AddFeature("battle", {Monday}, 7 * 24);
    StartWithAllFive();
    game->GoTo(March(7, 12));
    EXPECT_EQ(game->Events(), "pictures Active 03-06; battle Active 03-03; paper Preparation 03-08; ")
        << "the dive race of Friday would start before the first event ends";
}

TEST_F(EventScheduleTest, OfTwoEqualOffersTheLaterWinsAndAFailingSourceOffersNothing) {
    game->AddFeature<FirstEvent<1>>("bad", {Monday}).IsEnabled = []() -> bool { core::Fail(); };
    game->AddFeature<FirstEvent<2>>("earlier", {Friday});
    game->AddFeature<FirstEvent<3>>("later", {Friday});
    Start();
    EXPECT_EQ(game->Events(), "later Active 03-03; ");
}

TEST_F(EventScheduleTest, WithoutAProposalOfTheChosenClassNothingIsChosen) {
    game->AddFeature<FirstEvent<1>>("over by now", {Tuesday}, 2);
    game->AddFeature<FirstEvent<2>>("other", {Friday});
    Start();
    EXPECT_EQ(game->Events(), "other Active 03-03; ");
    EXPECT_FALSE(game->flags.TutorialEventStarted);
}

TEST_F(EventScheduleTest, OnAnyDayOneEventStartsAtOnceAndAllFiveWithinEightDays) {
    for (int day = 3; day <= 9; ++day) {
        // Every day gets a folder of its own, so no choice saved for the day before can decide
        // this one.
        game.emplace(*folder / std::to_string(day));
        game->clock.Time = March(day, 20);
        StartWithAllFive();
        EXPECT_EQ(game->machine.GetAllEvents().size(), 1) << day;
        std::set<std::string> met;
        // The clock moves in steps of 4 hours, and the set gathers the names of the events found
        // active on the way.
        for (int hours = 0; hours <= 8 * 24; hours += 4) {
            game->GoTo(March(day, 20).AddHours(hours));
            for (const core::IEvent* event : game->machine.GetAllEvents()) {
                if (event->State() == core::EventState::Active) met.insert(event->Name());
            }
        }
        EXPECT_EQ(met.size(), 5) << day;
    }
}

TEST_F(EventScheduleTest, TheEarliestEndFromTheCloudCounts) {
    // A later end, such as the 12th after the 9th, is ignored, while the 5th replaces the 9th.
    for (const auto& [given, kept] : {std::pair(9, 9), {12, 9}, {5, 5}}) {
        game->flags.TrySetTutorialEventEndTime(March(given));
        EXPECT_EQ(game->flags.TutorialEventEndTime.Value(), March(kept));
    }
    EXPECT_TRUE(game->flags.TutorialEventStarted);
}

}  // namespace
}  // namespace events
