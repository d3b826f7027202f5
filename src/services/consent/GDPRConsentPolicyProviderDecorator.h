/*
 * Puts the Google provider behind the interface for GDPR consent, so that callers get its answers
 * unchanged while a required form is also reported to analytics.
 */
#pragma once

#include "services/consent/ConsentPolicy.h"

namespace analytics {
class AnalyticEvents;
}

namespace consent {

class ProviderConsentPolicyGoogle;

// Google's form, reported as a dialog of the game.
class GDPRConsentPolicyProviderDecorator final : public IGDPRConsentPolicyProvider {
public:
    GDPRConsentPolicyProviderDecorator(ProviderConsentPolicyGoogle& google, analytics::AnalyticEvents& events)
        : _google(google), _events(events) {}

    engine::Task<ResultConsentPolicy> UpdateConsentInformation() override;
    engine::Task<ResultConsentPolicy> RequestConsent() override;
    TypeConsentStatus GetConsentStatus() const override;
    void ResetUserConsent() override;
    std::string GetKeyProvider() const override;
    bool CanProvideConsentFlow(const data::ModelUserGeoLocation& location) const override;

private:
    // Neither object is owned, so both must outlive this one and any request that is still
    // running.
    ProviderConsentPolicyGoogle& _google;
    analytics::AnalyticEvents& _events;
};

}  // namespace consent
