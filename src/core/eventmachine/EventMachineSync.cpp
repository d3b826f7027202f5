/*
 * Carries the events between the stored text and a cloud snapshot, and takes the machine through a
 * sync. `OnWillSync` saves and stops it, then `OnRemoteStorageSynced` or `OnSyncFailed` loads it
 * again from the storage. Both finish by asking the sources for new events and updating the
 * machine at once.
 */
#include "core/eventmachine/EventMachineSync.h"

#include "core/eventmachine/EventMachineStorage.h"
#include "core/eventmachine/IEventMachineRunner.h"
#include "data/snapshot/Snapshot.h"
#include "engine/base/Log.h"

namespace core {

void EventMachineStateSnapshotProvider::Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions*) {
    // A reward that was paid in this frame must not go to the cloud without the end of its event.
    _machine.SaveChanges();
    snapshot.WriteNested("Events", "State", _storage.GetState());
}

void EventMachineStateSnapshotProvider::Read(const data::Snapshot& snapshot,
                                             const data::ISnapshotReadOptions*) {
    const auto* text = snapshot.TryReadNested<std::string>("Events", "State");
    if (!text) return;
    // Parsed before it is saved, because `SetState` would turn an unreadable text into an empty
    // list and wipe the events of this device.
    if (const auto state = EventMachineStorage::TryDeserialize(*text)) {
        _storage.Save(*state);
    } else {
        engine::LogError("the events of the cloud save cannot be read: those of this device stay");
    }
}

void EventMachineSyncEvent::OnWillSync() {
    // The order counts: the copy must hold the latest state, and after `Dispose` the machine
    // ignores `Save`.
    _runner.EventMachine().Save();
    _preSyncState = _storage.GetState();
    _runner.Dispose();
}

void EventMachineSyncEvent::OnRemoteStorageSynced() {
    _preSyncState.reset();
    TellListeners(&IEventMachineSyncListener::OnWillSyncEventMachine);
    // Whatever a listener stored in the first step is loaded here, and the second step meets the
    // loaded machine.
    _runner.Reset();
    TellListeners(&IEventMachineSyncListener::OnEventMachineSynced);
    OnPostSync();
}

void EventMachineSyncEvent::OnSyncFailed() {
    // The exchange empties `_preSyncState`, so a text is put back once at most. Without one, the
    // reset just loads what is stored.
    if (const auto state = std::exchange(_preSyncState, {})) _storage.SetState(*state);
    _runner.Reset();
    OnPostSync();
}

void EventMachineSyncEvent::TellListeners(void (IEventMachineSyncListener::*step)()) const {
    for (IEventMachineSyncListener* listener : _listeners) {
        try {
            (listener->*step)();
        } catch (...) {
            engine::LogException(std::current_exception(), "a feature could not follow the cloud save");
        }
    }
}

void EventMachineSyncEvent::OnPostSync() {
    _runner.AggregateEvents();
    _runner.Update();
}

}  // namespace core
