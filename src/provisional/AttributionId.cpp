/*
 * Starts the AppsFlyer SDK after the consent has been loaded, waits until the SDK has an id, and
 * reports that id as a user property to two analytics services. The steps of LoadAsync depend on
 * each other and must stay in this order.
 */
#include "provisional/AttributionId.h"

#include "engine/async/Waits.h"
#include "sdk/attribution/AppsFlyer.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/consent/IConsentLoader.h"

namespace provisional {

using namespace engine;
using analytics::AnalyticsType;

namespace {

class AppsflyerIdUserProperty final : public analytics::AnalyticEvent {
public:
    explicit AppsflyerIdUserProperty(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}
    void Send(const std::string& id) const {
        Report(analytics::UserPropertyData("appsflyer_id", id, false,
                                           AnalyticsType::Firebase | AnalyticsType::AppMetric));
    }
};

}  // namespace

std::string AttributionId::AppsFlyerId() const {
    return _appsFlyer.GetAppsFlyerId();
}

Task<> AttributionId::LoadAsync() {
    // Unless the consent loads successfully, the SDK is not started and no id is reported.
    if (co_await _consentLoader.Load() != core::LoadingResult::Succeeded) co_return;
    _appsFlyer.InitSDK("", "");
    _appsFlyer.StartSDK();
    // Without this wait an empty id could be sent.
    co_await Until([this] { return HasAppsFlyerId(); });
    _analytics.GetEvent<AppsflyerIdUserProperty>().Send(AppsFlyerId());
}

}  // namespace provisional
