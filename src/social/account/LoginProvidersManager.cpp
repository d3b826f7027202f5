/*
 * Decides which login providers are offered and finds the look of each. Availability depends on
 * the provider being present and, for Facebook, on the player's country.
 */
#include "social/account/LoginProvidersManager.h"

#include "data/location/IProviderUserGeoLocation.h"

namespace social {

using signin::ProviderClass;

bool LoginProvidersManager::IsAvailable(ProviderClass type) const {
    if (!GetProvider(type)) return false;
    // Past the Facebook check only Google passes, so Apple gives false even when its provider is
    // present.
    if (type != ProviderClass::FacebookLoginProvider) return type == ProviderClass::GoogleLoginProvider;
    // Facebook cannot be reached from Russia, and a player of an unknown country may be there.
    const data::ModelUserGeoLocation& location = _geoLocation.UserGeoLocation();
    return !location.IsEmpty() && location.CountryCode != "RU";
}

const LoginProviderViewSettings* LoginProvidersManager::GetViewSettings(
    std::optional<ProviderClass> type) const {
    // An empty `type` equals none of these and ends in null, which `ProviderTextOf` accepts. The
    // pointers lead into `_providersConfig`, so the caller does not own them.
    if (type == ProviderClass::GoogleLoginProvider) return &_providersConfig.GoogleViewSettings;
    if (type == ProviderClass::FacebookLoginProvider) return &_providersConfig.FacebookViewSettings;
    if (type == ProviderClass::AppleLoginProvider) return &_providersConfig.AppleViewSettings;
    return nullptr;
}

}  // namespace social
