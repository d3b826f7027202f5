#pragma once

namespace social {

class IRemoteStorageSyncListener;

// Tells those who show progress when it is replaced by that from the cloud.
class IRemoteStorageSyncEvent {
public:
    virtual ~IRemoteStorageSyncEvent() = default;
    // For screens, which listen while they are shown. Services are bound as listeners.
    virtual void AddListener(IRemoteStorageSyncListener& listener) = 0;
    virtual void RemoveListener(IRemoteStorageSyncListener& listener) = 0;
};

}  // namespace social
