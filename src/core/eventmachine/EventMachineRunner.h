/*
 * Drives the event machine through its life. `Init` loads it unless a `Reset` has done so already,
 * then asks for events and starts the frame loop. `Dispose` takes the machine down and `Reset`
 * also loads it again from the storage, without touching the loop.
 */
#pragma once

#include "core/eventmachine/IEventMachineRunner.h"
#include "core/lifecycle/AppListeners.h"
#include "core/lifecycle/IAccountDeletionListener.h"

namespace engine {
class Preferences;
}

namespace core {

class EventsAggregator;
class ITimeProvider;

// Updates the machine in each frame, and asks for new events every minute and when the player returns.
class EventMachineRunner final : public IEventMachineRunner,
                                 public IAppPauseListener,
                                 public IAccountDeletionListener,
                                 public engine::Owner {
public:
    EventMachineRunner(IEventMachine& machine, EventsAggregator& aggregator, ITimeProvider& timeProvider,
                       engine::Preferences& preferences);

    IEventMachine& EventMachine() const override { return _machine; }
    void Init() override;
    void Update() override;
    void Dispose() override;
    void Reset() override;

    void OnAppPause(bool isPaused) override;
    void OnAccountDeletionStarted() override { Dispose(); }

private:
    void AggregateEventsOf(SourceTest isAsked) override;
    void Load();
    engine::Task<void> UpdateLoop();
    void OnMinutePassed() { AggregateEvents(); }

    IEventMachine& _machine;
    EventsAggregator& _aggregator;
    ITimeProvider& _timeProvider;
    // True from the end of `Load` until `Dispose`. While it is false, `Update` and
    // `AggregateEventsOf` do nothing, so no event enters a machine that is down for a cloud sync.
    bool _initialized = false;
};

}  // namespace core
