#include "services/consent/ProviderConsentPolicyGoogle.h"

#include "engine/async/Within.h"

using namespace engine;

namespace consent {

namespace {

// In seconds. The start waits for consent, and goes on without it when no answer comes.
constexpr double TimeToAnswer = 10;
constexpr double TimeToRead = 60;

}  // namespace

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::UpdateConsentInformation() {
    return ResultOf(_information.Update({.TagForUnderAgeOfConsent = _config.TagForUnderAgeOfConsent()}),
                    Within(TimeToAnswer));
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::RequestConsent() {
    const bool hasForm = GetConsentStatus() == TypeConsentStatus::Required;
    return ResultOf(_information.LoadAndShowConsentFormIfRequired(),
                    Within(hasForm ? TimeToRead : TimeToAnswer));
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::ShowPrivacyOptions() {
    return ResultOf(_information.ShowPrivacyOptionsForm());
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::ResultOf(Answer answer,
                                                                CancellationToken limit) const {
    const std::optional<sdk::FormError> error = co_await answer.Wait({.token = limit});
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
