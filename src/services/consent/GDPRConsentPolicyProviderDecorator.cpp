/*
 * Passes the consent calls on to the Google provider, and reports a request that needs a form to
 * analytics as a dialog that opens and closes. The status and the stored consent stay with that
 * provider; nothing is kept here.
 */
#include "services/consent/GDPRConsentPolicyProviderDecorator.h"

#include "services/consent/ProviderConsentPolicyGoogle.h"
#include "ui/activities/ActivityEvents.h"

namespace consent {

using namespace engine;

Task<ResultConsentPolicy> GDPRConsentPolicyProviderDecorator::UpdateConsentInformation() {
    return _google.UpdateConsentInformation();
}

Task<ResultConsentPolicy> GDPRConsentPolicyProviderDecorator::RequestConsent() {
    // The status must be read before the request, which may change it. With any status but
    // Required the request runs without dialog events.
    if (GetConsentStatus() != TypeConsentStatus::Required) co_return co_await _google.RequestConsent();
    const ui::DialogEvent& event = _events.GetEvent<ui::DialogEvent>();
    event.Open("gdpr_dialog", false);
    // The provider turns form errors and cancelled waits into results, so Close is reported after
    // them as well.
    ResultConsentPolicy result = co_await _google.RequestConsent();
    event.Close("gdpr_dialog", false);
    co_return result;
}

TypeConsentStatus GDPRConsentPolicyProviderDecorator::GetConsentStatus() const {
    return _google.GetConsentStatus();
}

void GDPRConsentPolicyProviderDecorator::ResetUserConsent() {
    _google.ResetUserConsent();
}

std::string GDPRConsentPolicyProviderDecorator::GetKeyProvider() const {
    return _google.GetKeyProvider();
}

bool GDPRConsentPolicyProviderDecorator::CanProvideConsentFlow(
    const data::ModelUserGeoLocation& location) const {
    return _google.CanProvideConsentFlow(location);
}

}  // namespace consent
