/*
 * Starts the AppsFlyer SDK after consent and passes analytic events on to it as text values.
 * LoadAsync awaits consent, runs StartService, activates the manager and then waits a limited time
 * for the service's id. ReportId sends that id as a user property and wakes those who asked for it
 * through WhenIdKnown.
 */
#include "services/analytics/attribution/AppsflyerManager.h"

#include "core/logging/ILoggerManager.h"
#include "engine/async/Combine.h"
#include "engine/async/Within.h"
#include "engine/base/Log.h"
#include "sdk/attribution/AppsFlyer.h"
#include "services/analytics/CommonEvents.h"
#include "services/analytics/attribution/AppsflyerConfig.h"
#include "services/consent/IConsentLoader.h"

namespace analytics {

using namespace engine;

namespace {

constexpr double LongestWaitForId = 3;  // in seconds

class AppsflyerIdUserProperty final : public CommonUserProperty {
public:
    using CommonUserProperty::CommonUserProperty;
    void Send(const std::string& id) const { Set("appsflyer_id", id); }
};

}  // namespace

AppsflyerManager::AppsflyerManager(core::ILoggerManager& logger, sdk::IAppsFlyer& appsFlyer,
                                   const AppsflyerConfig& config, AnalyticEvents& analyticEvents,
                                   const Lazy<AppsflyerComponents>& components,
                                   consent::IConsentLoader& consentLoader)
    : QueueAnalytics(logger),
      _appsFlyer(appsFlyer),
      _appsflyerConfig(config),
      _analyticEvents(analyticEvents),
      _components(components),
      _consentLoader(consentLoader) {}

std::string AppsflyerManager::AppsFlyerId() const {
    // An exception here becomes an empty id. HasAppsFlyerId reads that as "not known yet", so the
    // wait in ReportId goes on instead of failing.
    try {
        return _appsFlyer.GetAppsFlyerId();
    } catch (const std::exception& error) {
        LogException(error, "the attribution service does not tell its id");
        return {};
    }
}

void AppsflyerManager::WhenIdKnown(Owner* subscriber, std::function<void(const std::string& id)> handler) {
    // With a known id the handler runs at once, before this call returns. Otherwise it is kept
    // until ReportId raises the event, so callers must cope with both timings.
    if (HasAppsFlyerId()) return handler(AppsFlyerId());
    _idArrived.Subscribe(subscriber, std::move(handler));
}

Task<> AppsflyerManager::LoadAsync() {
    // Without consent the load ends here normally, and the SDK is neither initialised nor started.
    if (co_await _consentLoader.Load() != core::LoadingResult::Succeeded) co_return;
    StartService();
    SetActive(true);
    if (const auto log = Logger.CreateLog()) {
        log->WithTag("Appsflyer").Append("AppsFlyer.StartSDK\nGetAppsFlyerId:").Append(AppsFlyerId()).Log();
    }
    try {
        // Loading is held up for at most LongestWaitForId. The catch below keeps a late id from
        // making the load fail.
        co_await Share(*this, ReportId()).Wait({.token = Within(LongestWaitForId)});
    } catch (const CancelledError&) {
        LogWarning("[Loading] The attribution service has not told its id yet. The start goes on without it");
    }
}

void AppsflyerManager::StartService() {
    _appsFlyer.InitSDK(_appsflyerConfig.AppsFlyerKey, _appsflyerConfig.IosStoreID);
    _appsFlyer.SetIsDebug(false);
    _appsFlyer.SetHost("", _appsflyerConfig.Host);
    // Components come after InitSDK and before StartSDK, so their settings and subscriptions are
    // in place when the service starts. The deep link manager, for one, must have subscribed
    // before SubscribeForDeepLink below.
    for (IAppsflyerComponent* component : *_components) component->Init();
    _appsFlyer.EnableTCFDataCollection(true);
    _appsFlyer.StartSDK();
    _appsFlyer.StartAdRevenueConnector();
    _appsFlyer.SubscribeForDeepLink();
}

Task<> AppsflyerManager::ReportId() {
    if (!HasAppsFlyerId()) co_await Until([this] { return HasAppsFlyerId(); });
    // The id is read once, so the user property and the waiting handlers get the same value.
    const std::string id = AppsFlyerId();
    _analyticEvents.GetEvent<AppsflyerIdUserProperty>().Send(id);
    _idArrived.RaiseAll(id);
}

void AppsflyerManager::ReportEventCallback(const EventData& event) {
    // The same flattened values go to the service and into the log, so the log shows what was
    // sent.
    const auto values = event.FlattenToStrings();
    _appsFlyer.SendEvent(event.Key, values);
    if (const auto log = Logger.CreateLog()) {
        Json::Object json;
        for (const auto& [name, value] : values) json.Append(name, value);
        log->WithTag("Appsflyer").Append("Event ").Append(event.Key);
        log->Append(": ").Append(Json(json).ToText()).Log();
    }
}

}  // namespace analytics
