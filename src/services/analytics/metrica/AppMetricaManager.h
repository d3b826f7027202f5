#pragma once

#include <optional>

#include "core/lifecycle/AppListeners.h"
#include "core/loading/AsyncLoadOperation.h"
#include "data/storage/ValueContainers.h"
#include "engine/async/Completion.h"
#include "services/analytics/IAppMetricaManager.h"
#include "services/analytics/QueueAnalytics.h"

namespace consent {
class IConsentLoader;
}
namespace data {
class IDatabase;
}
namespace sdk {
class IAppMetrica;
}

namespace analytics {

// Sends events with their whole tree of parameters to AppMetrica once the player has consented, turns user
// properties into attributes of the profile, and keeps the id by which the service knows this phone.
class AppMetricaManager final : public QueueAnalytics,
                                public IAppMetricaManager,
                                public core::IAsyncLoadable,
                                public core::IAppPauseListener {
public:
    AppMetricaManager(core::ILoggerManager& logger, sdk::IAppMetrica& appMetrica, data::IDatabase& database,
                      consent::IConsentLoader& consentLoader);

    AnalyticsType Type() const override { return AnalyticsType::AppMetric; }
    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }
    void OnAppPause(bool isPaused) override;

    std::string DeviceID() const override { return _deviceID.Value(); }
    engine::Task<std::string> RequestDeviceID() override;

protected:
    void ReportEventCallback(const EventData& event) override;
    void ReportUserPropertyCallback(const UserPropertyData& property) override;

private:
    engine::Task<> LoadAsync();
    bool HasDeviceID() const { return !DeviceID().empty(); }
    engine::Task<std::string> RequestDeviceIDInternal();
    void ReportProfileID(const std::string& deviceID);
    void Log(const std::string& text) const;

    sdk::IAppMetrica& _appMetrica;
    data::IValueContainer<std::string>& _deviceID;
    consent::IConsentLoader& _consentLoader;
    std::optional<engine::Completion<std::string>> _deviceIDRequest;  // there is at most one in a run
    bool _actualPauseStatus = false;
    core::AsyncLoadOperation _load{*this, "AppMetricaManager.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace analytics
