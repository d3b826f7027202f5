/*
 * Carries the stages of a cloud restore to the registered listeners. The three notices all end in
 * `Tell`, which calls one listener method on whoever is in `_listeners`. An outcome goes to the
 * analytics before the listeners hear of it.
 */
#include "social/cloud/RemoteStorageSyncEvent.h"

#include <algorithm>

#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "engine/base/Log.h"
#include "social/cloud/FirestoreEvents.h"

namespace social {

using data::IRemoteStorageSyncListener;

bool RemoteStorageSyncEvent::Has(const IRemoteStorageSyncListener* listener) const {
    return std::ranges::find(_listeners, listener) != _listeners.end();
}

void RemoteStorageSyncEvent::AddListener(IRemoteStorageSyncListener& listener) {
    if (!Has(&listener)) _listeners.push_back(&listener);
}

void RemoteStorageSyncEvent::RemoveListener(IRemoteStorageSyncListener& listener) {
    std::erase(_listeners, &listener);
}

void RemoteStorageSyncEvent::WillSync() {
    Tell(&IRemoteStorageSyncListener::OnWillSync);
}

void RemoteStorageSyncEvent::Synced() {
    _analytics.GetEvent<FirestoreSyncEvent>().Successful();
    Tell(&IRemoteStorageSyncListener::OnRemoteStorageSynced);
}

void RemoteStorageSyncEvent::SyncFailed(const std::exception& error) {
    _analytics.GetEvent<FirestoreSyncEvent>().Fail(error);
    Tell(&IRemoteStorageSyncListener::OnSyncFailed);
}

// A listener may close a screen, which then leaves the list.
void RemoteStorageSyncEvent::Tell(void (IRemoteStorageSyncListener::*notice)()) {
    // The loop runs over a copy, since a notice that changes `_listeners` would invalidate its
    // iterators. `Has` asks the live list again: if the first listener removes the second, the
    // second is skipped. One added meanwhile waits for the next notice.
    for (IRemoteStorageSyncListener* listener : std::vector(_listeners)) {
        try {
            if (Has(listener)) (listener->*notice)();
        } catch (...) {
            engine::LogException(std::current_exception());
        }
    }
}

}  // namespace social
