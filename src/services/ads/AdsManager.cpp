/*
 * Brings the ads up in steps and then passes on what happens to them. `LoadAsync` waits for the
 * remote configs and the consent, collects the ad units, makes the controller and starts it. The
 * callback of that start connects the providers, sends the current ad units and announces that the
 * ads are ready. After that, events of placements go out through `AdEvent`, and changed remote
 * values update the keyword and the ad units. If the consent loader does not succeed, there is no
 * controller and the ads never become ready.
 */
#include "services/ads/AdsManager.h"

#include "data/settings/IRemoteConfigsManager.h"
#include "data/settings/ShellRemoteConfigs.h"
#include "engine/container/Container.h"
#include "sdk/ads/MaxSdk.h"
#include "services/ads/AdsConfig.h"
#include "services/ads/AdsStorage.h"
#include "services/ads/bidfloor/MultiplyAdUnitService.h"
#include "services/ads/bidfloor/PersonalBidfloorSettings.h"
#include "services/ads/max/ApplovinCallbacks.h"
#include "services/ads/max/ApplovinController.h"
#include "services/ads/partners/AmazonMaxAdapter.h"
#include "services/ads/reports/AdAnalytics.h"
#include "services/ads/rewarded/AdPlacements.h"
#include "services/ads/rewarded/RewardedPlacement.h"
#include "services/ads/units/AdUnitIdsProvider.h"
#include "services/analytics/IAppsflyerManager.h"
#include "services/consent/IConsentLoader.h"

namespace ads {

AdsManager::AdsManager(engine::Container& container, const AdsConfig& config,
                       core::IRuntimePlatformInfo& platformInfo, data::IRemoteConfigsManager& remoteConfigs,
                       analytics::IAppsflyerManager& appsflyer, data::IDatabase& database,
                       AdPlacements& placements, AdAnalytics& analytics,
                       consent::IConsentLoader& consentLoader,
                       data::IConfigProvider<RewardedBidfloorSettings>& bidfloorSettings, IAdVeil& veil)
    : _container(container),
      _config(config),
      _platformInfo(platformInfo),
      _remoteConfigs(remoteConfigs),
      _appsflyer(appsflyer),
      _storage(database.Get<AdsStorage>()),
      _placements(placements),
      _analytics(analytics),
      _consentLoader(consentLoader),
      _bidfloorSettings(bidfloorSettings),
      _veil(veil) {}

AdsManager::~AdsManager() = default;

// Calls the handler at once if the ads are ready, because the event is raised at the end of the
// start and a late subscriber would miss it.
void AdsManager::WhenInitialized(engine::Owner* subscriber, std::function<void()> handler) {
    if (_initialized) return handler();
    _initializedEvent.Subscribe(subscriber, std::move(handler));
}

// The result is null if the placement is of another type than `BasePlacement`, so callers have to
// check it.
BasePlacement* AdsManager::GetAdPlacement(std::string_view name) const {
    return dynamic_cast<BasePlacement*>(_placements.GetPlacement(name));
}

// Null until `LoadAsync` has made the controller, and for the whole run if the consent did not
// load.
IAdController* AdsManager::AdController() const {
    return _adController.get();
}

engine::Task<> AdsManager::LoadAsync() {
    // Comes first because the keyword, the ad units and the bid floor settings used below are
    // remote values.
    co_await _remoteConfigs.Load();
    if (co_await _consentLoader.Load() != core::LoadingResult::Succeeded) co_return;
    CreateAdUnitIdProvider();
    // New values may arrive while the steps below still wait. `TryUpdateAdUnits` therefore checks
    // for a controller that has started.
    _remoteConfigs.SubscribeToValuesChangedEvent(this, [this] { OnRemoteValuesUpdated(); }, false);
    UpdateTargetingKeywords();
    _amazon = _container.Create<AmazonMaxAdapter>(*_adUnitIdProvider);
    // These settings hold for the whole run. They decide which provider loads the videos, and one always has
    // to.
    const RewardedBidfloorSettings& bidfloor = _bidfloorSettings.Get();
    CreateController(bidfloor);

    co_await _appsflyer.Load();
    // The handler uses the controller, so this has to come after `CreateController`.
    _appsflyer.WhenIdKnown(this, [this](const std::string& id) { _adController->SetUserId(id); });
    SetGlobalParameters(bidfloor);
    // The settings are captured by reference and read again in the callback, so they have to live
    // until the start is over.
    _adController->Initialize(_placements, [this, &bidfloor](bool) { OnInitializeCallback(bidfloor); });
    _rewardedAdUnitsService =
        engine::MakeOwned<MultiplyAdUnitService>(*_adController, _placements.Placements(), AdTypes::Rewarded);
}

void AdsManager::CreateAdUnitIdProvider() {
    const core::RuntimePlatform platform = _platformInfo.RuntimePlatform();
    AdUnitIdCollection collection;
    // The main unit comes first, then the two of the bid floor. A platform without extra units
    // gives empty ids here, but one with a single extra unit makes index 1 throw.
    collection.Add({AdTypes::Rewarded, _config.GetAdUnitKey(platform, AdTypes::Rewarded)})
        .Add({AdTypes::Rewarded, _config.GetRewardedAdUnit(platform, 0)})
        .Add({AdTypes::Rewarded, _config.GetRewardedAdUnit(platform, 1)});
    _adUnitIdProvider = _container.Create<AdUnitIdsProvider>(std::move(collection));
    const AdUnitIdRestoreResult restored = _adUnitIdProvider->Restore();

    // Read after `Restore`, so that analytics gets the ids as they stand after it.
    const AdUnitsByType ids = _adUnitIdProvider->GetAdUnitIds();
    _analytics.ApplyAdUnits(ids);
    _analytics.InvalidAdUnits(restored.NegativeAdUnits);
    for (const std::string& id : ids.at(AdTypes::Rewarded)) {
        _analytics.SendUnitId(data::ShellRemoteConfigs::RewardedAdUnitIdKey, id);
    }
}

// Banners and interstitials are excluded from automatic loading in any case. Rewarded videos are
// excluded only with the bid floor on, since `_rewardedAdUnitsService` then loads them, and both
// would otherwise do so.
void AdsManager::CreateController(const RewardedBidfloorSettings& bidfloor) {
    const AdAutoExclusion exclusion =
        AdAutoExclusion::Banner | AdAutoExclusion::Interstitial |
        (bidfloor.Enabled() ? AdAutoExclusion::Rewarded : AdAutoExclusion::None);
    const ApplovinAdSettings settings{_config.GetSdkKey(_platformInfo.RuntimePlatform()), *_adUnitIdProvider,
                                      exclusion};
    _adController = _container.Create<ApplovinController>(settings, nullptr);
}

void AdsManager::SetGlobalParameters(const RewardedBidfloorSettings& bidfloor) {
    // The extra parameters belong to the bid floor. They are set before the controller is
    // initialized.
    if (!bidfloor.Enabled()) return;
    auto& sdk = _container.Resolve<sdk::IMaxSdk>();
    for (const auto& [key, value] : bidfloor.GlobalParams) sdk.SetExtraParameter(key, value);
}

// Ends the start. The order matters: the providers get their handlers before the ad units are sent
// and the first ads of the partner are requested, so early events are not lost.
void AdsManager::OnInitializeCallback(const RewardedBidfloorSettings& bidfloor) {
    if (bidfloor.Enabled()) {
        _rewardedAdUnitsService->Initialize(bidfloor.ToPersonalBidfloorConfig());
        _rewardedAdUnitsService->SetAdLoadEnabled(true);
    }
    InitProviders();
    _adController->OnProviderChanged.Subscribe(this, &AdsManager::OnProviderChanged);
    _analytics.Init(*this);
    TryUpdateAdUnits();
    _amazon->RequestAllAds();
    // Set before the event is raised, so that a handler which calls `WhenInitialized` again is
    // answered at once instead of waiting for an event that has passed.
    _initialized = true;
    _initializedEvent.RaiseAll();
}

// A format without ad units has no provider.
void AdsManager::InitProviders() {
    BaseAdProvider* const providers[] = {_adController->Banner(), _adController->Interstitial(),
                                         _adController->Rewarded()};
    for (BaseAdProvider* provider : providers) {
        if (provider) InitProvider(*provider);
    }
}

void AdsManager::InitProvider(BaseAdProvider& provider) {
    provider.OnEvent.Subscribe(this, &AdsManager::OnPlacementEvent);
    // A banner stays on the screen while the game goes on, so there is no end for the veil to
    // force.
    if (provider.AdType() != AdTypes::Banner) provider.SetAdVeil(_veil);
}

void AdsManager::OnProviderChanged(BaseAdProvider& previous, BaseAdProvider& provider) {
    // Without this the replaced provider's events would still go out through `AdEvent`. The new
    // one gets the same handler and veil as the first.
    previous.OnEvent.Unsubscribe(this);
    InitProvider(provider);
}

// Every full-screen display ends with `Hide`, also one that has failed.
void AdsManager::OnPlacementEvent(BaseAdPlacement& placement, AdEvents event) {
    // Other events leave the flag as it is: `Shown` after `StartShow` keeps it true until `Hide`.
    // It is set before `AdEvent` is raised, so listeners already see the new state.
    if (placement.AdType() != AdTypes::Banner && (event == AdEvents::StartShow || event == AdEvents::Hide)) {
        _isFullScreenAdDisplaying = event == AdEvents::StartShow;
    }
    AdEvent.RaiseAll(placement.AdUnit(), placement.AdType(), event, placement.Placement());
}

void AdsManager::OnRemoteValuesUpdated() {
    UpdateTargetingKeywords();
    TryUpdateAdUnits();
}

void AdsManager::UpdateTargetingKeywords() {
    const std::string keyword = _remoteConfigs.Keyword();
    _analytics.UpdateKeyword(keyword);
    // Analytics hears of the keyword each time, but of a segment only when it is new. With "a"
    // stored, another "a" or an empty keyword stops here, and "b" is stored and reported.
    if (keyword.empty() || keyword == _storage.Keyword.Value()) return;
    _storage.Keyword.SetValue(keyword);
    _analytics.UpdateSegment(keyword);
}

void AdsManager::TryUpdateAdUnits() {
    // A change that comes too early is not lost, as `OnInitializeCallback` calls this again and
    // the units are read afresh.
    if (!_adController || !_adController->IsInitialized()) return;
    const AdUnitIdSetResult result = _adController->SetAdUnits({{AdTypes::Rewarded, GetRewardedAdUnits()}});
    _analytics.InvalidAdUnits(result.NegativeAdUnits);
    _analytics.InvalidFormatAdUnits(result.InvalidFormatAdUnits);
}

// Keeps the order of `CreateAdUnitIdProvider`, the main unit before the two of the bid floor, but
// takes the ids from the remote values.
std::vector<std::string> AdsManager::GetRewardedAdUnits() const {
    const RewardedBidfloorSettings& bidfloor = _bidfloorSettings.Get();
    return {_remoteConfigs.RewardedAdUnitId(), bidfloor.AdUnit1, bidfloor.AdUnit2};
}

}  // namespace ads
