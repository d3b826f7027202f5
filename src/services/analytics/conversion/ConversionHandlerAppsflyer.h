/*
 * Gives each of the attribution service's two answers, a text or an error, its own public entry
 * point and keeps the steps between a text and the `ConversionDataSetter` private. The handler
 * owns nothing and works on objects that its creator lends it.
 */
#pragma once

#include "services/analytics/conversion/ConversionDataSetter.h"

namespace sdk {
class IAppsFlyer;
}

namespace conversion {

// Turns the attribution service's conversion data into proposals.
class ConversionHandlerAppsflyer {
public:
    ConversionHandlerAppsflyer(const ConversionDataProviderParams& params, ConversionDataSetter& setter,
                               sdk::IAppsFlyer& appsFlyer)
        : _params(params),
          _storage(params.ConversionDataInfoStorage),
          _setter(setter),
          _appsFlyer(appsFlyer) {}

    void HandleSuccess(const std::string& conversionData);
    void HandleFailure(const std::string& error) const;

private:
    void Handle(const std::string& conversionData);
    void ApplyValues(const engine::Json& values);
    void SetMediaSource(const std::string& mediaSource);
    SetParameters ProposalOf(Property property, std::string value) const;

    // All four are borrowed and must outlive the handler. `_storage` is the one inside `params`,
    // so both lead to the same object.
    const ConversionDataProviderParams& _params;
    IConversionDataInfoStorageProvider& _storage;
    ConversionDataSetter& _setter;
    sdk::IAppsFlyer& _appsFlyer;
};

}  // namespace conversion
