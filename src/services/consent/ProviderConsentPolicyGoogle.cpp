#include "services/consent/ProviderConsentPolicyGoogle.h"

using namespace engine;

namespace consent {

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::UpdateConsentInformation() {
    return ResultOf(_information.Update({.TagForUnderAgeOfConsent = _config.TagForUnderAgeOfConsent()}));
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::RequestConsent() {
    return ResultOf(_information.LoadAndShowConsentFormIfRequired());
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::ShowPrivacyOptions() {
    return ResultOf(_information.ShowPrivacyOptionsForm());
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::ResultOf(Answer answer) const {
    const std::optional<sdk::FormError> error = co_await answer.Wait();
    if (error) {
        co_return ResultConsentPolicy{ConsentPolicyKeys::Google, TypeConsentStatus::Error, error->ErrorCode,
                                      error->Message};
    }
    co_return ResultConsentPolicy{ConsentPolicyKeys::Google, GetConsentStatus()};
}

TypeConsentStatus ProviderConsentPolicyGoogle::GetConsentStatus() const {
    switch (_information.GetConsentStatus()) {
        case sdk::ConsentStatus::Unknown:
            return TypeConsentStatus::Unknown;
        case sdk::ConsentStatus::NotRequired:
            return TypeConsentStatus::NotRequired;
        case sdk::ConsentStatus::Required:
            return TypeConsentStatus::Required;
        case sdk::ConsentStatus::Obtained:
            return TypeConsentStatus::Obtained;
    }
    return TypeConsentStatus::Error;
}

bool ProviderConsentPolicyGoogle::ArePrivacyOptionsRequired() const {
    return _information.GetPrivacyOptionsRequirementStatus() ==
           sdk::PrivacyOptionsRequirementStatus::Required;
}

}  // namespace consent
