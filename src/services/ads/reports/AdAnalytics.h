#pragma once

#include <map>
#include <optional>
#include <string>

#include "services/ads/max/ApplovinCallbacks.h"

namespace analytics {
class AnalyticEvents;
}
namespace bi {
class IBiAnalytics;
}

namespace ads {

class IAdsManager;

// Reports the life of the videos and what happens to the ad units.
class AdAnalytics final : public engine::Owner {
public:
    AdAnalytics(analytics::AnalyticEvents& events, bi::IBiAnalytics& biAnalytics,
                ApplovinCallbacks& callbacks)
        : _events(events), _biAnalytics(biAnalytics), _callbacks(callbacks.Rewarded) {}

    // Begins to listen. Call it once, when the ad service has started.
    void Init(IAdsManager& adsManager);
    // Returns the ad that the unit has loaded and not yet displayed.
    std::optional<sdk::MaxAdInfo> GetLoadedAdInfo(const std::string& adUnit) const;

    void AdAvailable(AdTypes type, const std::string& placement, const std::string& status);
    void AdHiddenForced(AdTypes type, const std::optional<sdk::MaxAdInfo>& ad);
    void UpdateKeyword(const std::string& keyword);
    void UpdateSegment(const std::string& keyword);
    void ApplyAdUnits(const AdUnitsByType& ids);
    void InvalidAdUnits(const AdUnitsByType& ids);
    void InvalidFormatAdUnits(const AdUnitsByType& ids);
    void SendUnitId(const std::string& name, const std::string& id);

private:
    void OnLoaded(const AdLoadedData& data);
    void OnLoadFailed(const AdLoadFailedData& data);
    void OnRevenuePaid(const AdRevenuePaidData& data);
    void OnDisplayFailed(const AdDisplayFailedData& data);
    void OnAdEvent(const std::string& adUnit, AdTypes type, AdEvents event, const std::string& placement);

    analytics::AnalyticEvents& _events;
    bi::IBiAnalytics& _biAnalytics;
    ApplovinCallbacksHub& _callbacks;
    std::map<std::string, sdk::MaxAdInfo> _loadedAds;
};

}  // namespace ads
