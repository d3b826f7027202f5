/*
 * Turns facts about an ad's display into analytics events and hands them to Report. A start or a
 * success goes out flat, while shows, forced closes, display failures and ad unit lists go to
 * AppMetric as nested groups. The order of calls on the event matters, because a field lands in
 * whichever group is open. AddOrigin closes the one group it opens, so callers can go on beside
 * it.
 */
#include "services/ads/reports/AdDisplayEvents.h"

#include <cmath>

#include "engine/base/Numbers.h"
#include "engine/base/Text.h"
#include "services/ads/bidfloor/PersonalBidfloorConfig.h"

namespace ads {

using analytics::AnalyticsType;
using analytics::EventData;
using engine::Json;

namespace {

// Says where an ad has come from.
EventData& AddOrigin(EventData& event, const sdk::MaxAdInfo& ad) {
    return event.Add("ad_unit_identifier", ad.AdUnitIdentifier)
        .Add("creative_identifier", ad.CreativeIdentifier)
        .Add("network_name", ad.NetworkName)
        .Add("network_placement", ad.NetworkPlacement)
        .StartGroup("waterfall_info")
        .Add("name", ad.WaterfallInfo.Name)
        .Add("test_name", ad.WaterfallInfo.TestName)
        .EndGroup();
}

// Expects the group of the show to be open: the type goes into it, and the figures after
// EndAllGroups go to the top level.
void AddBidfloor(EventData& event, const AdPaidInfoResult& paid) {
    const double floor = paid.RequestedBidfloor;
    event.Add("type", floor != 0 ? "with_bidfloor" : "no_bidfloor").EndAllGroups();
    if (floor > 0) {
        // The floor is compared with the revenue of a thousand such impressions, as a percentage
        // rounded to a whole number. A revenue of 0.012 against a floor of 10 gives (12 - 10) / 10
        // * 100 = 20. The branch keeps a floor of zero out of the division.
        event.Add("revenue_diff", std::nearbyint((paid.Revenue * 1000 - floor) / floor * 100))
            .Add("calls_number", paid.RequestAttempts)
            .Add("latency", engine::Truncate(paid.LoadedLatency))
            .Add("dynamic_unit_revenue", paid.BidfloorUnitRevenue);
    } else {
        event.Add("bidfloor_tries_number", paid.BidfloorRequestAttemts);
    }
    event.Add("base_unit_revenue", paid.BaseUnitRevenue);
}

}  // namespace

Json::Object DescribeError(const sdk::MaxErrorInfo& error) {
    return {{"max_code", engine::ToLower(error.CodeName)},
            {"max_message", engine::ToLower(error.Message)},
            {"network_code", error.MediatedNetworkErrorCode},
            {"network_message", engine::ToLower(error.MediatedNetworkErrorMessage)}};
}

void AdStartedEvent::Send(const std::string& placement, AdTypes type, const sdk::MaxAdInfo& ad) const {
    Report(EventData("ad_start_show", AnalyticsType::Firebase)
               .Add("type", LowerNameOf(type))
               .Add("placement", placement)
               .Add("ad_format", ad.AdFormat)
               .Add("creative_identifier", ad.CreativeIdentifier)
               .Add("dsp_name", ad.DspName)
               .Add("network_name", ad.NetworkName)
               .Add("network_placement", ad.NetworkPlacement)
               .Add("ad_unit_identifier", ad.AdUnitIdentifier)
               .Add("revenue_precision", ad.RevenuePrecision)
               .Add("waterfall_name", ad.WaterfallInfo.Name)
               .Add("waterfall_test_name", ad.WaterfallInfo.TestName));
}

void AdShownEvent::Send(const std::string& key) const {
    Report(EventData(key + "_shown", AnalyticsType::Firebase | AnalyticsType::AppsFlyer));
}

void AdShowEvent::Send(AdTypes type, const sdk::MaxAdInfo& ad, const AdPaidInfoResult& paid) const {
    if (ad.Placement.empty()) return;
    EventData event("ads", AnalyticsType::AppMetric);
    AddOrigin(event.StartGroup("show_" + LowerNameOf(type)).Add("placement", ad.Placement), ad);
    // The paid record may be empty or belong to another ad unit, so its figures are added only on
    // a matching id. The test for an empty id keeps an empty record from matching an ad whose own
    // id is empty.
    if (!paid.AdUnitId.empty() && paid.AdUnitId == ad.AdUnitIdentifier) AddBidfloor(event, paid);
    Report(event);
}

void AdForceHiddenEvent::Send(AdTypes type, const sdk::MaxAdInfo& ad) const {
    EventData event("technical", AnalyticsType::AppMetric);
    Report(AddOrigin(event.StartGroup("no_ad_callback_received").StartGroup(LowerNameOf(type)), ad));
}

void AdDisplayFailedEvent::Send(AdTypes type, const sdk::MaxErrorInfo& error,
                                const sdk::MaxAdInfo& ad) const {
    EventData event("technical", AnalyticsType::AppMetric);
    event.StartGroup("ad_display_failed").StartGroup(LowerNameOf(type)).Add("placement", ad.Placement);
    // AddOrigin has closed the waterfall group, so the error group opens beside it, inside the
    // group of the ad's type.
    AddOrigin(event, ad).StartGroup("error_info");
    for (const auto& [key, value] : DescribeError(error)) event.Add(key, value);
    Report(event);
}

void AdUnitsEvent::Send(std::initializer_list<const char*> groups, const AdUnitsByType& ids) const {
    if (ids.empty()) return;
    EventData event("technical", AnalyticsType::AppMetric);
    // Each group opens inside the one before, so "ad_units_apply_failed" and "invalid" put the ids
    // two levels down.
    for (const char* group : groups) event.StartGroup(group);
    for (const auto& [type, list] : ids) event.Add(LowerNameOf(type), Json::Array(list.begin(), list.end()));
    Report(event);
}

}  // namespace ads
