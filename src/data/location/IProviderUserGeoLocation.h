#pragma once

#include <string>

#include "engine/async/Task.h"

namespace data {

// Where the player is, by the address of the device in the network.
struct ModelUserGeoLocation {
    std::string CountryCode;
    std::string Region;

    bool IsEmpty() const { return CountryCode.empty() && Region.empty(); }
    bool operator==(const ModelUserGeoLocation&) const = default;

    static void Fields(auto& f) {
        f("country", &ModelUserGeoLocation::CountryCode);
        f("region", &ModelUserGeoLocation::Region);
    }
};

// Keeps the last answer over restarts.
class IStorageUserGeoLocation {
public:
    virtual ~IStorageUserGeoLocation() = default;
    virtual ModelUserGeoLocation GetState() const = 0;  // empty when nothing is stored
    virtual void SetState(const ModelUserGeoLocation& state) = 0;
};

class IProviderUserGeoLocation {
public:
    virtual ~IProviderUserGeoLocation() = default;
    // Returns the last location that was ever received, or else the configured default.
    virtual const ModelUserGeoLocation& UserGeoLocation() const = 0;
    // Asks the server anew. A time-out or an empty answer changes nothing; a refused request throws.
    virtual engine::Task<ModelUserGeoLocation> LoadUserLocationRemote() = 0;
};

}  // namespace data
