#pragma once

namespace data {

// Hears when progress from the cloud replaces that on the device.
class IRemoteStorageSyncListener {
public:
    virtual ~IRemoteStorageSyncListener() = default;
    virtual void OnWillSync() {}
    virtual void OnRemoteStorageSynced() = 0;
    virtual void OnSyncFailed() {}
};

}  // namespace data
