/*
 * Gathers ad revenue in storage until it reaches a threshold, then reports the sum and starts
 * again from zero. The settings give a default threshold and others by country, and are fetched
 * anew for each paid ad. The sum is kept in AdsStorage, apart from the player's total.
 */
#include "services/ads/reports/RevenueThresholdService.h"

#include <fmt/format.h>

#include "data/location/IProviderUserGeoLocation.h"
#include "engine/data/json/JsonNode.h"
#include "sdk/ads/MaxSdk.h"
#include "services/ads/AdsStorage.h"
#include "services/ads/reports/AdRevenueEvents.h"

namespace ads {

using engine::JsonNode;

namespace {

float ReadThreshold(const std::string& name, const JsonNode& settings) {
    const float threshold = settings["MinimumCumulativeRevenueThresholdToSendNewEvent"].AsFloat();
    // The test is written so that NaN fails it too and is refused along with negative numbers.
    if (threshold >= 0) return threshold;
    throw std::out_of_range(fmt::format("Revenue threshold can't be negative. {0}: {1}", name, threshold));
}

}  // namespace

void RevenueThresholdSettings::Parse(std::string_view text) {
    const JsonNode json = JsonNode::Parse(text);
    if (!json) throw std::invalid_argument("Invalid JSON data");
    Enabled = json["Enabled"].AsBool();
    DefaultThreshold = ReadThreshold("DefaultSettings", json["DefaultSettings"]);
    // Countries left from an earlier text would otherwise keep their thresholds.
    GeoThresholds.clear();
    for (const auto& [country, settings] : json["GeoUniqueSettings"].Members()) {
        GeoThresholds[country] = ReadThreshold(country, settings);
    }
}

float RevenueThresholdSettings::GetThresholdForGeo(const std::string& countryCode) const {
    const auto found = GeoThresholds.find(countryCode);
    return found == GeoThresholds.end() ? DefaultThreshold : found->second;
}

RevenueThresholdService::RevenueThresholdService(IAdRevenuePaidEvent& adRevenuePaidEvent,
                                                 data::IConfigProvider<RevenueThresholdSettings>& settings,
                                                 const data::IProviderUserGeoLocation& geoLocation,
                                                 analytics::AnalyticEvents& analytics,
                                                 data::IDatabase& database)
    : _settings(settings),
      _geoLocation(geoLocation),
      _analytics(analytics),
      _storage(database.Get<AdsStorage>()) {
    adRevenuePaidEvent.AdRevenuePaid.Subscribe(this, &RevenueThresholdService::OnAdRevenuePaid);
}

void RevenueThresholdService::OnAdRevenuePaid(AdTypes, const sdk::MaxAdInfo& ad) {
    const RevenueThresholdSettings& settings = _settings.Get();
    if (!settings.Enabled) return;
    // The sum is stored even when it stays below the threshold, so the next ad builds on it. While
    // the settings are disabled, it neither grows nor resets.
    const double sum = _storage.CumulativeAdRevenue + ad.Revenue;
    _storage.CumulativeAdRevenue.SetValue(sum);
    if (sum < settings.GetThresholdForGeo(_geoLocation.UserGeoLocation().CountryCode)) return;
    _analytics.GetEvent<RevenueCumulativeEvent>().Send(sum);
    // What exceeds the threshold is not carried over. With a threshold of 0.05, a stored 0.03 and
    // an ad of 0.04, the report says 0.07 and the next sum starts at 0.
    _storage.CumulativeAdRevenue.SetValue(0);
}

}  // namespace ads
