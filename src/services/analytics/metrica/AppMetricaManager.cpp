/*
 * Forwards events and user properties to AppMetrica, opens and pauses its session, and obtains the
 * device id. After consent, `LoadAsync` activates the queue, resumes the session and, if no id is
 * stored, starts one shared request. `RequestDeviceID` answers from storage or waits for that same
 * request, so several callers share one answer.
 */
#include "services/analytics/metrica/AppMetricaManager.h"

#include "core/logging/ILoggerManager.h"
#include "data/storage/GenericStorage.h"
#include "engine/async/Combine.h"
#include "sdk/metrica/AppMetrica.h"
#include "services/analytics/EventData.h"
#include "services/consent/IConsentLoader.h"

namespace analytics {

using namespace engine;

namespace {

// Returns nothing for a value of a type that profiles cannot hold.
std::optional<sdk::AppMetricaProfileUpdate> GetUserProfileUpdate(const UserPropertyData& property) {
    using Update = sdk::AppMetricaProfileUpdate;
    const Json& value = property.Value;
    // Tested before the plain number: 5 with `IsDelta` becomes a counter of 5.0, without it the
    // value 5.0. For a boolean or a text `IsDelta` has no effect.
    if (value.IsNumber() && property.IsDelta)
        return Update{property.Key, Update::Counter{value.As<double>()}};
    if (value.IsNumber()) return Update{property.Key, value.As<double>()};
    if (value.IsBoolean()) return Update{property.Key, value.As<bool>()};
    if (value.IsText()) return Update{property.Key, value.As<std::string>()};
    return std::nullopt;
}

}  // namespace

AppMetricaManager::AppMetricaManager(core::ILoggerManager& logger, sdk::IAppMetrica& appMetrica,
                                     data::IDatabase& database, consent::IConsentLoader& consentLoader)
    : QueueAnalytics(logger),
      _appMetrica(appMetrica),
      _deviceID(database.Get<data::GenericStorage>().DeviceID),
      _consentLoader(consentLoader) {}

Task<> AppMetricaManager::LoadAsync() {
    if (co_await _consentLoader.Load() != core::LoadingResult::Succeeded) co_return;
    SetActive(true);
    _appMetrica.ResumeSession();
    // Kept but not awaited, so a slow answer does not hold up loading.
    if (!HasDeviceID()) _deviceIDRequest = Share(*this, RequestDeviceIDInternal());
}

// Before consent there is no session, and a return to the game must not open one.
void AppMetricaManager::OnAppPause(bool isPaused) {
    // The exchange comes first so that the status is recorded even while inactive. A repeated
    // status, such as true after true, ends here.
    if (std::exchange(_actualPauseStatus, isPaused) == isPaused || !IsActive()) return;
    if (isPaused) {
        _appMetrica.PauseSession();
    } else {
        _appMetrica.ResumeSession();
    }
}

Task<std::string> AppMetricaManager::RequestDeviceID() {
    if (HasDeviceID()) {
        ReportProfileID(DeviceID());
        co_return DeviceID();
    }
    co_await Load();
    // Loading leaves no request if consent did not succeed, and the caller then gets an empty id.
    if (!_deviceIDRequest) co_return "";
    co_return co_await _deviceIDRequest->Wait();
}

Task<std::string> AppMetricaManager::RequestDeviceIDInternal() {
    const sdk::AppMetricaStartupParams answer =
        co_await _appMetrica.RequestStartupParams({"appmetrica_device_id_hash"}).Wait();
    const std::string& id = answer.DeviceIdHash;
    // An empty id is logged and returned but not stored, so `HasDeviceID` stays false and a later
    // run asks again.
    if (id.empty()) {
        Log("RequestStartupParams error: " + (answer.ErrorReason.empty() ? "unknown" : answer.ErrorReason));
    } else {
        _deviceID.SetValue(id);
        ReportProfileID(id);
        Log("RequestStartupParams device id: " + id);
    }
    co_return id;
}

void AppMetricaManager::ReportProfileID(const std::string& deviceID) {
    _appMetrica.ReportUserProfile({"ProfileId", deviceID});
}

void AppMetricaManager::ReportEventCallback(const EventData& event) {
    // Built once, as the service and the log take the same text.
    const std::string json = event.ToJson();
    _appMetrica.ReportEvent(event.Key, json);
    if (const auto log = Logger.CreateLog()) {
        log->WithTag("AppMetrica").Append("Event ").Append(event.Key).Append(": ").Append(json).Log();
    }
}

void AppMetricaManager::ReportUserPropertyCallback(const UserPropertyData& property) {
    const auto update = GetUserProfileUpdate(property);
    // A value that profiles cannot hold is dropped here without a log line.
    if (!update) return;
    _appMetrica.ReportUserProfile(*update);
    if (const auto log = Logger.CreateLog()) {
        log->WithTag("AppMetrica").Append("UserProperty ").Append(property.Key);
        log->Append(", value: ")
            .Append(property.ToJson())
            .Append(", isDelta: ")
            .Append(property.IsDelta)
            .Log();
    }
}

void AppMetricaManager::Log(const std::string& text) const {
    // `CreateLog` may give nothing, and then the text is not written.
    if (const auto log = Logger.CreateLog()) log->WithTag("AppMetrica").Append(text).Log();
}

}  // namespace analytics
