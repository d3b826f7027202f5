/*
 * Brings the pipeline up in a fixed order and then passes events to it. `LoadAsync` waits for
 * consent, the attribution service and the remote settings. `StartPipeline` then waits for the
 * AppsFlyer id, connects logs and settings, gives the AppMetrica id a limited time to arrive,
 * initialises the pipeline and activates the sink. Later changes of the remote settings reach the
 * pipeline through `OnRemoteConfigsUpdated`.
 */
#include "services/analytics/firstparty/BIAnalyticsSink.h"

#include "core/logging/ILoggerManager.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "engine/async/Combine.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"
#include "engine/data/http/HttpRequest.h"
#include "services/analytics/EventData.h"
#include "services/analytics/IAppMetricaManager.h"
#include "services/analytics/IAppsflyerManager.h"
#include "services/analytics/pipeline/IBiAnalytics.h"
#include "services/consent/IConsentLoader.h"

namespace analytics {

using namespace engine;

namespace {

constexpr double LongestWaitForAppMetrica = 5;  // in seconds

// A phone is often without a network, and the pipeline sends again by itself.
void LogPipelineError(bi::LogTag tag, const std::exception& error) {
    // The pointer cast yields null for other errors instead of throwing, so only an `HttpError` or
    // a type derived from it is dropped.
    if (dynamic_cast<const HttpError*>(&error)) return;
    LogError(FormatText("[BI] [{0}] {1}", {EnumExtensions<bi::LogTag>::ToString(tag), error.what()}));
}

}  // namespace

BIAnalyticsSink::BIAnalyticsSink(core::ILoggerManager& logger, bi::IBiAnalytics& pipeline,
                                 const Lazy<AllOf<bi::IProperty>>& properties, IAppsflyerManager& appsflyer,
                                 IAppMetricaManager& appMetrica, data::IRemoteConfigsManager& rcManager,
                                 data::IConfigProvider<BISettings>& settings,
                                 consent::IConsentLoader& consentLoader)
    : QueueAnalytics(logger),
      _pipeline(pipeline),
      _properties(properties),
      _appsflyer(appsflyer),
      _appMetrica(appMetrica),
      _rcManager(rcManager),
      _settings(settings),
      _consentLoader(consentLoader) {}

void BIAnalyticsSink::ReportEvent(const EventData& event) {
    if (const auto log = Logger.CreateLog()) {
        log->WithTag("BI").Append("Event \"").Append(event.Key).Append("\": ").Append(event.ToJson()).Log();
    }
    QueueAnalytics::ReportEvent(event);
}

void BIAnalyticsSink::ReportEventCallback(const EventData& event) {
    _pipeline.SendEvent(event.Key, event.Parameters);
}

Task<> BIAnalyticsSink::LoadAsync() {
    // Without consent the sink stays inactive, because only `StartPipeline` calls
    // `SetActive(true)`.
    if (co_await _consentLoader.Load() != core::LoadingResult::Succeeded) co_return;
    // The results of these two loads are not examined; what decides below is whether the id is
    // there.
    co_await _appsflyer.Load();
    co_await _rcManager.Load();
    if (_appsflyer.HasAppsFlyerId()) {
        co_await StartPipeline();
    } else {
        Start(StartPipeline());  // the pipeline waits for the id, but the game's start does not
    }
}

Task<> BIAnalyticsSink::StartPipeline() {
    if (!_appsflyer.HasAppsFlyerId()) co_await Until([this] { return _appsflyer.HasAppsFlyerId(); });
    ConnectLogs();
    _rcManager.SubscribeToValuesChangedEvent(this, [this] { OnRemoteConfigsUpdated(); }, false);
    // The direct call gives the pipeline its settings before `Init`, without waiting for a change.
    OnRemoteConfigsUpdated();
    // An id that comes later is still handed over.
    co_await FirstOf(Share(*this, LoadAppMetricaID()),
                     Share(*this, Pause(LongestWaitForAppMetrica, {.clock = Clock::Real})));
    // With an AppMetrica id after 2 seconds this runs at about 2 seconds, with one after 8 at
    // about 5. `_properties` is lazy and is first dereferenced here.
    _pipeline.Init(*_properties, _appsflyer.AppsFlyerId());
    SetActive(true);
}

void BIAnalyticsSink::OnRemoteConfigsUpdated() {
    _pipeline.SetIsTest(_rcManager.CheatPanel()).SetAbTestGroup(_rcManager.Keyword());
    _pipeline.SetConfig(_settings.Get().Config);
}

void BIAnalyticsSink::ConnectLogs() {
    // The lambda keeps a reference to the logger, which must outlive the pipeline's use of it.
    _pipeline.SetLogFunc([&logger = Logger](bi::LogTag tag, const std::string& text) {
        if (const auto log = logger.CreateLog()) {
            log->WithTag("BI").Append("[").Append(EnumExtensions<bi::LogTag>::ToString(tag));
            log->Append("] ").Append(text).Log();
        }
    });
    _pipeline.SetExceptionFunc(LogPipelineError);
}

Task<> BIAnalyticsSink::LoadAppMetricaID() {
    // `RequestDeviceID` can answer with an empty string, which is handed over unchanged.
    _pipeline.SetAppmetricaId(co_await _appMetrica.RequestDeviceID());
}

}  // namespace analytics
