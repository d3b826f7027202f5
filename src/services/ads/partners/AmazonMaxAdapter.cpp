/*
 * Fetches a bid for a rewarded video from one ad service and passes it to the mediation as an
 * extra parameter of the rewarded unit. The constructor starts the service, and `RequestAllAds`
 * later sends the one request.
 */
#include "services/ads/partners/AmazonMaxAdapter.h"

#include "sdk/ads/AdPartners.h"
#include "sdk/ads/MaxSdk.h"
#include "services/ads/AdsConfig.h"
#include "services/ads/mediation/IAdUnitIdProvider.h"

namespace ads {

// The slot and the unit id are read once here, so a unit id that changes later is not followed.
AmazonMaxAdapter::AmazonMaxAdapter(const IAdUnitIdProvider& adUnitIdProvider, const AmazonAdsConfig& config,
                                   const core::IRuntimePlatformInfo& platformInfo, sdk::IAmazonAds& amazon,
                                   sdk::IMaxSdk& mediation)
    : _amazon(amazon),
      _mediation(mediation),
      _rewardedSlotId(config.GetAdUnitKey(platformInfo.RuntimePlatform(), AdTypes::Rewarded)),
      _rewardedAdUnitId(adUnitIdProvider.GetAdUnitId(AdTypes::Rewarded, 0)) {
    amazon.Initialize(config.GetSdkKey(platformInfo.RuntimePlatform()));
    amazon.SetMediationNetwork("MAX");
}

bool AmazonMaxAdapter::IsInitialized() const {
    return _amazon.IsInitialized();
}

void AmazonMaxAdapter::RequestAllAds() {
    if (IsInitialized()) Start(RequestRewardedVideo());
}

engine::Task<> AmazonMaxAdapter::RequestRewardedVideo() {
    const sdk::AmazonAnswer answer = co_await _amazon.RequestVideo(320, 480, _rewardedSlotId).Wait();
    // An empty error text counts as a bid. Either outcome is handed over, each under its own key,
    // so the mediation also learns of a failure.
    const bool hasBid = answer.error.empty();
    _mediation.SetAdLocalExtraParameter(sdk::MaxAdFormat::Rewarded, _rewardedAdUnitId,
                                        hasBid ? "amazon_ad_response" : "amazon_ad_error",
                                        hasBid ? answer.response : answer.error);
}

}  // namespace ads
