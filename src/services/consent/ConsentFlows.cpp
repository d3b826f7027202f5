/*
 * Runs the consent questions one after another as coroutines and tells the handlers the result of
 * each step, together with the key of the flow. The startup flow updates a provider before it
 * requests consent from it; the privacy flow goes straight to Google's options, and only where
 * they are required.
 */
#include "services/consent/ConsentFlows.h"

#include "services/consent/ConsentHandlers.h"
#include "services/consent/ProviderConsentPolicyGoogle.h"
#include "ui/toasts/InfoToasts.h"

namespace consent {

using namespace engine;

Task<> ConsentFlowStartup::ExecuteConsentFlow() {
    co_await Ask(_termsOfUse);
    co_await Ask(_gdpr);
    co_await _att.RequestATT();
}

Task<> ConsentFlowStartup::Ask(IProviderConsentPolicy& provider) {
    const ResultConsentPolicy update = co_await provider.UpdateConsentInformation();
    _handlers.TellUpdate(update, GetConsentFlowKey());
    // An error ends this provider's question alone: the handlers have heard of it, and the flow
    // goes on with the next step.
    if (update.ConsentStatus == TypeConsentStatus::Error) co_return;
    _handlers.TellRequestFinished(co_await provider.RequestConsent(), GetConsentFlowKey());
}

bool ConsentFlowPrivacy::IsFlowRequired() const {
    return _google.ArePrivacyOptionsRequired();
}

Task<> ConsentFlowPrivacy::ExecuteConsentFlow() {
    if (!IsFlowRequired()) co_return;
    // No update is requested here, so the handlers get the status that the provider already has.
    _handlers.TellUpdate({ConsentPolicyKeys::Google, _google.GetConsentStatus()}, GetConsentFlowKey());
    const ResultConsentPolicy result = co_await _google.ShowPrivacyOptions();
    if (result.ConsentStatus == TypeConsentStatus::Error) ui::TellOffline(_toasts);
    _handlers.TellRequestFinished(result, GetConsentFlowKey());
}

}  // namespace consent
