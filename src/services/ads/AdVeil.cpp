/*
 * Keeps an entry for each open ad that is not a banner, and forces the ad's end if it takes too
 * long. One timer runs from the start of the display, and another may start when the player
 * returns to the game. Both belong to the entry, so `EndAdDisplay` stops them by erasing it. If a
 * timer runs out first, `TimeoutExceeded` reports the end in the provider's place.
 */
#include "services/ads/AdVeil.h"

#include <fmt/format.h>

#include "engine/async/Waits.h"
#include "engine/base/Log.h"
#include "services/ads/AdSettings.h"
#include "services/ads/reports/AdAnalytics.h"

namespace ads {

using engine::LogInfo;

namespace {

constexpr double DisplayLimit = 10;  // in seconds

std::string Describe(const BaseAdProvider& provider) {
    return NameOf(provider.AdType()) + " " + provider.AdIdentifier();
}

}  // namespace

void AdVeil::StartAdDisplay(BaseAdProvider& provider) {
    if (provider.AdType() == AdTypes::Banner) return;
    LogInfo("[Ads] Ad veil created for " + Describe(provider));
    auto& timeout = _openAds[&provider] = engine::MakeOwned<Timeout>();
    timeout->AdInfo = _analytics.GetLoadedAdInfo(provider.AdIdentifier());
    // The entry is the subscriber, not the veil, so the handler that refers to it does not outlive
    // it.
    provider.OnEvent.Subscribe(timeout.get(), [&timeout = *timeout](BaseAdPlacement&, AdEvents event) {
        if (event == AdEvents::Shown) timeout.IsDisplayed = true;
    });
    timeout->Start(AwaitDisplay(provider, *timeout));
}

engine::Task<> AdVeil::AwaitDisplay(BaseAdProvider& provider, const Timeout& timeout) {
    co_await engine::Delay(DisplayLimit);
    // Looked at once, when the limit is over: an ad shown after 9 seconds is left alone, however
    // long it then plays.
    if (timeout.IsDisplayed) co_return;
    // An ad that comes late would cover the player's next level. He is told that there was none.
    provider.CancelShow();
    TimeoutExceeded(provider, AdResults::NoAdvertise);
}

void AdVeil::EndAdDisplay(BaseAdProvider& provider) {
    // Nothing is erased for a banner or after a timeout, and then nothing is logged.
    if (_openAds.erase(&provider) > 0) LogInfo("[Ads] Ad veil disabled for " + Describe(provider));
}

void AdVeil::TryStartTimeouts() {
    for (const auto& [provider, timeout] : _openAds) {
        const float seconds =
            provider->AdType() == AdTypes::Rewarded ? _settings.Get().RewardedConfig.HideTimeout : 0;
        // A return can raise both the pause and the focus event, and the flag lets only the first
        // start the timer. The seconds are tested before it, so a timeout of 0 leaves the flag
        // unset and a later return can still start one.
        if (seconds <= 0 || std::exchange(timeout->IsTimeoutActive, true)) continue;
        LogInfo(fmt::format("[Ads] Ad veil timeout ({} s) enabled for {}", seconds, Describe(*provider)));
        timeout->Start(PlayTimeout(*provider, seconds));
    }
}

engine::Task<> AdVeil::PlayTimeout(BaseAdProvider& provider, float seconds) {
    co_await engine::Delay(seconds);
    TimeoutExceeded(provider, AdResults::Fail);
}

void AdVeil::TimeoutExceeded(BaseAdProvider& provider, AdResults result) {
    LogInfo("[Ads] Ad veil timeout exceeded for " + Describe(provider));
    // Copied out because erasing destroys the entry, while the report at the end still needs the
    // ad's data.
    const std::optional<sdk::MaxAdInfo> ad = _openAds.at(&provider)->AdInfo;
    _openAds.erase(&provider);
    provider.ForceAdHiddenCallback(result);
    _analytics.AdHiddenForced(provider.AdType(), ad);
}

}  // namespace ads
