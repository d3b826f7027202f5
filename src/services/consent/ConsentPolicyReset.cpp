/*
 * Lets the player be asked for consent again after a cooldown. A finished request stores its time
 * in the settings, and TryReset later compares that time with the length of the cooldown; once it
 * is over, the timer is stopped and the providers forget their answers.
 */
#include "services/consent/ConsentPolicyReset.h"

#include "core/time/TimeProvider.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "engine/base/Format.h"
#include "engine/base/Log.h"
#include "services/consent/ConsentSettings.h"

namespace consent {

using namespace engine;

void ServiceConsentPolicy::ResetUserConsent() {
    for (IProviderConsentPolicy* provider : _providers) provider->ResetUserConsent();
}

int RemoteConfigConsentCooldown::CooldownDays() const {
    return _settings.RejectConsentCooldownDays();
}

void ConsentPolicyReset::HandleConsentRequestFinished(const std::string&, TypeConsentStatus,
                                                      const std::string&) {
    // A running timer is left alone, so a later request does not put off the end of the cooldown.
    if (_settings.IsTimerRejectSet()) return;
    const DateTime now = _time.Now();
    LogInfo(FormatText("[ConsentTimer] SetTimerRejectStarted({0})", {now}));
    _settings.SetTimeConsentReject(now);
}

void ConsentPolicyReset::TryReset() {
    // A cooldown of zero days or fewer switches the reset off.
    if (_settings.IsTimerRejectSet() && _cooldown.CooldownDays() > 0) TryFinishCooldown();
}

void ConsentPolicyReset::TryFinishCooldown() {
    // With a cooldown of 7, a difference of 6 days returns here and one of 7 goes on.
    if ((_time.Now() - _settings.TimeConsentReject()).TotalDays() < _cooldown.CooldownDays()) return;
    LogInfo("[ConsentTimer] StopTimerReject()");
    // With the timer stopped, the next finished request can start a new cooldown.
    _settings.StopTimerReject();
    _service.ResetUserConsent();
}

}  // namespace consent
