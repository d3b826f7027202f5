/*
 * Provides a small timed event with its runner and source, and MachineRun, which wires them to a
 * real event machine on a preferences file. A source enters itself with the aggregator, the
 * serializers and the runner factory; after that, frames of the loop drive the machine. Time
 * stands still until a test moves the clock, so the outcome does not depend on the day of the
 * test. Tests reach into a feature through the public fields of its source and the hooks of its
 * runner.
 */
#pragma once

#include "TempFolder.h"
#include "core/eventmachine/EventMachine.h"
#include "core/eventmachine/EventMachineRunner.h"
#include "core/eventmachine/EventMachineStorage.h"
#include "core/eventmachine/EventRunnerFactory.h"
#include "core/eventmachine/EventSerializer.h"
#include "core/eventmachine/EventsAggregator.h"
#include "core/eventmachine/TimedEventRunner.h"
#include "core/loading/ExceptionHandlers.h"
#include "core/time/TimeProvider.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/PreferencesStorage.h"
#include "engine/async/FrameLoop.h"
#include "engine/data/preferences/Preferences.h"
#include "features/events/EventsStorage.h"
#include "features/events/schedule/TimedEventSource.h"

// A feature with a weekly event, as small as one can be, and a machine to run it.
namespace core {

// This Monday is the first day of the tests' week.
inline engine::DateTime March(int day, int hour = 0) {
    return {2025, 3, day, hour};
}
inline constexpr int Monday = 3;

struct SampleEvent : TimedEvent {
    // The call to the base adds the fields that TimedEvent describes; without it they would be
    // left out.
    static void Fields(auto& f) {
        f("Points", &SampleEvent::Points);
        TimedEvent::Fields(f);
    }
    using TimedEvent::TimedEvent;

    int Points = 0;
};

// Each number gives another class of events that may be a player's first.
template <int>
struct FirstEvent final : SampleEvent, ITutorialEvent {
    using SampleEvent::SampleEvent;
};

// The runner holds the clock by reference, so the clock has to outlive it. Both hooks are empty
// unless a test sets them, and calling an empty std::function throws, hence the checks.
struct SampleRunner final : TimedEventRunner<SampleEvent> {
    SampleRunner(std::shared_ptr<SampleEvent> event, ITimeProvider& time)
        : TimedEventRunner(std::move(event)), Time(time) {}

    void Update() override {
        // The base is updated first, so the hook sees the event as this update left it.
        TimedEventRunner::Update(Time.Now());
        if (WhenUpdated) WhenUpdated();
    }
    void Dispose() override {
        if (WhenDisposed) WhenDisposed();
    }

    ITimeProvider& Time;
    std::function<void()> WhenUpdated;
    std::function<void()> WhenDisposed;
};

template <class T>
struct SampleSource final : events::TimedEventSource {
    SampleSource(ITimeProvider& time, data::IDatabase& database, std::string name, EventConfig config)
        : events::TimedEventSource(time, database), Name(std::move(name)), Config(std::move(config)) {}

    // Registers the feature as its initializer would.
    void Enter(EventsAggregator& aggregator, IEventSerializersProvider& serializers,
               IEventRunnerFactory& runners, ITimeProvider& time) {
        // The aggregator gets a reference to this object, so the source must stay alive and at its
        // address.
        aggregator.AddSource(*this);
        serializers.Add(Name, std::make_shared<EventSerializer<T>>());
        // Runners are registered by the type T and serializers by name, so two features with the
        // same T register their runner twice but have a serializer each. The lambda keeps a
        // reference to the clock.
        runners.RegisterRunner<T>([&time](std::shared_ptr<T> event) -> IEventRunnerFactory::Runner {
            return engine::MakeOwned<SampleRunner>(std::move(event), time);
        });
    }

    // A source wants no second event while one with its name is in the machine.
    bool IsEventNeeded(const IReadOnlyEventsContainer& events) const override {
        return !events.HasEvent(Name);
    }
    bool IsEventEnabled() const override { return IsEnabled(); }
    bool IsTutorialEvent() const override { return std::derived_from<T, ITutorialEvent>; }
    // An empty Played differs from any start, so by default all windows are valid. With Played set
    // to March(3), a window that starts on March 3 at 0:00 is refused and one on March 10 is
    // accepted.
    bool IsValidEventTime(engine::DateTime start, engine::DateTime) const override { return start != Played; }
    EventConfig GetEventConfig() const override { return Config; }
    EventClass GetEventType() const override { return EventClass::Of<T>(); }
    std::shared_ptr<IEvent> CreateEvent(engine::DateTime start, engine::DateTime end) const override {
        return std::make_shared<T>(Name, start, end);
    }

    std::string Name;
    EventConfig Config;
    std::function<bool()> IsEnabled = [] { return true; };
    std::optional<engine::DateTime> Played;  // the start of a window that is not to come again
};

struct HandClock final : ITimeProvider {
    // The clock begins at 10:00 on Monday, which lies inside the window that AddEvent() uses.
    engine::DateTime Now() const override { return Time; }
    engine::DateTime Time = March(Monday, 10);
};

// One run of a game that has nothing but the machine.
struct MachineRun {
    explicit MachineRun(const std::string& file) : preferences(file) {}
    // The runner ends its lifetime before the machine is disposed, and both happen while all
    // members still exist.
    ~MachineRun() {
        runner.EndLifetime();
        machine.Dispose();
    }

    template <class T = SampleEvent>
    SampleSource<T>& AddFeature(std::string name, std::vector<engine::DayOfWeek> days = {}, int hours = 48) {
        // The shared pointer keeps the source at one address when the vector grows, so the
        // returned reference and the one in the aggregator stay valid.
        const auto source = std::make_shared<SampleSource<T>>(
            clock, database, std::move(name), events::TimedEventSource::EventConfig{std::move(days), hours});
        source->Enter(aggregator, serializers, runners, clock);
        sources.push_back(source);
        return *source;
    }
    // Adds an event that runs from Monday to Wednesday.
    SampleRunner& AddEvent(const std::string& name) {
        AddFeature(name);
        // The event goes straight into the machine, without waiting for the source to find a
        // window for it.
        machine.AddEvent(std::make_shared<SampleEvent>(name, March(Monday), March(Monday + 2)));
        return Runner(name);
    }
    SampleRunner& Runner(std::string_view name) const {
        // A cast of a null pointer gives null, so a missing event and a runner of another type
        // both end in the exception below.
        if (auto* found = dynamic_cast<SampleRunner*>(machine.TryGetRunner(name))) return *found;
        throw std::logic_error("no such event runs");
    }

    void Frame() { loop.RunFrame(0.016); }
    void GoTo(engine::DateTime time) {
        // The time must be set before the signal, since the handlers may ask the clock. The frame
        // then lets the loop do what has become due.
        clock.Time = time;
        clock.MinutePassed.Raise();
        Frame();
    }
    // Returns a text such as "race Active 03-03; dive Preparation 03-07; ", with the day on which each event
    // starts.
    std::string Events() const {
        std::string text;
        for (const IEvent* event : machine.GetAllEvents()) {
            text += event->Name() + " " + engine::EnumExtensions<EventState>::ToString(event->State()) + " " +
                    dynamic_cast<const ITimedEvent&>(*event).StartTime().ToText("MM-dd") + "; ";
        }
        return text;
    }

    // The order of these members matters: many take references to earlier ones in their
    // constructors, and they are destroyed from the last to the first.
    engine::FrameLoop loop;
    engine::Preferences preferences;
    data::PreferencesStorage preferencesStorage{preferences};
    data::IStorage& values = preferencesStorage;
    events::EventsStorage flags{values};
    data::DatabaseManager database{engine::All<data::ISaveSource>{{&flags}}};
    HandClock clock;
    EventRunnerFactory runners;
    EventSerializersProvider serializers;
    EventMachineStorage storage{values};
    EventMachine machine{runners, serializers, storage, LogExceptionHandler::Instance};
    EventsAggregator aggregator{machine};
    EventMachineRunner runner{machine, aggregator, clock, preferences};
    std::vector<std::shared_ptr<events::TimedEventSource>> sources;
};

}  // namespace core
