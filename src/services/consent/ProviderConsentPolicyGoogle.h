#pragma once

#include <optional>

#include "engine/async/Completion.h"
#include "sdk/consent/ConsentInformation.h"
#include "services/consent/ConsentPolicy.h"

namespace consent {

class IConfigConsentPolicy {
public:
    virtual ~IConfigConsentPolicy() = default;
    virtual bool TagForUnderAgeOfConsent() const = 0;
};

// The consent settings of a game that is made for all ages.
class ConfigConsentPolicy final : public IConfigConsentPolicy {
public:
    bool TagForUnderAgeOfConsent() const override { return false; }
};

// Asks by Google's form whether advertising may be personal. Errors and time-outs are returned as results,
// not thrown.
class ProviderConsentPolicyGoogle final : public IProviderConsentPolicy {
public:
    ProviderConsentPolicyGoogle(sdk::IConsentInformation& information, const IConfigConsentPolicy& config)
        : _information(information), _config(config) {}

    engine::Task<ResultConsentPolicy> UpdateConsentInformation() override;
    // Shows the form only where it is required.
    engine::Task<ResultConsentPolicy> RequestConsent() override;
    engine::Task<ResultConsentPolicy> ShowPrivacyOptions();
    TypeConsentStatus GetConsentStatus() const override;
    bool ArePrivacyOptionsRequired() const;
    void ResetUserConsent() override { _information.Reset(); }
    std::string GetKeyProvider() const override { return ConsentPolicyKeys::Google; }
    bool CanProvideConsentFlow(const data::ModelUserGeoLocation&) const override { return true; }

private:
    using Answer = engine::Completion<std::optional<sdk::FormError>>;
    engine::Task<ResultConsentPolicy> ResultOf(Answer answer, engine::CancellationToken limit = {}) const;

    sdk::IConsentInformation& _information;
    const IConfigConsentPolicy& _config;
};

}  // namespace consent
