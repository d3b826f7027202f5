/*
 * Answers questions about the player's consent from the state that the MAX SDK holds and writes
 * changes to that same state; no copy is kept here. Both setters log the value before they pass it
 * on.
 */
#include "services/consent/ConsentConsumer.h"

#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "sdk/ads/MaxSdk.h"

namespace consent {

using namespace engine;

ConsentStatus ConsentConsumerApplovin::GetConsentStatus() const {
    // Asked first, because the bool from HasUserConsent() has no third value for a player who has
    // not chosen yet.
    if (!IsUserConsentSet()) return ConsentStatus::NotSet;
    return HasUserConsent() ? ConsentStatus::Accepted : ConsentStatus::Rejected;
}

bool ConsentConsumerApplovin::HasUserConsent() const {
    return _maxSdk.HasUserConsent();
}

bool ConsentConsumerApplovin::IsUserConsentSet() const {
    return _maxSdk.IsUserConsentSet();
}

void ConsentConsumerApplovin::SetHasUserConsent(bool value) {
    LogInfo("[AdsConsent]: SetHasUserConsent(" + ToText(value) + ")");
    _maxSdk.SetHasUserConsent(value);
}

void ConsentConsumerApplovin::SetDoNotSell(bool value) {
    LogInfo("[AdsConsent]: SetDoNotSell(" + ToText(value) + ")");
    _maxSdk.SetDoNotSell(value);
}

}  // namespace consent
