#pragma once

#include <map>
#include <string>

#include "data/settings/BaseDataRemoteConfig.h"
#include "services/ads/IAdRevenuePaidEvent.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
class IProviderUserGeoLocation;
}  // namespace data

namespace ads {

class AdsStorage;

// Thresholds are in US dollars. A text with a negative one is refused.
struct RevenueThresholdSettings final : data::BaseDataRemoteConfig {
    void Parse(std::string_view json) override;
    float GetThresholdForGeo(const std::string& countryCode) const;

    bool Enabled = false;
    float DefaultThreshold = 0;
    std::map<std::string, float> GeoThresholds;  // by country
};

// Sums the revenues up, and reports the sum whenever it reaches the threshold of the player's country.
class RevenueThresholdService final : public engine::Owner {
public:
    RevenueThresholdService(IAdRevenuePaidEvent& adRevenuePaidEvent,
                            data::IConfigProvider<RevenueThresholdSettings>& settings,
                            const data::IProviderUserGeoLocation& geoLocation,
                            analytics::AnalyticEvents& analytics, data::IDatabase& database);

private:
    void OnAdRevenuePaid(AdTypes, const sdk::MaxAdInfo& ad);

    data::IConfigProvider<RevenueThresholdSettings>& _settings;
    const data::IProviderUserGeoLocation& _geoLocation;
    analytics::AnalyticEvents& _analytics;
    AdsStorage& _storage;
};

}  // namespace ads
