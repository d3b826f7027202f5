/*
 * Declares the provider of the player's location and its configuration. The current place can be
 * read at once, while a fresh one needs an awaited request.
 */
#pragma once

#include <optional>

#include "data/location/IProviderUserGeoLocation.h"

namespace engine {
class HttpClient;
}

namespace data {

struct ConfigUserGeoLocation {
    ModelUserGeoLocation DefaultUserGeoLocation;
    std::string URLToLookupGeo = "https://geo.example/api/v1/user-lookup";
    int TimeoutRequestMs = 3000;
};

class ProviderUserGeoLocation final : public IProviderUserGeoLocation {
public:
    ProviderUserGeoLocation(const ConfigUserGeoLocation& config, IStorageUserGeoLocation& storage,
                            engine::HttpClient& http);

    // The reference follows later updates; copy the value to keep one answer.
    const ModelUserGeoLocation& UserGeoLocation() const override { return _userGeoLocation; }
    engine::Task<ModelUserGeoLocation> LoadUserLocationRemote() override;
    // Takes this place as the answer, also for later runs.
    void UpdateGeoLocation(ModelUserGeoLocation location);

private:
    engine::Task<std::optional<std::string>> LoadInTime();

    // Read anew for each request, so the object must outlive the provider.
    const ConfigUserGeoLocation& _config;
    IStorageUserGeoLocation& _storage;
    engine::HttpClient& _http;
    // Set by the constructor, then replaced only through UpdateGeoLocation, which keeps storage in
    // step.
    ModelUserGeoLocation _userGeoLocation;
};

}  // namespace data
