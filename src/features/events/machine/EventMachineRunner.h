/*
 * Declares the object that drives the event machine and hands it out to others. The machine does
 * the work on the events, while the aggregator is the source of new ones. Pauses and account
 * deletion arrive through the listener interfaces that the class implements beside its own.
 */
#pragma once

#include "core/lifecycle/AppListeners.h"
#include "core/lifecycle/IAccountDeletionListener.h"
#include "features/events/IEventMachineRunner.h"

namespace core {
class ITimeProvider;
}
namespace engine {
class Preferences;
}

namespace events {

class EventsAggregator;

// Updates the machine in each frame, and asks for new events every minute and when the player returns.
class EventMachineRunner final : public IEventMachineRunner,
                                 public core::IAppPauseListener,
                                 public core::IAccountDeletionListener,
                                 public engine::Owner {
public:
    EventMachineRunner(IEventMachine& machine, EventsAggregator& aggregator,
                       core::ITimeProvider& timeProvider, engine::Preferences& preferences);

    IEventMachine& EventMachine() const override { return _machine; }
    void Init() override;
    void Update() override;
    void Dispose() override;
    void Reset() override;

    void OnAppPause(bool isPaused) override;
    // The runner shuts down as soon as the deletion begins, by the same way as a normal Dispose.
    void OnAccountDeletionStarted() override { Dispose(); }

private:
    void AggregateEventsOf(SourceTest isAsked) override;
    void Load();
    engine::Task<void> UpdateLoop();
    void OnMinutePassed() { AggregateEvents(); }

    // The machine and the services below are held by reference and must outlive the runner.
    IEventMachine& _machine;
    EventsAggregator& _aggregator;
    core::ITimeProvider& _timeProvider;
    bool _initialized = false;
};

}  // namespace events
