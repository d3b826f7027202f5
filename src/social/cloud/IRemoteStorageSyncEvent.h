#pragma once

namespace data {
class IRemoteStorageSyncListener;
}

namespace social {

// Tells its listeners when the local progress is replaced by the cloud's.
class IRemoteStorageSyncEvent {
public:
    virtual ~IRemoteStorageSyncEvent() = default;
    // Screens use this to listen while they are shown. Services are bound as listeners instead.
    virtual void AddListener(data::IRemoteStorageSyncListener& listener) = 0;
    virtual void RemoveListener(data::IRemoteStorageSyncListener& listener) = 0;
};

}  // namespace social
