/*
 * Keeps one list for the listeners bound at construction and for those that come and go later.
 * `SnapshotRestorer` calls `WillSync` before it applies a winning snapshot, and `Synced` or
 * `SyncFailed` after it.
 */
#pragma once

#include "engine/container/Container.h"
#include "social/cloud/IRemoteStorageSyncEvent.h"

namespace analytics {
class AnalyticEvents;
}

namespace social {

// Tells all listeners in turn. A listener that throws is logged.
class RemoteStorageSyncEvent final : public IRemoteStorageSyncEvent {
public:
    RemoteStorageSyncEvent(const engine::All<data::IRemoteStorageSyncListener>& listeners,
                           analytics::AnalyticEvents& analytics)
        : _listeners(listeners), _analytics(analytics) {}

    void AddListener(data::IRemoteStorageSyncListener& listener) override;
    void RemoveListener(data::IRemoteStorageSyncListener& listener) override;

    void WillSync();
    void Synced();
    void SyncFailed(const std::exception& error);

private:
    bool Has(const data::IRemoteStorageSyncListener* listener) const;
    void Tell(void (data::IRemoteStorageSyncListener::*notice)());

    // These pointers do not own the listeners, so one that is destroyed earlier must first be
    // removed.
    std::vector<data::IRemoteStorageSyncListener*> _listeners;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace social
