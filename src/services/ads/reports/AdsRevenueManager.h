/*
 * Declares the owner of the path from a paid ad to the stored total and the revenue reports. It is
 * driven by the mediation's callback, and others follow the same ads through the inherited
 * AdRevenuePaid event.
 */
#pragma once

#include "engine/async/Task.h"
#include "sdk/ads/MaxSdk.h"
#include "services/ads/IAdRevenuePaidEvent.h"
#include "services/ads/bidfloor/PersonalBidfloorConfig.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IMainThreadDispatcher;
}
namespace data {
class IDatabase;
}
namespace sdk {
class IAppsFlyer;
}

namespace ads {

class AdsManager;
class AdsStorage;

// Adds what each video has earned to the player's total and reports it.
class AdsRevenueManager final : public engine::Owner, public IAdRevenuePaidEvent {
public:
    AdsRevenueManager(AdsManager& adsManager, analytics::AnalyticEvents& analytics,
                      core::IMainThreadDispatcher& mainThreadDispatcher, data::IDatabase& database,
                      sdk::IMaxSdk& mediation, sdk::IAppsFlyer& appsFlyer);

private:
    void OnAnyThread(const std::string& adUnit, const sdk::MaxAdInfo& ad);
    // Takes the ad by value, because the coroutine suspends and a reference to the caller's ad
    // could be gone when it resumes.
    engine::Task<> Account(AdTypes type, sdk::MaxAdInfo ad);
    void ReportToAppsFlyer(const sdk::MaxAdInfo& ad);
    engine::Task<AdPaidInfoResult> GetAdPaidInfo(AdTypes type);

    AdsManager& _adsManager;
    analytics::AnalyticEvents& _analytics;
    core::IMainThreadDispatcher& _mainThreadDispatcher;
    AdsStorage& _storage;
    sdk::IAppsFlyer& _appsFlyer;
};

}  // namespace ads
