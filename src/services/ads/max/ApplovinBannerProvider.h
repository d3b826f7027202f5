#pragma once

#include "sdk/ads/MaxSdk.h"
#include "services/ads/mediation/BaseAdProvider.h"

namespace ads {

// Keeps at most one banner. The service loads the ads of a banner by itself.
class ApplovinBannerProvider final : public IBannerProvider {
public:
    ApplovinBannerProvider(IAdUnitIdProvider& adUnitIdProvider, sdk::IMaxSdk& sdk)
        : IBannerProvider(adUnitIdProvider, AdTypes::Banner), _sdk(sdk), _lastAdUnit(AdIdentifier()) {}

    void SetLoadExtraParameters(const AdParameters& parameters) override;
    void Load() override {}
    bool CanShow() const override { return _sdk.IsInitialized(); }

    void Create(BaseAdPlacement& placement, AdBannerPosition position) override;
    bool Show(BaseAdPlacement& placement) override { return Show(placement, _currentPosition); }
    // The position `None` keeps the banner where it is.
    bool Show(BaseAdPlacement& placement, AdBannerPosition position);
    void Hide() override;
    void Destroy();

private:
    void InternalShow(BaseAdPlacement& placement) override;
    void OnAdUnitResetting() override;
    void SetBannerData(const BaseAdPlacement& placement);
    bool HasBanner() const { return _currentPosition != AdBannerPosition::None; }

    sdk::IMaxSdk& _sdk;
    AdBannerPosition _currentPosition = AdBannerPosition::None;
    std::string _lastAdUnit;  // with which the banner was made
};

}  // namespace ads
