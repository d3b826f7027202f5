/*
 * Finds providers by class and stores the player's choice in the preferences as a provider id. One
 * table translates in both directions, and whatever it does not list reads back as no provider.
 */
#include "social/account/login/LoginProvidersManager.h"

#include "engine/data/preferences/Preferences.h"
#include "social/account/login/AppleLoginProvider.h"

namespace signin {

namespace {

// Under another key an earlier choice would not be found, and GetCurrentProviderOrDefault would
// fall back to the default.
constexpr const char* CurrentProviderKey = "authentication_current_provider";

constexpr std::pair<ProviderClass, std::string_view> ProviderIds[] = {
    {ProviderClass::GoogleLoginProvider, sdk::GoogleAuthProvider::ProviderId},
    {ProviderClass::FacebookLoginProvider, sdk::FacebookAuthProvider::ProviderId},
    {ProviderClass::AppleLoginProvider, AppleLoginProvider::ProviderID},
};

}  // namespace

ILoginProvider* LoginProvidersManager::GetProvider(std::optional<ProviderClass> type) const {
    for (ILoginProvider* provider : _providers) {
        // An empty type equals no class, so asking for it gives null. The listed providers come
        // before DefaultProvider.
        if (provider->Class() == type) return provider;
    }
    return DefaultProvider && DefaultProvider->Class() == type ? DefaultProvider : nullptr;
}

std::optional<ProviderClass> LoginProvidersManager::GetCurrentProvider() const {
    return IDToProvider(_preferences.GetString(CurrentProviderKey));
}

std::optional<ProviderClass> LoginProvidersManager::GetCurrentProviderOrDefault() const {
    const auto current = GetCurrentProvider();
    return current || !DefaultProvider ? current : DefaultProvider->Class();
}

void LoginProvidersManager::SaveCurrentProvider(std::string_view id) {
    _preferences.SetString(CurrentProviderKey, id);
}

std::string_view LoginProvidersManager::ProviderToID(std::optional<ProviderClass> type) {
    for (const auto& [known, id] : ProviderIds) {
        if (known == type) return id;
    }
    // EmptyLoginProvider is not in the table, so saving it stores the empty id, and
    // GetCurrentProvider then returns nothing.
    return "";
}

std::optional<ProviderClass> LoginProvidersManager::IDToProvider(std::string_view id) {
    for (const auto& [type, known] : ProviderIds) {
        if (known == id) return type;
    }
    return std::nullopt;
}

}  // namespace signin
