/*
 * Stores the player's place as JSON in the preferences and starts the request for a new one.
 * Failures are logged and go no further: an unreadable entry is read as an empty place, and a
 * failed request ends the load without an exception.
 */
#include "services/consent/location/LocationLoader.h"

#include "engine/base/Log.h"
#include "engine/data/json/JsonSerializer.h"
#include "engine/data/preferences/Preferences.h"
#include "sdk/device/Device.h"

namespace consent {
namespace {

using namespace engine;

constexpr const char* LocationKey = "consent_stateUserLocation";

}  // namespace

data::ModelUserGeoLocation StorageUserGeoLocation::GetState() const {
    const std::string text = _preferences.GetString(LocationKey);
    // Nothing stored is no error, so this returns before the parser could complain and fill the
    // log.
    if (text.empty()) return {};
    try {
        return JsonSerializer().Deserialize<data::ModelUserGeoLocation>(text);
    } catch (const JsonError& error) {
        LogException(error, "the stored place of the player");
        return {};
    }
}

void StorageUserGeoLocation::SetState(const data::ModelUserGeoLocation& state) {
    _preferences.SetString(LocationKey, JsonSerializer().Serialize(state));
}

Task<> LocationLoader::LoadAsync() {
    // Without a network the load ends at once, with no request and no log entry.
    if (!_device.IsNetworkReachable()) co_return;
    try {
        co_await _provider.LoadUserLocationRemote();
    } catch (const std::exception& error) {
        LogException(error, "where the player is");
    }
}

}  // namespace consent
