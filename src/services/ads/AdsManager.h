/*
 * Declares the object that owns the ad mediation and gives the rest of the game access to it.
 * Callers await `Load()`, which runs nothing itself but reports the status of the one operation in
 * `_load`, whose body is `LoadAsync`. The accessors hand out raw pointers, and ownership stays
 * here, so a caller must not keep them longer than the manager lives. The ad types are only
 * forward-declared, which keeps their headers out of the files that include this one.
 */
#pragma once

#include <memory>

#include "core/loading/AsyncLoadOperation.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "services/ads/IAdsInitializedEvent.h"
#include "services/ads/IAdsManager.h"

namespace analytics {
class IAppsflyerManager;
}
namespace consent {
class IConsentLoader;
}
namespace core {
class IRuntimePlatformInfo;
}
namespace data {
class IDatabase;
class IRemoteConfigsManager;
}  // namespace data
namespace engine {
class Container;
}

namespace ads {

class AdAnalytics;
class AdPlacements;
class AdsConfig;
class AdsStorage;
class AdUnitIdsProvider;
class AmazonMaxAdapter;
class ApplovinController;
class BaseAdPlacement;
class BaseAdProvider;
class BasePlacement;
class IAdController;
class IAdVeil;
class MultiplyAdUnitService;
class RewardedBidfloorSettings;

// Starts the mediation when settings, consent and the player's id are there, and connects its providers with
// the game. The start of the game does not wait for the ad service to answer.
class AdsManager final : public engine::Owner,
                         public IAdsManager,
                         public IAdsInitializedEvent,
                         public core::IAsyncLoadable {
public:
    AdsManager(engine::Container& container, const AdsConfig& config,
               core::IRuntimePlatformInfo& platformInfo, data::IRemoteConfigsManager& remoteConfigs,
               analytics::IAppsflyerManager& appsflyer, data::IDatabase& database, AdPlacements& placements,
               AdAnalytics& analytics, consent::IConsentLoader& consentLoader,
               data::IConfigProvider<RewardedBidfloorSettings>& bidfloorSettings, IAdVeil& veil);
    // Defined out of line because `_adUnitIdProvider` is a `unique_ptr` to an incomplete type
    // here, and an inline destructor would need the full class.
    ~AdsManager() override;

    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }
    void WhenInitialized(engine::Owner* subscriber, std::function<void()> handler) override;
    bool IsFullScreenAdDisplaying() const override { return _isFullScreenAdDisplaying; }

    // Returns null for an unknown placement name.
    BasePlacement* GetAdPlacement(std::string_view name) const;
    // Both are null until the load has made them.
    IAdController* AdController() const;
    MultiplyAdUnitService* RewardedAdUnitsService() const { return _rewardedAdUnitsService.get(); }

private:
    engine::Task<> LoadAsync();
    void CreateAdUnitIdProvider();
    void CreateController(const RewardedBidfloorSettings& bidfloor);
    void SetGlobalParameters(const RewardedBidfloorSettings& bidfloor);

    void OnInitializeCallback(const RewardedBidfloorSettings& bidfloor);
    void InitProviders();
    void InitProvider(BaseAdProvider& provider);
    void OnProviderChanged(BaseAdProvider& previous, BaseAdProvider& provider);
    void OnPlacementEvent(BaseAdPlacement& placement, AdEvents event);

    void OnRemoteValuesUpdated();
    void UpdateTargetingKeywords();
    void TryUpdateAdUnits();
    std::vector<std::string> GetRewardedAdUnits() const;

    engine::Container& _container;
    const AdsConfig& _config;
    core::IRuntimePlatformInfo& _platformInfo;
    data::IRemoteConfigsManager& _remoteConfigs;
    analytics::IAppsflyerManager& _appsflyer;
    // The constructor is given no `AdsStorage`, so it has to get this reference from its other
    // arguments; the object is not owned here.
    AdsStorage& _storage;
    AdPlacements& _placements;
    AdAnalytics& _analytics;
    consent::IConsentLoader& _consentLoader;
    data::IConfigProvider<RewardedBidfloorSettings>& _bidfloorSettings;
    IAdVeil& _veil;

    // Members die in reverse order, so `_rewardedAdUnitsService` goes before `_adController`. Keep
    // it so: the service holds a plain reference to the controller it was made with.
    std::unique_ptr<AdUnitIdsProvider> _adUnitIdProvider;
    engine::Owned<AmazonMaxAdapter> _amazon;
    engine::Owned<ApplovinController> _adController;
    engine::Owned<MultiplyAdUnitService> _rewardedAdUnitsService;
    engine::Event<> _initializedEvent;
    bool _initialized = false;
    bool _isFullScreenAdDisplaying = false;
    // Declared last, so the members that `LoadAsync` uses are constructed before it and destroyed
    // after it. The lambda keeps `this`, which ties the operation to this one object.
    core::AsyncLoadOperation _load{*this, "AdsManager.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace ads
