#pragma once

#include <map>
#include <string>
#include <string_view>

#include "engine/async/Completion.h"

namespace sdk {

enum class LastFetchStatus { Success, Failure, Pending };

// Settings that we change on a server while the game is out: a text for each key.
class IFirebaseRemoteConfig {
public:
    virtual ~IFirebaseRemoteConfig() = default;

    virtual engine::Completion<> SetDefaultsAsync(std::map<std::string, std::string> defaults) = 0;
    // Fetched texts count only once they are activated. The outcome is in `GetLastFetchStatus`.
    virtual engine::Completion<> FetchAsync(double cacheExpirationSeconds) = 0;
    virtual LastFetchStatus GetLastFetchStatus() const = 0;
    // Activates the fetched texts. The result is true if that changed anything.
    virtual engine::Completion<bool> ActivateAsync() = 0;
    // Returns the server's text, else the default, else "".
    virtual std::string GetValue(std::string_view key) const = 0;
};

}  // namespace sdk
