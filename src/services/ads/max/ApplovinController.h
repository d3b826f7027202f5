/*
 * Keeps the providers of each ad format and says which of them is current. The public getters and
 * setters of the formats are thin wrappers around Current, CreateProvider and SetCurrent, which
 * work on one map keyed by format. That map stays empty until the service has started, so the
 * getters return null before then.
 */
#pragma once

#include <map>

#include "services/ads/mediation/IAdController.h"

namespace sdk {
class IMaxSdk;
}

namespace ads {

struct ApplovinCallbacks;

// The formats whose providers load only when they are told to.
enum class AdAutoExclusion {
    // Each format is a separate bit, so that several can be joined in one value.
    None = 0,
    Banner = 2,
    Interstitial = 4,
    Rewarded = 8,
    OfferWall = 16,
    Survey = 32,
    Audio = 64,
    AppOpen = 128
};

// A scoped enum has no | of its own. Interstitial | Rewarded gives 4 | 8 = 12, a value without a
// name that still holds both flags.
constexpr AdAutoExclusion operator|(AdAutoExclusion a, AdAutoExclusion b) {
    return static_cast<AdAutoExclusion>(static_cast<int>(a) | static_cast<int>(b));
}

struct ApplovinAdSettings {
    std::string KeySdk;  // is only kept: the service finds its key in the package of the app
    // Held by reference: the provider of ids must outlive the controller, and ids changed through
    // SetAdUnits are seen by all who share it.
    IAdUnitIdProvider& AdUnitIdProvider;
    AdAutoExclusion AutoExclusion = AdAutoExclusion::None;
};

// Starts AppLovin MAX and then makes a provider for each format that has an ad unit.
class ApplovinController final : public IAdController, public engine::Owner {
public:
    ApplovinController(ApplovinAdSettings settings, const IAdExtraDataProvider* extraDataProvider,
                       sdk::IMaxSdk& sdk, ApplovinCallbacks& callbacks)
        : _settings(std::move(settings)),
          _extraDataProvider(extraDataProvider),
          _sdk(sdk),
          _callbacks(callbacks) {}

    bool IsInitialized() const override;
    void Initialize(AdContainer& container, std::function<void(bool)> onInitialize) override;
    void SetUserId(const std::string& userId) override;
    AdUnitIdSetResult SetAdUnits(const AdUnitsByType& adUnits) override {
        return _settings.AdUnitIdProvider.SetAdUnits(adUnits);
    }

    BaseAdProvider* Rewarded() const override { return Current(AdTypes::Rewarded); }
    BaseAdProvider* Interstitial() const override { return Current(AdTypes::Interstitial); }
    IBannerProvider* Banner() const override {
        // The cast holds because CreateProvider makes nothing but an ApplovinBannerProvider for
        // this format. A null pointer stays null.
        return static_cast<IBannerProvider*>(Current(AdTypes::Banner));
    }
    std::vector<BaseAdProvider*> Interstitials() const override;

    // Returns null if the format has no ad unit. A second provider is owned and returned, but
    // Rewarded() keeps giving the first until SetRewardedAdProvider is called. An empty delay
    // handler selects the default delays.
    BaseAdProvider* CreateRewardedProvider(int adIdentifierIndex, bool autoLoad,
                                           DelayHandler delayHandler) override {
        return CreateProvider(AdTypes::Rewarded, adIdentifierIndex, autoLoad, std::move(delayHandler));
    }
    BaseAdProvider* CreateInterstitialProvider(int adIdentifierIndex, bool autoLoad,
                                               DelayHandler delayHandler) override {
        return CreateProvider(AdTypes::Interstitial, adIdentifierIndex, autoLoad, std::move(delayHandler));
    }
    void SetRewardedAdProvider(BaseAdProvider& provider) override { SetCurrent(AdTypes::Rewarded, provider); }
    void SetInterstitialAdProvider(BaseAdProvider& provider) override {
        SetCurrent(AdTypes::Interstitial, provider);
    }

private:
    // The providers of one format. `current` points into `all`; the objects are owned one by one,
    // so the pointer survives growth of the vector.
    struct Providers {
        std::vector<engine::Owned<BaseAdProvider>> all;
        BaseAdProvider* current = nullptr;
    };

    void OnSdkInitialize();
    bool LoadsByItself(AdAutoExclusion format) const;
    BaseAdProvider* CreateProvider(AdTypes type, int adIdentifierIndex = 0, bool autoLoad = true,
                                   DelayHandler delayHandler = {});
    engine::Owned<BaseAdListener> CreateListener(AdTypes type) const;
    BaseAdProvider* Current(AdTypes type) const;
    void SetCurrent(AdTypes type, BaseAdProvider& provider);

    const ApplovinAdSettings _settings;
    const IAdExtraDataProvider* const _extraDataProvider;
    sdk::IMaxSdk& _sdk;
    ApplovinCallbacks& _callbacks;
    // Null until Initialize, and needed by CreateProvider for any format that has an ad unit.
    AdContainer* _container = nullptr;
    std::map<AdTypes, Providers> _adProviders;
    engine::Event<bool> _onInitialize;
};

}  // namespace ads
