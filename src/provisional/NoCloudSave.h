#pragma once

#include "social/cloud/IRemoteStorage.h"
#include "social/cloud/IRemoteStorageSyncEvent.h"

namespace provisional {

// Progress stays on the device, until there is a cloud save.
class NoCloudSave final : public social::IRemoteStorage {
public:
    engine::Task<> Write() override { co_return; }
};

class NoCloudSync final : public social::IRemoteStorageSyncEvent {
public:
    void AddListener(social::IRemoteStorageSyncListener&) override {}
    void RemoveListener(social::IRemoteStorageSyncListener&) override {}
};

}  // namespace provisional
