/*
 * Passes each consent result to the registered listeners in their order, and defines the two
 * listeners that act on it. One grants consent to the advertising where no question is needed and
 * then reports the status the advertising has; the other reports the course of the questions to
 * analytics. Listeners hear the results of more than one provider and tell them apart by the key
 * where it matters.
 */
#include "services/consent/ConsentHandlers.h"

#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"
#include "services/consent/ConsentEvents.h"

namespace consent {

using namespace engine;

void ConsentHandlers::TellUpdate(const ResultConsentPolicy& result, const std::string& flowKey) const {
    for (IConsentUpdateHandler* handler : _updateHandlers) {
        handler->HandleConsentUpdate(result.KeyProvider, result.ConsentStatus, flowKey);
    }
}

void ConsentHandlers::TellRequestFinished(const ResultConsentPolicy& result,
                                          const std::string& flowKey) const {
    for (IConsentRequestFinishedHandler* handler : _requestFinishedHandlers) {
        handler->HandleConsentRequestFinished(result.KeyProvider, result.ConsentStatus, flowKey);
    }
}

void ConsentUpdateConsumerHandler::HandleConsentUpdate(const std::string& key,
                                                       TypeConsentStatus consentStatus, const std::string&) {
    // The game's own terms cover advertising wherever Google need not ask, but never overrule a choice.
    const bool isCoveredByTerms = key == ConsentPolicyKeys::TermsOfUse &&
                                  consentStatus != TypeConsentStatus::Required &&
                                  !_consumer.IsUserConsentSet();
    // With Google at Required nothing is granted here; with the terms at Obtained consent is
    // granted only while no choice is set.
    const bool isGranted = consentStatus == TypeConsentStatus::NotRequired || isCoveredByTerms;
    // There is no opposite branch: a status that grants nothing leaves the present choice as it
    // stands.
    if (isGranted) {
        _consumer.SetHasUserConsent(true);
        _consumer.SetDoNotSell(false);
    }
    Report();
}

void ConsentUpdateConsumerHandler::HandleConsentRequestFinished(const std::string&, TypeConsentStatus,
                                                                const std::string&) {
    // Grants nothing, but the form may have changed what the advertising knows, so the status is
    // reported afresh.
    Report();
}

void ConsentUpdateConsumerHandler::Report() const {
    _events.GetEvent<ConsentUserProperty>().Send(_consumer.GetConsentStatus());
}

void ConsentFlowAnalyticsHandler::HandleConsentUpdate(const std::string& key, TypeConsentStatus consentStatus,
                                                      const std::string& flowKey) {
    if (key != ConsentPolicyKeys::Google) return;
    LogInfo("Consent status is " + EnumExtensions<TypeConsentStatus>::ToString(consentStatus));
    const bool isPrivacy = flowKey == ConsentFlowKeys::Privacy;
    // At startup, Google's Required is reported as automatic and its NotRequired not at all. In
    // the privacy flow the player came by a button, so the event is sent whatever the status.
    if (isPrivacy || consentStatus == TypeConsentStatus::Required) {
        _events.GetEvent<ConsentResetEvent>().Send(!isPrivacy);
    }
}

void ConsentFlowAnalyticsHandler::HandleConsentRequestFinished(const std::string&,
                                                               TypeConsentStatus consentStatus,
                                                               const std::string&) {
    _events.GetEvent<GDPRUserProperty>().Send(consentStatus);
}

}  // namespace consent
