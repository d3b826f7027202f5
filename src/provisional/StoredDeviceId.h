#pragma once

#include "data/storage/GenericStorage.h"
#include "services/analytics/IAppMetricaManager.h"

namespace provisional {

// The id that an earlier version was told. A new one comes with the service itself.
class StoredDeviceId final : public analytics::IAppMetricaManager {
public:
    explicit StoredDeviceId(data::IDatabase& database) : _storage(database.Get<data::GenericStorage>()) {}
    std::string DeviceID() const override { return _storage.DeviceID; }

private:
    const data::GenericStorage& _storage;
};

}  // namespace provisional
