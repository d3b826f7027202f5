#pragma once

#include <string>

#include "core/loading/AsyncLoadOperation.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "engine/container/AllOf.h"
#include "services/analytics/QueueAnalytics.h"

namespace bi {
class IBiAnalytics;
class IProperty;
}  // namespace bi
namespace consent {
class IConsentLoader;
}
namespace data {
class IRemoteConfigsManager;
}

namespace analytics {

class IAppMetricaManager;
class IAppsflyerManager;

// The remote text of a `bi::BiConfig`, which the pipeline reads itself. The default is empty and changes
// nothing, whereas "{}" would silence every event.
struct BISettings final : data::BaseDataRemoteConfig {
    void Parse(std::string_view json) override { Config = json; }

    std::string Config;
};

// Starts our own pipeline when the player has consented and ids and remote settings are there, keeps it in
// step with those settings, and feeds it the events.
class BIAnalyticsSink final : public QueueAnalytics, public core::IAsyncLoadable {
public:
    BIAnalyticsSink(core::ILoggerManager& logger, bi::IBiAnalytics& pipeline,
                    const engine::Lazy<engine::AllOf<bi::IProperty>>& properties,
                    IAppsflyerManager& appsflyer, IAppMetricaManager& appMetrica,
                    data::IRemoteConfigsManager& rcManager, data::IConfigProvider<BISettings>& settings,
                    consent::IConsentLoader& consentLoader);

    AnalyticsType Type() const override { return AnalyticsType::BI; }
    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }
    void ReportEvent(const EventData& event) override;

protected:
    void ReportEventCallback(const EventData& event) override;
    void ReportUserPropertyCallback(const UserPropertyData&) override {}  // each document has the state

private:
    engine::Task<> LoadAsync();
    engine::Task<> StartPipeline();
    void OnRemoteConfigsUpdated();
    void ConnectLogs();
    engine::Task<> LoadAppMetricaID();

    bi::IBiAnalytics& _pipeline;
    engine::Lazy<engine::AllOf<bi::IProperty>> _properties;
    IAppsflyerManager& _appsflyer;
    IAppMetricaManager& _appMetrica;
    data::IRemoteConfigsManager& _rcManager;
    data::IConfigProvider<BISettings>& _settings;
    consent::IConsentLoader& _consentLoader;
    core::AsyncLoadOperation _load{*this, "BIAnalyticsSink.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace analytics
