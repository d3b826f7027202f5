#pragma once

#include <map>
#include <optional>

#include "core/lifecycle/AppListeners.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/async/Task.h"
#include "sdk/ads/MaxSdk.h"
#include "services/ads/mediation/BaseAdProvider.h"

namespace ads {

class AdAnalytics;
struct AdSettings;

// Ends a video that has not begun after some seconds, and one that is still open some seconds after the
// player has come back to the game. Such a video would never report its end, and buttons and levels would
// wait for it for ever.
class AdVeil final : public engine::Owner,
                     public IAdVeil,
                     public core::IAppPauseListener,
                     public core::IAppFocusListener {
public:
    AdVeil(AdAnalytics& analytics, data::IConfigProvider<AdSettings>& settings)
        : _analytics(analytics), _settings(settings) {}

    void StartAdDisplay(BaseAdProvider& provider) override;
    void EndAdDisplay(BaseAdProvider& provider) override;

    void OnAppPause(bool isPaused) override {
        if (!isPaused) TryStartTimeouts();
    }
    void OnAppFocus(bool hasFocus) override {
        if (hasFocus) TryStartTimeouts();
    }

private:
    // One open ad. Its timer ends with it.
    struct Timeout final : engine::Owner {
        std::optional<sdk::MaxAdInfo> AdInfo;
        bool IsTimeoutActive = false;
        bool IsDisplayed = false;
    };

    engine::Task<> AwaitDisplay(BaseAdProvider& provider, const Timeout& timeout);
    void TryStartTimeouts();
    engine::Task<> PlayTimeout(BaseAdProvider& provider, float seconds);
    void TimeoutExceeded(BaseAdProvider& provider, AdResults result);

    AdAnalytics& _analytics;
    data::IConfigProvider<AdSettings>& _settings;
    std::map<BaseAdProvider*, engine::Owned<Timeout>> _openAds;
};

}  // namespace ads
