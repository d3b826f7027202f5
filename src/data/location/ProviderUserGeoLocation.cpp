/*
 * Finds out where the player is by asking a web service, and remembers the answer in memory and in
 * storage. The constructor starts from the stored place or else the default. A remote request
 * replaces it only if a usable answer arrives in time, and then returns whatever place is held.
 */
#include "data/location/ProviderUserGeoLocation.h"

#include "engine/async/Within.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/data/http/HttpClient.h"
#include "engine/data/json/JsonSerializer.h"

namespace data {

using namespace engine;

namespace {

// Turns damaged JSON into an empty location, which the caller treats like no answer, so a
// malformed reply is logged but does not throw.
ModelUserGeoLocation Parse(const std::string& text) {
    try {
        return JsonSerializer().Deserialize<ModelUserGeoLocation>(text);
    } catch (const JsonError& error) {
        LogException(error, "the answer to where the player is");
        return {};
    }
}

}  // namespace

ProviderUserGeoLocation::ProviderUserGeoLocation(const ConfigUserGeoLocation& config,
                                                 IStorageUserGeoLocation& storage, HttpClient& http)
    : _config(config), _storage(storage), _http(http), _userGeoLocation(storage.GetState()) {
    // The default is not written to storage, so a changed default still takes effect in a later
    // run.
    if (_userGeoLocation.IsEmpty()) _userGeoLocation = config.DefaultUserGeoLocation;
}

Task<ModelUserGeoLocation> ProviderUserGeoLocation::LoadUserLocationRemote() {
    if (const std::optional<std::string> text = co_await LoadInTime()) {
        if (ModelUserGeoLocation answer = Parse(*text); !answer.IsEmpty())
            UpdateGeoLocation(std::move(answer));
    }
    co_return _userGeoLocation;
}

void ProviderUserGeoLocation::UpdateGeoLocation(ModelUserGeoLocation location) {
    _userGeoLocation = std::move(location);
    _storage.SetState(_userGeoLocation);
}

// The request has a time-out of its own, in whole seconds, so that it cannot run on for ever.
Task<std::optional<std::string>> ProviderUserGeoLocation::LoadInTime() {
    const double seconds = _config.TimeoutRequestMs / 1000.0;
    // The wait below keeps the fraction while the request gets whole seconds: 2500 ms gives a wait
    // of 2.5 and a request time-out of 2.
    const HttpRequest request = {.address = _config.URLToLookupGeo,
                                 .timeout = static_cast<int>(RoundHalfToEven(seconds))};
    try {
        HttpResponse response = co_await _http.Request(request).Wait({.token = Within(seconds)});
        // HttpError is not caught here, so a failed request reaches whoever awaits
        // LoadUserLocationRemote.
        if (response.result != HttpResult::Success) throw HttpError(std::move(response));
        co_return std::move(response.body);
    } catch (const CancelledError&) {
        co_return std::nullopt;
    }
}

}  // namespace data
