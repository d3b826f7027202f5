#pragma once

#include "engine/container/Container.h"
#include "social/account/LoginProvidersConfig.h"
#include "social/account/login/LoginProvidersManager.h"

namespace data {
class IProviderUserGeoLocation;
}

namespace social {

// Knows which services the player is offered to sign in with, and how they look.
class LoginProvidersManager final : public signin::LoginProvidersManager {
public:
    LoginProvidersManager(const engine::All<signin::ILoginProvider>& providers,
                          const data::IProviderUserGeoLocation& geoLocation,
                          const LoginProvidersConfig& providersConfig, engine::Preferences& preferences)
        : signin::LoginProvidersManager(providers, preferences),
          _geoLocation(geoLocation),
          _providersConfig(providersConfig) {}

    bool IsAvailable(signin::ProviderClass type) const;
    // Returns null for a provider that the player never sees.
    const LoginProviderViewSettings* GetViewSettings(std::optional<signin::ProviderClass> type) const;
    // Returns the look of the provider with which the player is signed in, or null.
    const LoginProviderViewSettings* GetCurrentViewSettings() const {
        return GetViewSettings(GetCurrentProvider());
    }

private:
    const data::IProviderUserGeoLocation& _geoLocation;
    const LoginProvidersConfig& _providersConfig;
};

}  // namespace social
