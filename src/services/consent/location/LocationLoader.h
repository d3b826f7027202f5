/*
 * Holds the two ends of finding the player's place: a storage that keeps it in the preferences,
 * and a loader that has the provider request it. The loader does not touch the storage itself.
 */
#pragma once

#include "core/loading/AsyncLoadOperation.h"
#include "data/location/IProviderUserGeoLocation.h"

namespace engine {
class Preferences;
}
namespace sdk {
class IDevice;
}

namespace consent {

class StorageUserGeoLocation final : public data::IStorageUserGeoLocation {
public:
    explicit StorageUserGeoLocation(engine::Preferences& preferences) : _preferences(preferences) {}

    data::ModelUserGeoLocation GetState() const override;
    void SetState(const data::ModelUserGeoLocation& state) override;

private:
    engine::Preferences& _preferences;
};

// Asks once in each run where the player is. Without an answer the last one holds.
class LocationLoader final : public engine::Owner, public core::IAsyncLoadable {
public:
    LocationLoader(data::IProviderUserGeoLocation& provider, const sdk::IDevice& device)
        : _provider(provider), _device(device) {}

    // Callers wait on the one operation in _load and do not start LoadAsync themselves.
    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }

private:
    engine::Task<> LoadAsync();

    data::IProviderUserGeoLocation& _provider;
    const sdk::IDevice& _device;
    // The lambda captures this, so the loader must stay at its address for as long as the
    // operation may run.
    core::AsyncLoadOperation _load{*this, "LocationLoader.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace consent
