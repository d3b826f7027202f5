/*
 * Books the revenue of each paid rewarded ad. The mediation's callback is moved to the main
 * thread, where Account raises the stored total, tells the listeners of AdRevenuePaid and sends
 * the revenue reports. Only then does it wait for the bid floor's record, with a limit of five
 * seconds, because the show report is the one that needs it.
 */
#include "services/ads/reports/AdsRevenueManager.h"

#include "core/lifecycle/MainThreadDispatcher.h"
#include "engine/async/Waits.h"
#include "engine/base/Numbers.h"
#include "sdk/attribution/AppsFlyer.h"
#include "services/ads/AdsManager.h"
#include "services/ads/AdsStorage.h"
#include "services/ads/bidfloor/MultiplyAdUnitService.h"
#include "services/ads/reports/AdDisplayEvents.h"
#include "services/ads/reports/AdRevenueEvents.h"

namespace ads {

using engine::Task;

namespace {

constexpr double PaidInfoPatience = 5;  // in seconds of the game's clock

Task<> CancelAfterPatience(engine::CancellationSource source) {
    co_await engine::Delay(PaidInfoPatience);
    source.Cancel();
}

}  // namespace

AdsRevenueManager::AdsRevenueManager(AdsManager& adsManager, analytics::AnalyticEvents& analytics,
                                     core::IMainThreadDispatcher& mainThreadDispatcher,
                                     data::IDatabase& database, sdk::IMaxSdk& mediation,
                                     sdk::IAppsFlyer& appsFlyer)
    : _adsManager(adsManager),
      _analytics(analytics),
      _mainThreadDispatcher(mainThreadDispatcher),
      _storage(database.Get<AdsStorage>()),
      _appsFlyer(appsFlyer) {
    // The subscription waits until the ads manager is initialized. The lambda keeps a reference to
    // mediation, which must therefore still exist at that time.
    adsManager.WhenInitialized(this, [this, &mediation] {
        mediation.Callbacks(sdk::MaxAdFormat::Rewarded)
            .AdRevenuePaid.Subscribe(this, &AdsRevenueManager::OnAnyThread);
    });
}

void AdsRevenueManager::OnAnyThread(const std::string&, const sdk::MaxAdInfo& ad) {
    // The ad is captured by value, since the queued work may run after the caller's reference has
    // ended.
    _mainThreadDispatcher.Enqueue([this, ad] { Start(Account(AdTypes::Rewarded, ad)); });
}

Task<> AdsRevenueManager::Account(AdTypes type, sdk::MaxAdInfo ad) {
    const double total = _storage.TotalAdRevenue + ad.Revenue;
    // The new total is stored before the event is raised, so a listener that reads it finds this
    // ad included.
    _storage.TotalAdRevenue.SetValue(total);
    AdRevenuePaid.RaiseAll(type, ad);
    _analytics.GetEvent<AdRevenueEvent>().Send(ad);
    _analytics.GetEvent<AdRevenueThresholdEvent>().Send(total);
    ReportToAppsFlyer(ad);
    // All that does not need the bid floor is done by now, so a slow answer delays the show report
    // alone.
    const AdPaidInfoResult paid = co_await GetAdPaidInfo(type);
    _analytics.GetEvent<AdShowEvent>().Send(type, ad, paid);
}

void AdsRevenueManager::ReportToAppsFlyer(const sdk::MaxAdInfo& ad) {
    _appsFlyer.LogAdRevenue({.monetizationNetwork = ad.NetworkName,
                             .mediationNetwork = "AppLovinMax",
                             .currency = "USD",
                             .revenue = ad.Revenue,
                             .parameters = {{"ad_source", ad.NetworkName},
                                            {"ad_unit_name", ad.AdUnitIdentifier},
                                            {"ad_format", ad.AdFormat},
                                            {"value", engine::ShortText(ad.Revenue)},
                                            {"currency", "USD"}}});
}

// Returns an empty record without the bid floor, or when that has none in time.
Task<AdPaidInfoResult> AdsRevenueManager::GetAdPaidInfo(AdTypes type) {
    MultiplyAdUnitService* const service =
        type == AdTypes::Rewarded ? _adsManager.RewardedAdUnitsService() : nullptr;
    if (!service || !service->IsActive()) co_return AdPaidInfoResult();
    const engine::CancellationSource source;
    // The timer and the wait share one cancellation: when the patience runs out first, the token
    // handed to the service is cancelled.
    const Task<> limit = CancelAfterPatience(source);
    co_return co_await service->GetAdPaidInfo(source.Token());
}

}  // namespace ads
