/*
 * Builds the analytics events of offers. Those under "mechanics" follow the offer itself, those
 * under "dialogs" follow what happens in its windows.
 */
#include "meta/offers/OfferEvents.h"

#include "meta/offers/IOffer.h"

namespace meta {

using analytics::AnalyticsType;
using analytics::EventData;

void OfferEvent::Send(const IOffer* offer, const char* action) const {
    // A null offer is skipped silently, so a caller may pass its current offer without checking it
    // first.
    if (offer) Report(EventData("mechanics", AnalyticsType::AppMetric).Add(offer->Name(), action));
}

void OfferDialogEvent::Claim(const std::string& offerName) const {
    Report(EventData("dialogs", AnalyticsType::AppMetric).Add(offerName, "claim"));
}

void OfferDialogEvent::SendWithLevels(const std::string& offerName, const char* action) const {
    ReportWithLevels(EventData("dialogs", AnalyticsType::AppMetric).Add(offerName, action));
}

// Sent under the fixed name collect_resource, so the report does not tell which offer gave the
// resource.
void ClaimAnalyticEvent::Send() const {
    Report(EventData("dialogs", AnalyticsType::AppMetric).Add("collect_resource", "claim"));
}

}  // namespace meta
