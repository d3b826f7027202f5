#pragma once

#include <functional>
#include <string>

#include "engine/async/Task.h"

namespace engine {
class Preferences;
}
namespace sdk {
class IInstallReferrer;
}

namespace conversion {

// Gets the text with which the store led to this install. The first one that is not empty is kept for good.
class PlayInstallReferrerProvider final : public engine::Owner {
public:
    using Callback = std::function<void(const std::string& referrer)>;

    PlayInstallReferrerProvider(sdk::IInstallReferrer& client, engine::Preferences& preferences)
        : _client(client), _preferences(preferences) {}

    // If the request fails, that is logged and the callback is never called.
    void GetInstallReferrerInfo(Callback callback);

private:
    engine::Task<> GetInstallReferrer(Callback callback);
    void OnSetupFinished(int responseCode, const Callback& callback);

    sdk::IInstallReferrer& _client;
    engine::Preferences& _preferences;
};

}  // namespace conversion
