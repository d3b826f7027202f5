#pragma once

#include <string>

#include "engine/async/Task.h"

namespace core {
class IRuntimePlatformInfo;
}
namespace sdk {
class IAmazonAds;
class IMaxSdk;
}  // namespace sdk

namespace ads {

class AmazonAdsConfig;
class IAdUnitIdProvider;

// Starts Amazon's ad service, asks it for one bid and hands the answer to the main rewarded unit.
class AmazonMaxAdapter final : public engine::Owner {
public:
    AmazonMaxAdapter(const IAdUnitIdProvider& adUnitIdProvider, const AmazonAdsConfig& config,
                     const core::IRuntimePlatformInfo& platformInfo, sdk::IAmazonAds& amazon,
                     sdk::IMaxSdk& mediation);

    bool IsInitialized() const;
    // Does nothing if the service has not started by now.
    void RequestAllAds();

private:
    engine::Task<> RequestRewardedVideo();

    sdk::IAmazonAds& _amazon;
    sdk::IMaxSdk& _mediation;
    const std::string _rewardedSlotId;
    const std::string _rewardedAdUnitId;
};

}  // namespace ads
