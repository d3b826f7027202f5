#pragma once

#include <optional>
#include <string>

#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "data/snapshot/ISnapshotProvider.h"
#include "engine/container/Container.h"

namespace core {

class EventMachineStorage;
class IEventMachine;
class IEventMachineRunner;
class IEventMachineSyncListener;

// Takes the stored machine to the cloud and back.
class EventMachineStateSnapshotProvider final : public data::IFirestoreSnapshotProvider {
public:
    EventMachineStateSnapshotProvider(EventMachineStorage& storage, IEventMachine& machine)
        : _storage(storage), _machine(machine) {}

    void Write(data::Snapshot& snapshot, const data::ISnapshotWriteOptions* options) override;
    // A text that is missing or cannot be read leaves the events of this device.
    void Read(const data::Snapshot& snapshot, const data::ISnapshotReadOptions* options) override;

private:
    EventMachineStorage& _storage;
    IEventMachine& _machine;
};

// Takes the machine down while a cloud save is applied, and brings it back with what is stored afterwards.
class EventMachineSyncEvent final : public data::IRemoteStorageSyncListener {
public:
    EventMachineSyncEvent(const engine::All<IEventMachineSyncListener>& listeners,
                          IEventMachineRunner& runner, EventMachineStorage& storage)
        : _listeners(listeners), _runner(runner), _storage(storage) {}

    void OnWillSync() override;
    void OnRemoteStorageSynced() override;
    void OnSyncFailed() override;

private:
    void TellListeners(void (IEventMachineSyncListener::*step)()) const;
    void OnPostSync();

    engine::All<IEventMachineSyncListener> _listeners;
    IEventMachineRunner& _runner;
    EventMachineStorage& _storage;
    std::optional<std::string> _preSyncState;
};

}  // namespace core
