/*
 * Runs the event machine through whole lives of a game and checks which events exist, in which
 * state, and what is stored of them. A test adds features, calls Init, moves the clock and runs
 * frames, in which runners update their events and changes are saved. Kill ends such a life:
 * afterwards the features have to be added again before Init loads what was stored. Many tests let
 * a runner, source, filter or serializer throw, to show that the error is logged and the other
 * events go on.
 */
#include "core/eventmachine/MachineTest.h"
#include "engine/async/Waits.h"

namespace core {
namespace {

using engine::DayOfWeek;

class EventMachineTest : public MachineTest {
protected:
    // The feature has to be there before Init, which asks the sources for events. After a Kill
    // this is called again.
    void StartWeekly() {
        game->AddFeature("week", {DayOfWeek::Monday}, 7 * 24);
        game->runner.Init();
    }
    // An event's text exactly as it is written back, since a test compares the two. State 2 is
    // read as Active, while 9 is no state at all.
    static std::string Stored(int state) {
        return R"({"Points":7,"StartTime":"2025-03-03T00:00:00","EndTime":"2025-03-05T00:00:00",)"
               R"("Name":"sound","State":)" +
               std::to_string(state) + R"(,"IsDirty":false})";
    }
};

TEST_F(EventMachineTest, AnEventRunsFromItsStartUntilItsEndAndThenWaitsForItsFeature) {
    // One tick is the smallest step of time, so the pairs below sit directly on both sides of a
    // limit. The start belongs to the active time and the end does not: a tick before March 5 the
    // event is Active, on March 5 Completed.
    const engine::TimeSpan tick(1);
    game->runner.Init();
    game->AddEvent("race");
    for (const auto& [time, state] : {std::pair(March(Monday) - tick, EventState::Preparation),
                                      {March(Monday), EventState::Active},
                                      {March(Monday + 2) - tick, EventState::Active},
                                      {March(Monday + 2), EventState::Completed},
                                      {March(30), EventState::Completed}}) {
        game->GoTo(time);
        Kill();
        game->AddFeature("race");
        // Only the machine is started, not yet the runner, so the state checked is the one that
        // was loaded and not the work of a new update.
        game->machine.Init();
        EXPECT_EQ(game->Runner("race").Event().State(), state) << time.ToIso();
        game->runner.Reset();
        game->runner.Init();
    }
    const engine::Ref<SampleRunner> runner = &game->Runner("race");
    runner->End();
    // Ending hides the event from HasEvent at once, but it stays listed as Ended until the next
    // frame, which removes the runner and the stored entry.
    EXPECT_FALSE(game->machine.HasEvent<SampleEvent>());
    EXPECT_EQ(game->Events(), "race Ended 03-03; ");
    game->Frame();
    EXPECT_FALSE(runner);
    EXPECT_EQ(game->storage.GetState(), R"({"Events":[]})");
}

TEST(TimedEventRunner, OneUpdateTakesAllStepsThatAreDue) {
    struct Diary final : TimedEvent {
        Diary() : TimedEvent("diary", March(3), March(5)) {}
        void OnPrepared() override { steps += "prepared "; }
        void OnStarted() override { steps += "started "; }
        void Update() override { steps += "updated "; }
        void OnCompleted() override { steps += "completed "; }
        void OnEnded() override { steps += "ended "; }
        void OnCanceled() override { steps += "canceled "; }
        std::string steps;
    };
    TimedEventRunner<Diary> inTime(std::make_shared<Diary>());
    // March 4 lies between start and end, so a single call prepares, starts and updates the event.
    inTime.Update(March(4));
    inTime.Cancel();
    EXPECT_EQ(inTime.Event().steps, "prepared started updated canceled ");
    TimedEventRunner<Diary> late(std::make_shared<Diary>());
    // March 9 is past the end. The start is made up for and completion follows in the same call,
    // without an update between them.
    late.Update(March(9));
    late.End();
    EXPECT_EQ(late.Event().steps, "prepared started completed ended ");
}

TEST_F(EventMachineTest, AfterThreeWeeksAwayTheOldEventEndsAndOneNewComes) {
    StartWeekly();
    game->Frame();
    Kill();
    game->clock.Time = March(26, 9);
    StartWeekly();
    // The completed event of March 3 keeps its place, so no new one has come although three weeks
    // have passed.
    EXPECT_EQ(game->Events(), "week Completed 03-03; ");

    // The runner ends its event and asks the source for more from inside its own update.
    SampleRunner& old = game->Runner("week");
    old.WhenUpdated = [&] {
        old.End();
        game->runner.AggregateEvents<SampleSource<SampleEvent>>();
    };
    game->Frame();
    game->GoTo(March(26, 10));
    // Only the current week gets an event; those of March 10 and March 17 are skipped.
    EXPECT_EQ(game->Events(), "week Active 03-24; ");
    EXPECT_EQ(Errors(), 0);
}

TEST_F(EventMachineTest, AClockThatGoesAYearBackAndReturnsChangesNothing) {
    StartWeekly();
    game->Runner("week").Event().Points = 40;
    game->machine.Save();
    const std::string stored = game->storage.GetState();
    game->GoTo(March(Monday, 10).AddYears(-1));
    Kill();
    StartWeekly();
    game->GoTo(March(Monday, 11));
    EXPECT_EQ(game->Events(), "week Active 03-03; ");
    // The text must be the same to the letter, with the 40 points, so the year back neither reset
    // nor advanced the event.
    EXPECT_EQ(game->storage.GetState(), stored);
}

TEST_F(EventMachineTest, DamagedEntriesAreLoggedAndTheSoundOneRuns) {
    // One kind of damage in each entry: no feature of that name, text cut off after 50 characters,
    // an impossible state, and no times. The last two entries are well formed, but only "sound" is
    // still to run.
    game->storage.Save({{{"unknown", Stored(2)},
                         {"cut", Stored(2).substr(0, 50)},
                         {"odd", Stored(9)},
                         {"timeless", "{}"},
                         {"sound", Stored(2)},
                         {"over", Stored(4)}}});
    for (const char* name : {"cut", "odd", "timeless", "sound", "over"}) game->AddFeature(name);
    game->runner.Init();

    EXPECT_EQ(game->Events(), "sound Active 03-03; ");
    for (const char* name : {"\"unknown\"", "\"cut\"", "\"odd\"", "\"timeless\""}) EXPECT_TRUE(log.Has(name));
    const EventMachineState state = game->storage.Load();
    EXPECT_EQ(state.Events.size(), 1);
    EXPECT_EQ(state.GetSerializedEvent("sound").Data, Stored(2));
}

TEST_F(EventMachineTest, ABrokenTextStartsAnEmptyMachine) {
    // A text that cannot be parsed costs one logged error, and the weekly event then starts as for
    // a new player.
    game->values.SetData<std::string>("event_machine_state", "{");
    StartWeekly();
    EXPECT_EQ(game->Events(), "week Active 03-03; ");
    EXPECT_EQ(Errors(), 1);
}

TEST(EventSerializer, TheTimesMayBeNamedInAnyCaseAndTheNameIsTheFeatures) {
    struct Named final : TimedEvent {
        Named(engine::DateTime start, engine::DateTime end) : TimedEvent("battle", start, end) {}
    };
    EventSerializer<Named> serializer;
    // The times are found as "startTime" and "endtime", the unknown "more" is passed over, and the
    // stored name "x" gives way to the "battle" of the constructor. Writing uses the one proper
    // spelling again.
    const auto event = serializer.Deserialize(
        R"({"Name":"x","more":[{}],"startTime":"2025-03-03T00:00:00Z","endtime":"2025-03-05T00:00:00Z","State":3})");
    EXPECT_EQ(serializer.Serialize(*event),
              R"({"StartTime":"2025-03-03T00:00:00Z","EndTime":"2025-03-05T00:00:00Z",)"
              R"("Name":"battle","State":3,"IsDirty":false})");
}

TEST_F(EventMachineTest, ARunnerThatThrowsIsDroppedAndTheOthersGoOn) {
    struct Counted final : IEventSerializer {
        // The number of calls becomes the stored text, so "1" after three frames proves that
        // "good" was written once.
        std::string Serialize(const IEvent&) override { return std::to_string(++saves); }
        std::shared_ptr<IEvent> Deserialize(std::string_view) override { return nullptr; }
        int saves = 0;
    };
    game->runner.Init();
    SampleRunner& bad = game->AddEvent("bad");
    // The runner fails in its update and again when it is disposed of for that, which makes the
    // two errors below.
    bad.WhenUpdated = bad.WhenDisposed = Fail;
    game->AddEvent("good");
    game->serializers.Add("good", std::make_shared<Counted>());
    int changes = 0;
    // Subscribed after both events were added, so the one change counted is the removal of "bad".
    game->machine.EventsChanged.Subscribe(&game->runner, [&] { ++changes; });

    for (int i = 0; i < 3; ++i) game->Frame();
    EXPECT_EQ(game->Events(), "good Active 03-03; ");
    EXPECT_EQ(game->storage.GetState(), R"({"Events":[{"Name":"good","Data":"1"}]})") << "saved once";
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(Errors(), 2);
}

TEST_F(EventMachineTest, ARunnerMayRemoveItselfAndOthersDuringThePass) {
    game->runner.Init();
    SampleRunner& first = game->AddEvent("first");
    SampleRunner& second = game->AddEvent("second");
    game->AddEvent("third");
    // The list of runners shrinks while it is being gone through. The second runner would throw if
    // it were still updated, so no errors means that it was passed over, and the third must
    // survive.
    first.WhenUpdated = [&] { game->machine.RemoveEvents({first.SharedEvent(), second.SharedEvent()}); };
    second.WhenUpdated = Fail;
    game->Frame();
    EXPECT_EQ(game->Events(), "third Active 03-03; ");
    EXPECT_EQ(Errors(), 0);
}

TEST_F(EventMachineTest, ARunnerThatFailsToGoDoesNotDoubleTheEventsAtAReload) {
    game->runner.Init();
    game->AddEvent("bad").WhenDisposed = Fail;
    game->AddEvent("good");
    // Reset loads the stored events anew although "bad" throws while it goes. Each must be listed
    // once, and still as None because no frame has run.
    game->runner.Reset();
    EXPECT_EQ(game->Events(), "bad None 03-03; good None 03-03; ");
}

TEST_F(EventMachineTest, AnEventThatCannotBeWrittenKeepsItsLastTextAndTheOthersAreSaved) {
    struct Moody final : EventSerializer<SampleEvent> {
        std::string Serialize(const IEvent& event) override {
            if (fails) Fail();
            return EventSerializer::Serialize(event);
        }
        bool fails = true;
    };
    game->runner.Init();
    game->AddEvent("moody");
    game->AddEvent("good");
    const auto moody = std::make_shared<Moody>();
    // The failing serializer takes over after AddEvent, so the text written earlier, with state 0,
    // is the one that must be kept.
    game->serializers.Add("moody", moody);
    const auto isStoredActive = [&](const char* name) {
        return game->storage.Load().GetSerializedEvent(name).Data.contains(R"("State":2)");
    };
    for (int i = 0; i < 3; ++i) game->Frame();
    EXPECT_TRUE(game->storage.Load().GetSerializedEvent("moody").Data.contains(R"("State":0)"));
    EXPECT_TRUE(isStoredActive("good"));
    // Three frames give a single error, so the same failure is not reported in each frame.
    EXPECT_EQ(Errors(), 1);

    moody->fails = false;
    // The next frame writes the event as soon as that works again, without waiting for another
    // change of its state.
    game->Frame();
    EXPECT_TRUE(isStoredActive("moody"));
}

// Waits for the end of the frame before it grants the reward and ends the event, which leaves the
// frame hardly any time to save both.
engine::Task<> ClaimAsLateAsCanBe(MachineRun& game) {
    co_await engine::AtPoint(engine::FramePoint::EndOfFrame);
    game.values.SetData<int>("hints", 3);
    game.Runner("race").End();
}

TEST_F(EventMachineTest, AClaimReachesTheDiskTogetherWithItsReward) {
    game->runner.Init();
    game->AddEvent("race");
    game->GoTo(March(20));
    game->runner.Start(ClaimAsLateAsCanBe(*game));
    game->Frame();

    // Killed right after that one frame: a reward without the ended event could be claimed a
    // second time.
    Kill();
    game->AddFeature("race");
    game->runner.Init();
    EXPECT_EQ(game->values.GetData<int>("hints"), 3);
    EXPECT_EQ(game->Events(), "");
}

TEST_F(EventMachineTest, AFailingSourceFilterOrEventDoesNotStopTheOthers) {
    // No runner is registered for this class, so the machine has to refuse the event and log it.
    struct Timeless final : EventBase {
        Timeless() : EventBase("timeless") {}
    };
    struct Odd final : IEventSource, IEventFilter {
        // Returns a null event beside the one without a runner; as a filter the same object
        // throws.
        EventList GetEvents(const IReadOnlyEventsContainer&) override {
            return {nullptr, std::make_shared<Timeless>()};
        }
        void Filter(const IReadOnlyEventsContainer&, EventList&) override { Fail(); }
    } odd;
    game->AddFeature("bad").IsEnabled = []() -> bool { Fail(); };
    game->aggregator.AddSource(odd);
    game->aggregator.AddSource(odd);
    game->aggregator.AddFilter(odd);
    StartWeekly();
    EXPECT_EQ(game->Events(), "week Active 03-03; ");
    // The odd source is added twice, yet no more than three errors are logged.
    EXPECT_EQ(Errors(), 3);
    EXPECT_TRUE(log.Has("No runner registered for event type core::"));
}

TEST_F(EventMachineTest, SourcesAreAskedAtTheStartEachMinuteAndOnReturnUntilTheAccountGoes) {
    int asked = 0;
    // The comparison is never true, so the feature stays off and the counter shows how often it
    // was asked.
    game->AddFeature("never").IsEnabled = [&] { return ++asked < 0; };
    game->runner.AggregateEvents();
    game->runner.OnAppPause(false);
    EXPECT_EQ(asked, 0);

    game->runner.Init();
    game->Frame();
    game->runner.OnAppPause(true);
    game->runner.AggregateEvents<SampleSource<FirstEvent<0>>>();
    // Init asked once. Neither the frame, nor the pause, nor a request to the source of another
    // event class asks this feature again.
    EXPECT_EQ(asked, 1);
    game->runner.OnAppPause(false);
    game->GoTo(March(4));
    // One more question for the return and one for the new time; a jump over many minutes counts
    // once.
    EXPECT_EQ(asked, 3);
    EXPECT_FALSE(game->storage.HasValue());

    game->AddEvent("race");
    // From here on neither a new day nor an explicit Save may write anything, or deleted data
    // would come back.
    game->runner.OnAccountDeletionStarted();
    game->values.DeleteAll();
    game->GoTo(March(5));
    game->machine.Save();
    EXPECT_EQ(asked, 3);
    EXPECT_EQ(game->Events(), "");
    EXPECT_FALSE(game->storage.HasValue());
}

TEST_F(EventMachineTest, RunnersAreFoundByTheirClassAndByThatOfTheirEvent) {
    game->runner.Init();
    game->machine.AddEvent(std::make_shared<TimedEvent>("plain", March(1), March(2)));
    game->AddFeature<FirstEvent<0>>("first");
    const auto first = std::make_shared<FirstEvent<0>>("first", March(1), March(2));
    game->machine.AddEvent(first);

    const IEventMachine& machine = game->machine;
    EXPECT_EQ(machine.TryGetRunner<SampleRunner>()->SharedEvent(), first);
    EXPECT_EQ(&machine.TryGetRunner<SampleEvent>()->Event(), first.get());
    // The event itself is found, but its runner is not one for exactly this class, so the cast
    // throws. Where no event fits, as in the next line, the answer is null.
    EXPECT_THROW(machine.TryGetRunner<FirstEvent<0>>(), std::bad_cast);
    EXPECT_EQ(machine.TryGetRunner<FirstEvent<1>>(), nullptr);
    EXPECT_EQ(machine.TryGetEvent<ITutorialEvent>(), first);
    EXPECT_EQ(machine.TryGetRunner<ITimedEvent>()->Event().Name(), "plain");
    EXPECT_EQ(game->storage.Load().Events.size(), 1) << "the plain one has no serializer";
}

}  // namespace
}  // namespace core
