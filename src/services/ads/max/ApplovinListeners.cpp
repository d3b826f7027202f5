/*
 * Translates the callbacks of the ad service into states, results and events for the provider. The
 * base listener handles loads and clicks for all formats, and each derived one adds its own rule
 * for when a display counts as a success. The constructors only subscribe; what arrives goes
 * through the On... methods of BaseAdListener to the provider. The load counters, shared by all
 * listeners through the ad unit provider, decide which units are given up when the service refuses
 * them.
 */
#include "services/ads/max/ApplovinListeners.h"

namespace ads {

namespace {

// These error codes of the service mean that it cannot work with this app's units, and that it does not know
// this unit.
constexpr int UnitsRefusedCode = -5202;
constexpr int InvalidAdUnitIdCode = -5603;

}  // namespace

ApplovinBaseAdListener::ApplovinBaseAdListener(AdTypes adType, ApplovinCallbacksHub& hub,
                                               IAdUnitIdProvider& adUnitIdProvider)
    : _adType(adType), _adUnitIdProvider(adUnitIdProvider) {
    hub.AdLoaded.Subscribe(this, &ApplovinBaseAdListener::OnAdLoaded);
    hub.AdLoadFailed.Subscribe(this, &ApplovinBaseAdListener::OnAdLoadFailed);
    hub.AdClicked.Subscribe(this,
                            [this](const AdClickedData& data) { OnEvent(data.AdUnitIt, AdEvents::Clicked); });
}

void ApplovinBaseAdListener::OnAdLoaded(const AdLoadedData& data) {
    OnState(data.AdUnitIt, AdStates::Ready);
    // Banner and app-open loads stop at the state and the counter.
    if (TellsOfBids()) OnLoadedRevenue(data.AdUnitIt, data.AdInfo.Revenue);
    IncrementAdLoadsCounter();
}

void ApplovinBaseAdListener::OnAdLoadFailed(const AdLoadFailedData& data) {
    OnState(data.AdUnitIt, AdStates::NotReady);
    if (TellsOfBids()) OnLoadedFailed(data.AdUnitIt, data.ErrorInfo.Code);
    TryRaiseAdUnitFailEvent(data.ErrorInfo);
}

// Shared by normal closes and failed displays. After a failed display, this is the only NotReady
// that the provider gets. For app-open ads the state and the Hide event are sent, but not the
// onAdHidden callback.
void ApplovinBaseAdListener::OnClosed(const std::string& adUnitId) {
    OnState(adUnitId, AdStates::NotReady);
    OnEvent(adUnitId, AdEvents::Hide);
    if (_adType != AdTypes::AppOpen) OnAdHidden(adUnitId);
}

// The two codes that give up units return before the counter, so such an answer does not count as
// a load. Any other error does, because it shows that the service knows the unit.
void ApplovinBaseAdListener::TryRaiseAdUnitFailEvent(const sdk::MaxErrorInfo& error) {
    if (error.Code == UnitsRefusedCode) return InvalidateAdUnitsWithZeroLoads();
    if (error.Code == InvalidAdUnitIdCode) return InvalidateAdUnit();
    IncrementAdLoadsCounter();
}

void ApplovinBaseAdListener::InvalidateAdUnitsWithZeroLoads() {
    for (const auto& [type, ids] : _adUnitIdProvider.GetAdUnitIds()) {
        // Only formats without a counted answer lose their units. If Rewarded stands at 3 and
        // Banner at 0, a refusal removes Banner and keeps Rewarded, whichever format reported it.
        if (_adUnitIdProvider.CounterProvider().TryGetCounter(type) == 0) {
            _adUnitIdProvider.InvalidateAdUnitId(type);
        }
    }
}

ApplovinRewardedListener::ApplovinRewardedListener(ApplovinCallbacksHub& hub,
                                                   IAdUnitIdProvider& adUnitIdProvider)
    : ApplovinBaseAdListener(AdTypes::Rewarded, hub, adUnitIdProvider) {
    hub.AdDisplayed.Subscribe(this, &ApplovinRewardedListener::OnAdDisplayed);
    hub.AdReceivedReward.Subscribe(this, &ApplovinRewardedListener::OnAdReceivedReward);
    // The flag tells whether the reward came. Displayed sets it to true; a reward sets it to false
    // and reports Success, so the close adds no second result. Without a reward it is still true
    // here, and the close reports Fail first.
    hub.AdHidden.Subscribe(this,
                           [this](const AdHiddenData& data) { EndDisplay(data.AdUnitIt, _callResult); });
    // The service reports no close after a failed display, and all who wait for one would wait for ever.
    hub.AdDisplayFailed.Subscribe(
        this, [this](const AdDisplayFailedData& data) { EndDisplay(data.AdUnitIt, true); });
}

void ApplovinRewardedListener::OnAdDisplayed(const AdDisplayedData& data) {
    _callResult = true;
    // The ad is used up once it is displayed. A provider that loads by itself takes this as the
    // sign to ask for the next one while the video still runs.
    OnState(data.AdUnitIt, AdStates::NotReady);
    OnEvent(data.AdUnitIt, AdEvents::Shown);
    OnRevenue(data.AdUnitIt, data.AdInfo.Revenue);
}

void ApplovinRewardedListener::OnAdReceivedReward(const AdReceivedRewardData& data) {
    _callResult = false;
    OnResult(data.AdUnitIt, AdResults::Success);
}

// The result goes out before the Hide event, so whoever waits for the close already knows how the
// show ended. The flag is cleared so that it cannot leak into the next display.
void ApplovinRewardedListener::EndDisplay(const std::string& adUnitId, bool hasFailed) {
    if (hasFailed) OnResult(adUnitId, AdResults::Fail);
    _callResult = false;
    OnClosed(adUnitId);
}

ApplovinInterstitialListener::ApplovinInterstitialListener(AdTypes adType, ApplovinCallbacksHub& hub,
                                                           IAdUnitIdProvider& adUnitIdProvider)
    : ApplovinBaseAdListener(adType, hub, adUnitIdProvider) {
    // Success is reported here and not at the close, so AdHidden brings no result of its own.
    hub.AdDisplayed.Subscribe(this, [this](const AdDisplayedData& data) {
        OnState(data.AdUnitIt, AdStates::NotReady);
        OnResult(data.AdUnitIt, AdResults::Success);
        OnEvent(data.AdUnitIt, AdEvents::Shown);
        OnRevenue(data.AdUnitIt, data.AdInfo.Revenue);
    });
    // Ends the show with Fail and then the same close as a normal one, but without a Shown event.
    hub.AdDisplayFailed.Subscribe(this, [this](const AdDisplayFailedData& data) {
        OnResult(data.AdUnitIt, AdResults::Fail);
        OnClosed(data.AdUnitIt);
    });
    hub.AdHidden.Subscribe(this, [this](const AdHiddenData& data) { OnClosed(data.AdUnitIt); });
}

ApplovinBannerListener::ApplovinBannerListener(ApplovinCallbacksHub& hub, IAdUnitIdProvider& adUnitIdProvider)
    : ApplovinBaseAdListener(AdTypes::Banner, hub, adUnitIdProvider) {
    // A banner can be paid many times while it stays on screen, and each payment reports its
    // revenue and one more Success.
    hub.AdRevenuePaid.Subscribe(this, [this](const AdRevenuePaidData& data) {
        OnRevenue(data.AdUnitIt, data.AdInfo.Revenue);
        OnResult(data.AdUnitIt, AdResults::Success);
    });
}

}  // namespace ads
