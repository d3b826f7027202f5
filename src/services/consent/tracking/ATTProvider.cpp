/*
 * Wraps the system's tracking question with an explanation and with analytics. The status is sent
 * on both paths, whether or not a question was possible.
 */
#include "services/consent/tracking/ATTProvider.h"

#include "services/consent/ConsentEvents.h"
#include "services/consent/tracking/PreAttDialog.h"
#include "ui/activities/ActivityEvents.h"

namespace consent {

using namespace engine;

Task<bool> ATTProviderDecorator::RequestATT() {
    const ATTUserProperty& property = _events.GetEvent<ATTUserProperty>();
    if (!ATTDialogAvailable()) {
        property.Send(GetATTStatus());
        co_return true;
    }
    const TypeConsentStatus status = _gdpr.GetConsentStatus();
    // With these two statuses no consent form has prepared the player, so the explanation has to
    // come first.
    if (status == TypeConsentStatus::Error || status == TypeConsentStatus::NotRequired) {
        co_await _explanation.Show();
    }
    const ui::DialogEvent& event = _events.GetEvent<ui::DialogEvent>();
    event.Open("att_dialog");
    const bool isGranted = co_await _provider.RequestATT();
    event.Close("att_dialog");
    // The status is read only after the answer, so it includes it.
    property.Send(GetATTStatus());
    co_return isGranted;
}

}  // namespace consent
