#include "meta/offers/OfferEvents.h"

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "meta/offers/IOffer.h"

namespace meta {

using analytics::AnalyticsType;
using analytics::EventData;

void OfferEvent::Send(const IOffer* offer, const char* action) const {
    if (offer) Report(EventData("mechanics", AnalyticsType::AppMetric).Add(offer->Name(), action));
}

void OfferDialogEvent::Claim(const std::string& offerName) const {
    Report(EventData("dialogs", AnalyticsType::AppMetric).Add(offerName, "claim"));
}

void OfferDialogEvent::SendWithLevels(const std::string& offerName, const char* action) const {
    const std::int64_t finishedLevels = _statistics.Get<statistics::ILevelStatistics>()->FinishedCount();
    Report(EventData("dialogs", AnalyticsType::AppMetric)
               .Add(offerName, action)
               .Add("total_levels_completed", finishedLevels));
}

void ClaimAnalyticEvent::Send() const {
    Report(EventData("dialogs", AnalyticsType::AppMetric).Add("collect_resource", "claim"));
}

}  // namespace meta
