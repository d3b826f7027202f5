#pragma once

#include <string>

#include "sdk/ads/MaxSdk.h"
#include "services/ads/mediation/AdTypes.h"
#include "services/ads/mediation/MainThreadHop.h"

namespace ads {

// What the callbacks of the ad service tell. `AdUnitIt` is the id of the ad unit.
struct AdLoadedData {
    std::string AdUnitIt;
    sdk::MaxAdInfo AdInfo;
};
using AdDisplayedData = AdLoadedData;
using AdHiddenData = AdLoadedData;
using AdClickedData = AdLoadedData;
using AdRevenuePaidData = AdLoadedData;

struct AdLoadFailedData {
    std::string AdUnitIt;
    sdk::MaxErrorInfo ErrorInfo;
};
struct AdDisplayFailedData {
    std::string AdUnitIt;
    sdk::MaxErrorInfo ErrorInfo;
    sdk::MaxAdInfo AdInfo;
};
struct AdReceivedRewardData {
    std::string AdUnitIt;
    sdk::MaxReward Reward;
    sdk::MaxAdInfo AdInfo;
};

// Raises the callbacks of one format again, on the main thread and in their order.
class ApplovinCallbacksHub final : public engine::Owner {
public:
    ApplovinCallbacksHub(sdk::IMaxSdk& sdk, sdk::MaxAdFormat format);

    engine::Event<const AdLoadedData&> AdLoaded;
    engine::Event<const AdLoadFailedData&> AdLoadFailed;
    engine::Event<const AdDisplayedData&> AdDisplayed;
    engine::Event<const AdDisplayFailedData&> AdDisplayFailed;
    engine::Event<const AdHiddenData&> AdHidden;
    engine::Event<const AdClickedData&> AdClicked;
    engine::Event<const AdRevenuePaidData&> AdRevenuePaid;
    engine::Event<const AdReceivedRewardData&> AdReceivedReward;

private:
    template <class Data, class... Args>
    void Relay(engine::Event<Args...>& from, engine::Event<const Data&>& to);

    MainThreadHop _hop;
};

struct ApplovinCallbacks {
    explicit ApplovinCallbacks(sdk::IMaxSdk& sdk);

    ApplovinCallbacksHub AppOpen;
    ApplovinCallbacksHub Banner;
    ApplovinCallbacksHub Interstitial;
    ApplovinCallbacksHub Rewarded;
};

}  // namespace ads
