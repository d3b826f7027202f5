#pragma once

#include "services/ads/max/ApplovinCallbacks.h"
#include "services/ads/mediation/BaseAdListener.h"
#include "services/ads/mediation/IAdUnitIdProvider.h"

namespace ads {

// Turns loads and clicks into the mediation's states and events, counts the answered loads and gives up ad
// units that the service rejects. It hears all units of its format; its provider picks out its own.
class ApplovinBaseAdListener : public BaseAdListener {
protected:
    ApplovinBaseAdListener(AdTypes adType, ApplovinCallbacksHub& hub, IAdUnitIdProvider& adUnitIdProvider);

    // Reports the end of a full-screen display.
    void OnClosed(const std::string& adUnitId);

private:
    // The bid floor needs the revenues and errors of loads, and knows only these two formats.
    bool TellsOfBids() const { return _adType == AdTypes::Rewarded || _adType == AdTypes::Interstitial; }
    void OnAdLoaded(const AdLoadedData& data);
    void OnAdLoadFailed(const AdLoadFailedData& data);
    void TryRaiseAdUnitFailEvent(const sdk::MaxErrorInfo& error);
    void IncrementAdLoadsCounter() { _adUnitIdProvider.CounterProvider().IncrementCounter(_adType); }
    void InvalidateAdUnit() { _adUnitIdProvider.InvalidateAdUnitId(_adType); }
    void InvalidateAdUnitsWithZeroLoads();

    const AdTypes _adType;
    IAdUnitIdProvider& _adUnitIdProvider;
};

// A video succeeds with its reward. One that is closed before that fails.
class ApplovinRewardedListener final : public ApplovinBaseAdListener {
public:
    ApplovinRewardedListener(ApplovinCallbacksHub& hub, IAdUnitIdProvider& adUnitIdProvider);

private:
    void OnAdDisplayed(const AdDisplayedData& data);
    void OnAdReceivedReward(const AdReceivedRewardData& data);
    void EndDisplay(const std::string& adUnitId, bool hasFailed);

    bool _callResult = false;  // a video is on display and has no result yet
};

// An ad without a reward succeeds as soon as it is displayed: an interstitial, or one at the game's opening.
class ApplovinInterstitialListener final : public ApplovinBaseAdListener {
public:
    ApplovinInterstitialListener(AdTypes adType, ApplovinCallbacksHub& hub,
                                 IAdUnitIdProvider& adUnitIdProvider);
};

// A banner succeeds whenever it is paid.
class ApplovinBannerListener final : public ApplovinBaseAdListener {
public:
    ApplovinBannerListener(ApplovinCallbacksHub& hub, IAdUnitIdProvider& adUnitIdProvider);
};

}  // namespace ads
