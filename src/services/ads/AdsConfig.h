#pragma once

#include <map>
#include <string>
#include <vector>

#include "core/utils/RuntimePlatformInfo.h"
#include "engine/base/Owner.h"
#include "services/ads/mediation/AdTypes.h"

namespace ads {

// The keys and ids that an ad service has issued, by platform: assets/settings/AdsConfig.xml. What is missing
// reads as empty.
class AdsConfig : public engine::Owner {
public:
    using Keys = std::map<AdTypes, std::string>;

    static void Fields(auto& f) { f("_platforms", &AdsConfig::_platforms); }

    std::string GetSdkKey(core::RuntimePlatform platform) const { return Of(platform).sdkKey; }
    Keys GetKeys(core::RuntimePlatform platform) const { return Of(platform).keys; }
    std::string GetAdUnitKey(core::RuntimePlatform platform, AdTypes type) const {
        return GetKeys(platform)[type];
    }
    // Returns one of the extra units of the bid floor. Throws if the platform has some, but not so many.
    std::string GetRewardedAdUnit(core::RuntimePlatform platform, int index) const {
        const std::vector<std::string> units = Of(platform).rewardedAdUnits;
        return units.empty() ? "" : units.at(index);
    }

private:
    struct Platform {
        static void Fields(auto& f) {
            f("sdkKey", &Platform::sdkKey);
            f("keys", &Platform::keys);
            f("rewardedAdUnits", &Platform::rewardedAdUnits);
        }
        std::string sdkKey;
        Keys keys;
        std::vector<std::string> rewardedAdUnits;
    };

    Platform Of(core::RuntimePlatform platform) const {
        return _platforms.contains(platform) ? _platforms.at(platform) : Platform();
    }

    std::map<core::RuntimePlatform, Platform> _platforms;
};

// The ids for the ad partner that bids ahead: its id of the app, and its slots.
class AmazonAdsConfig final : public AdsConfig {};

}  // namespace ads
