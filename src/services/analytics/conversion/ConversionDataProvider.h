/*
 * Passes incoming news about an install to the handler in charge of it. Success and failure of the
 * attribution service go to one handler, the store's referrer and the remote settings to the
 * other. Both handlers are built on the same parameters and the same setter.
 */
#pragma once

#include "services/analytics/conversion/ConversionHandlerAppsflyer.h"
#include "services/analytics/conversion/ConversionHandlerPlayInstall.h"
#include "services/analytics/conversion/PlayInstallReferrerProvider.h"

namespace conversion {

// Feeds what the attribution service and the store say into one `ConversionDataSetter`.
class ConversionDataProvider final : public IConversionDataProvider {
public:
    ConversionDataProvider(ConversionDataProviderParams params, sdk::IAppsFlyer& appsFlyer,
                           PlayInstallReferrerProvider& referrerProvider)
        : _params(std::move(params)),
          _setter(_params),
          _appsflyer(_params, _setter, appsFlyer),
          _playInstall(_params, _setter),
          _referrerProvider(referrerProvider) {}

    void OnConversionDataSuccess(const std::string& conversionData) override {
        _appsflyer.HandleSuccess(conversionData);
    }
    void OnConversionDataFailure(const std::string& error) override { _appsflyer.HandleFailure(error); }
    void CachePlayInstallReferrer() override {
        // The callback captures this object, which must still exist when the referrer arrives.
        _referrerProvider.GetInstallReferrerInfo(
            [this](const std::string& referrer) { _playInstall.CacheReferrer(referrer); });
    }
    void HandleSyncRemoteConfig() override { _playInstall.HandleSyncRemoteConfig(); }

private:
    // Members are built in the order of declaration. The setter keeps a reference to these
    // parameters and the handlers receive both, so parameters and setter must stay ahead of them,
    // and the object must stay where it was built.
    ConversionDataProviderParams _params;
    ConversionDataSetter _setter;
    ConversionHandlerAppsflyer _appsflyer;
    ConversionHandlerPlayInstall _playInstall;
    PlayInstallReferrerProvider& _referrerProvider;
};

}  // namespace conversion
