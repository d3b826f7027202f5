#pragma once

#include "core/eventmachine/IEventSource.h"

namespace core {

// Runs the timed events of the game: battles, competitions, races and postcards.
class IEventMachineRunner {
public:
    virtual ~IEventMachineRunner() = default;
    engine::Event<> Initialized;  // at the end of `Init`

    virtual IEventMachine& EventMachine() const = 0;
    // This is called once, when the game is loaded. Updates and aggregation do nothing before the machine is
    // loaded.
    virtual void Init() = 0;
    virtual void Update() = 0;
    // Empties the machine and lets it rest until `Reset`.
    virtual void Dispose() = 0;
    // Loads the machine anew from what is stored.
    virtual void Reset() = 0;

    // Asks at once whether new events begin, instead of at the next minute: all sources, or those of a class.
    template <class Source = IEventSource>
    void AggregateEvents() {
        AggregateEventsOf(IsSourceOfClass<Source>);
    }

protected:
    virtual void AggregateEventsOf(SourceTest isAsked) = 0;
};

// Hears when the events of a cloud save replace those on the device.
class IEventMachineSyncListener {
public:
    virtual ~IEventMachineSyncListener() = default;
    // This is called when all parts of the cloud save are stored and the machine is still empty.
    virtual void OnWillSyncEventMachine() {}
    // This is called when the machine holds the new events. The sources are asked right afterwards.
    virtual void OnEventMachineSynced() {}
};

}  // namespace core
