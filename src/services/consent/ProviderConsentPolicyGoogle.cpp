/*
 * Wraps the consent SDK so that a request ends in one result with a key, a status and, on failure,
 * an error. The requests start an SDK call and hand its pending answer to ResultOf, which waits
 * for it. A form error or a cancelled wait becomes the status Error; otherwise the SDK is asked
 * for its current status.
 */
#include "services/consent/ProviderConsentPolicyGoogle.h"

#include "engine/async/Within.h"
#include "engine/base/Log.h"

namespace consent {

using namespace engine;

namespace {

// The start waits so many seconds for consent, and goes on without it when no answer comes. A form takes
// longer to load, and players may read it for as long as they like.
constexpr double TimeToAnswer = 10;
constexpr double TimeToLoadForm = 30;

}  // namespace

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::UpdateConsentInformation() {
    // The limit is put on the wait here, while the form requests below hand theirs to the SDK
    // call.
    return ResultOf(_information.Update({.TagForUnderAgeOfConsent = _config.TagForUnderAgeOfConsent()}),
                    Within(TimeToAnswer));
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::RequestConsent() {
    // The limit must be chosen before the call: 30 seconds if the status is Required and a form
    // has to load, otherwise 10.
    const bool hasForm = GetConsentStatus() == TypeConsentStatus::Required;
    return ResultOf(
        _information.LoadAndShowConsentFormIfRequired(Within(hasForm ? TimeToLoadForm : TimeToAnswer)));
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::ShowPrivacyOptions() {
    return ResultOf(_information.ShowPrivacyOptionsForm(Within(TimeToLoadForm)));
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::ResultOf(Answer answer,
                                                                CancellationToken limit) const {
    std::optional<sdk::FormError> error;
    try {
        error = co_await answer.Wait({.token = limit});
    } catch (const CancelledError&) {
        error = sdk::FormError{.Message = "The consent service did not answer in time"};
        LogWarning(error->Message);
    }
    if (error) {
        co_return ResultConsentPolicy{GetKeyProvider(), TypeConsentStatus::Error, error->ErrorCode,
                                      error->Message};
    }
    // Read after the wait, so that the result carries the status which the answer has brought
    // about.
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
    // Reached only by a value outside the four cases. Without a default label the compiler can
    // warn when the enum grows.
    return TypeConsentStatus::Error;
}

bool ProviderConsentPolicyGoogle::ArePrivacyOptionsRequired() const {
    return _information.GetPrivacyOptionsRequirementStatus() ==
           sdk::PrivacyOptionsRequirementStatus::Required;
}

}  // namespace consent
