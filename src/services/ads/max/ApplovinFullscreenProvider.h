#pragma once

#include <memory>

#include "sdk/ads/MaxSdk.h"
#include "services/ads/mediation/BaseAdProvider.h"
#include "services/ads/mediation/PreloadHandler.h"

namespace ads {

// Loads and shows rewarded videos, interstitials or ads at the game's opening. The service takes the same
// calls for all three.
class ApplovinFullscreenProvider final : public BaseAdProvider {
public:
    struct Options {
        AdTypes adType;
        int adIdentifierIndex = 0;
        bool autoLoading = true;  // the provider asks for the next ad whenever it has none
        std::shared_ptr<const IPreloadDelayHandler> delayHandler;
    };

    ApplovinFullscreenProvider(Options options, IAdUnitIdProvider& adUnitIdProvider, sdk::IMaxSdk& sdk);

    int AdIdentifierIndex() const override { return _adIdentifierIndex; }
    void Initialize(engine::Owned<BaseAdListener> listener,
                    const std::vector<BaseAdPlacement*>& placements) override;
    void SetLoadExtraParameters(const AdParameters& parameters) override;
    void Load() override { _handler.Call(CurrentState); }
    bool CanShow() const override;
    void CancelShow() override { _sdk.Destroy(_format, AdIdentifier()); }

    bool AutoLoading;

private:
    void InternalShow(BaseAdPlacement& placement) override;
    void StateCallback(const std::string& adUnitId, AdStates state) override;
    void OnAdUnitResetting() override;
    void LoadIfNotReady();

    sdk::IMaxSdk& _sdk;
    const sdk::MaxAdFormat _format;
    const int _adIdentifierIndex;
    PreloadHandler _handler;
};

}  // namespace ads
