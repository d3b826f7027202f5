#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "social/account/login/ProviderClass.h"

namespace engine {
class Preferences;
}

namespace signin {

class ILoginProvider;

// Knows all login providers, and remembers over restarts with which one the player is signed in.
class LoginProvidersManager {
public:
    LoginProvidersManager(std::vector<ILoginProvider*> providers, engine::Preferences& preferences)
        : _providers(std::move(providers)), _preferences(preferences) {}

    ILoginProvider* DefaultProvider = nullptr;

    // Returns null if there is no provider of this class.
    ILoginProvider* GetProvider(std::optional<ProviderClass> type) const;
    std::optional<ProviderClass> GetCurrentProvider() const;
    std::optional<ProviderClass> GetCurrentProviderOrDefault() const;
    void SaveCurrentProvider(std::optional<ProviderClass> type) { SaveCurrentProvider(ProviderToID(type)); }
    void SaveCurrentProvider(std::string_view id);

    // The ids are Firebase's. The empty one stands for no provider.
    static std::string_view ProviderToID(std::optional<ProviderClass> type);
    static std::optional<ProviderClass> IDToProvider(std::string_view id);

private:
    std::vector<ILoginProvider*> _providers;
    engine::Preferences& _preferences;
};

}  // namespace signin
