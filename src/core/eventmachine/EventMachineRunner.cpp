#include "core/eventmachine/EventMachineRunner.h"

#include "core/eventmachine/EventsAggregator.h"
#include "core/time/TimeProvider.h"
#include "engine/async/Waits.h"
#include "engine/base/Log.h"
#include "engine/data/preferences/Preferences.h"

namespace core {

EventMachineRunner::EventMachineRunner(IEventMachine& machine, EventsAggregator& aggregator,
                                       ITimeProvider& timeProvider, engine::Preferences& preferences)
    : _machine(machine), _aggregator(aggregator), _timeProvider(timeProvider) {
    // A tap comes after the pass of its frame. If the event waited for the next pass, its reward would be on
    // the disk before it, and a game that is killed in between would pay twice.
    preferences.WillStore.Subscribe(this, [this] { _machine.SaveChanges(); });
}

void EventMachineRunner::Init() {
    if (!_initialized) Load();  // A cloud save during the start may have loaded the machine already.
    AggregateEvents();
    _timeProvider.MinutePassed.Subscribe(this, &EventMachineRunner::OnMinutePassed);
    Start(UpdateLoop());
    Initialized.RaiseAll();
}

void EventMachineRunner::Load() {
    _machine.Init();
    _initialized = true;
}

engine::Task<> EventMachineRunner::UpdateLoop() {
    while (true) {
        Update();
        co_await engine::NextFrame();
    }
}

void EventMachineRunner::Update() {
    try {
        if (_initialized) _machine.Update();
    } catch (...) {
        engine::LogException(std::current_exception(), "the events were not updated");
    }
}

void EventMachineRunner::Dispose() {
    _initialized = false;
    _machine.Dispose();
}

void EventMachineRunner::Reset() {
    Dispose();
    Load();
}

void EventMachineRunner::AggregateEventsOf(SourceTest isAsked) {
    if (_initialized) _aggregator.AggregateEvents(isAsked);
}

void EventMachineRunner::OnAppPause(bool isPaused) {
    if (!isPaused) AggregateEvents();
}

}  // namespace core
