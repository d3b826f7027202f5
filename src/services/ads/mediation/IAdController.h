#pragma once

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "services/ads/mediation/BaseAdProvider.h"

namespace ads {

class AdContainer;
class IPreloadDelayHandler;

// Starts an ad service, makes and owns its providers, and knows which of them is the active one of a format.
class IAdController {
public:
    using DelayHandler = std::shared_ptr<const IPreloadDelayHandler>;

    virtual ~IAdController() = default;

    // Passes the previous provider and the new one, which may be the same.
    engine::Event<BaseAdProvider&, BaseAdProvider&> OnProviderChanged;

    virtual bool IsInitialized() const = 0;
    // The callback comes after this call has returned, when the first providers are made.
    virtual void Initialize(AdContainer& container, std::function<void(bool)> onInitialize) = 0;
    virtual void SetUserId(const std::string& userId) = 0;
    virtual AdUnitIdSetResult SetAdUnits(const AdUnitsByType& adUnits) = 0;

    // Each returns null before the start, and for a format without ad units.
    virtual BaseAdProvider* Rewarded() const = 0;
    virtual BaseAdProvider* Interstitial() const = 0;
    virtual IBannerProvider* Banner() const = 0;
    virtual std::vector<BaseAdProvider*> Interstitials() const = 0;

    // Makes one more provider, to which the placements of its format are then bound. Without a delay handler
    // it waits as the first one does. Returns null for a format without ad units.
    virtual BaseAdProvider* CreateRewardedProvider(int adIdentifierIndex, bool autoLoad,
                                                   DelayHandler delayHandler) = 0;
    virtual BaseAdProvider* CreateInterstitialProvider(int adIdentifierIndex, bool autoLoad,
                                                       DelayHandler delayHandler) = 0;
    // The caller binds the placements to the new provider.
    virtual void SetRewardedAdProvider(BaseAdProvider& provider) = 0;
    virtual void SetInterstitialAdProvider(BaseAdProvider& provider) = 0;
};

}  // namespace ads
