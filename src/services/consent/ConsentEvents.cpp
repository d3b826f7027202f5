/*
 * Turns consent results into reports for AppMetric: two user properties and one event.
 */
#include "services/consent/ConsentEvents.h"

#include "engine/base/EnumExtensions.h"

namespace consent {

using namespace engine;
using analytics::AnalyticsType;

void ConsentUserProperty::Send(ConsentStatus status) const {
    // A player who has not chosen yet is reported as false, just like one who refused.
    Report({"sd_applovin_consent", status == ConsentStatus::Accepted, false, AnalyticsType::AppMetric});
}

void GDPRUserProperty::Send(TypeConsentStatus status) const {
    Report({"sd_gdpr", EnumExtensions<TypeConsentStatus>::ToString(status), false, AnalyticsType::AppMetric});
}

void ConsentResetEvent::Send(bool isAuto) const {
    // The cause is the name of the parameter, so its value stays Undefined.
    Report(analytics::EventData("reset_ump_cooldown", AnalyticsType::AppMetric)
               .Add(isAuto ? "auto" : "button", Undefined));
}

}  // namespace consent
