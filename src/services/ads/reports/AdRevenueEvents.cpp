/*
 * Sends ad revenue to Firebase and AppsFlyer: per impression, as milestones of the total, and as a
 * cumulated sum with its negative. Only the milestones touch storage, where a flag per milestone
 * stops a second report.
 */
#include "services/ads/reports/AdRevenueEvents.h"

#include "data/firebase/IFirebaseManager.h"
#include "data/storage/IStorage.h"
#include "engine/base/Numbers.h"
#include "sdk/ads/MaxSdk.h"

namespace ads {

using analytics::AnalyticsType;
using analytics::EventData;

void AdRevenueEvent::Send(const sdk::MaxAdInfo& ad) const {
    if (!_firebase.IsActive()) return;
    for (const char* name : {"ad_revenue", "ad_impression", "ad_impression_test"}) {
        Report(EventData(name, AnalyticsType::Firebase)
                   .Add("ad_platform", "AppLovin")
                   .Add("ad_source", ad.NetworkName)
                   .Add("ad_unit_name", ad.AdUnitIdentifier)
                   .Add("ad_format", ad.AdFormat)
                   .Add("value", ad.Revenue)
                   .Add("currency", "USD"));
    }
}

void AdRevenueThresholdEvent::Send(double totalRevenue) const {
    for (const int cents : {15, 25, 30}) {
        const std::string name = "ad_revenue_" + engine::PaddedText(cents, 3);
        // The total is in dollars and the milestones are in cents. A total of 0.26 becomes 26, so
        // the milestones 15 and 25 are reported if their flags are unset, and 30 waits for a later
        // call.
        if (totalRevenue * 100 < cents || _storage.GetData<bool>(name)) continue;
        _storage.SetData<bool>(name, true);
        Report(EventData(name, AnalyticsType::Firebase | AnalyticsType::AppsFlyer));
    }
}

void RevenueCumulativeEvent::Send(double revenue) const {
    const std::pair<const char*, double> sums[] = {{"cumulative_ad_revenue", revenue},
                                                   {"neg_cumulative_ad_revenue", -revenue}};
    for (const auto& [name, sum] : sums) {
        Report(EventData(name, AnalyticsType::AppsFlyer)
                   .Add("af_revenue", engine::ShortText(sum))
                   .Add("af_currency", "USD"));
    }
    // AppsFlyer has been given both sums by now, so an inactive Firebase costs only the Firebase
    // pair.
    if (!_firebase.IsActive()) return;
    for (const auto& [name, sum] : sums) {
        Report(EventData(name, AnalyticsType::Firebase).Add("value", sum).Add("currency", "USD"));
    }
}

}  // namespace ads
