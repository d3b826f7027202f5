#include "services/consent/ProviderConsentPolicyGoogle.h"

#include "engine/async/Within.h"
#include "engine/base/Log.h"

using namespace engine;

namespace consent {

namespace {

// The time-out is in seconds. The start waits for consent, and goes on without it when no answer comes.
constexpr double TimeToAnswer = 10;

}  // namespace

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::UpdateConsentInformation() {
    return ResultOf(_information.Update({.TagForUnderAgeOfConsent = _config.TagForUnderAgeOfConsent()}),
                    Within(TimeToAnswer));
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::RequestConsent() {
    // A player may read the form for as long as they like.
    const bool hasForm = GetConsentStatus() == TypeConsentStatus::Required;
    return ResultOf(_information.LoadAndShowConsentFormIfRequired(),
                    hasForm ? CancellationToken() : Within(TimeToAnswer));
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::ShowPrivacyOptions() {
    return ResultOf(_information.ShowPrivacyOptionsForm());
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::ResultOf(Answer answer,
                                                                CancellationToken limit) const {
    std::optional<sdk::FormError> error;
    try {
        error = co_await answer.Wait({.token = limit});
    } catch (const CancelledError&) {
        if (!limit.IsCancelled()) throw;
        error = sdk::FormError{.Message = "The consent service did not answer in time"};
        LogWarning(error->Message);
    }
    if (error) {
        co_return ResultConsentPolicy{GetKeyProvider(), TypeConsentStatus::Error, error->ErrorCode,
                                      error->Message};
    }
    co_return ResultConsentPolicy{GetKeyProvider(), GetConsentStatus()};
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
