/*
 * Registers the parts of the ads with the container, from settings to services and reports. Most
 * classes are bound under the interfaces through which others use them, so a new listener or
 * loader has to be named in `As` to be found as one. Nothing is loaded here: that work is left to
 * the classes bound as `IAsyncLoadable`.
 */
#include "services/ads/AdsInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/data/http/HttpClient.h"
#include "engine/scene/BindAsset.h"
#include "services/ads/AdCheatsBuilder.h"
#include "services/ads/AdSettings.h"
#include "services/ads/AdVeil.h"
#include "services/ads/AdsConfig.h"
#include "services/ads/AdsManager.h"
#include "services/ads/BattleOfferButton.h"
#include "services/ads/RewardedView.h"
#include "services/ads/bidfloor/PersonalBidfloorSettings.h"
#include "services/ads/max/ApplovinCallbacks.h"
#include "services/ads/mediation/AdPreferencesStorage.h"
#include "services/ads/partners/IronSourceAdQuality.h"
#include "services/ads/reports/AdAnalytics.h"
#include "services/ads/reports/AdsRevenueManager.h"
#include "services/ads/reports/RevenueThresholdService.h"
#include "services/ads/rewarded/AdPlacements.h"
#include "services/ads/rewarded/PlacementWatcher.h"
#include "services/ads/rewarded/RewardedDisplayService.h"
#include "services/ads/units/AdLoadCounterProvider.h"

namespace ads {

void AdsInstaller::InstallBindings(engine::Container& container) {
    engine::EnterClass<BattleOfferButton>();
    engine::EnterClass<RewardedView>();
    engine::BindAsset<AdsConfig>(container, "settings/AdsConfig");
    // Has the same fields as `AdsConfig` but is a type of its own, so that the two assets can be
    // bound side by side.
    engine::BindAsset<AmazonAdsConfig>(container, "settings/AmazonAdsConfig");
    engine::BindAsset<IronSourceAdQualityConfig>(container, "settings/AdQualityConfig");
    // The remote configs are bound by type and key. Users such as `AdVeil` take them as an
    // `IConfigProvider` and read the current values when they need them.
    data::BindRemoteConfig<AdSettings>(container, "ad_settings");
    data::BindRemoteConfig<RewardedBidfloorSettings>(container, "rewarded_bidfloor_settings");
    data::BindRemoteConfig<RevenueThresholdSettings>(container, "revenue_threshold_settings");
    data::BindRemoteConfig<IronSourceAdsQualitySettings>(container, "ad_quality_settings");

    container.Bind<AdPreferencesStorage>();
    container.Bind<AdLoadCounterProvider>()
        .With(AdLoadCounterSettings())
        .As<IAdLoadCounterProvider, core::IAppFocusListener, core::IAppQuitListener>();
    container.Bind<ApplovinCallbacks>();
    // The two listeners belong to the veil's work: they tell it that the player is back, which is
    // when it starts the timeouts for open videos.
    container.Bind<AdVeil>().As<IAdVeil, core::IAppPauseListener, core::IAppFocusListener>();
    // `IAsyncLoadable` leads to `LoadAsync`, which brings up the ad service.
    container.Bind<AdsManager>().AsSelf().As<IAdsManager, IAdsInitializedEvent, core::IAsyncLoadable>();
    container.Bind<IronSourceAdQualityService>();
    container.Bind<IronSourceAdQualityLoader>().As<core::IAsyncLoadable>();

    container.Bind<AdPlacementFactory>();
    container.Bind<AdPlacements>();
    container.Bind<RewardedDisplayService>();
    // Bound only as the abstract factory, so buttons ask for a watcher by placement name and do
    // not depend on how it is made.
    container.Bind<PlacementWatcherFactory>().As<AdWatcherFactory>();

    container.Bind<AdAnalytics>();
    // This and the next are `Eager`, so that they need not wait for somebody to ask for them.
    container.Bind<AdsRevenueManager>().As<IAdRevenuePaidEvent>().Eager();
    container.Bind<RevenueThresholdService>().Eager();
    container.Bind<AdCheatsBuilder>().As<cheats::ICheatsBuilder>();
}

}  // namespace ads
