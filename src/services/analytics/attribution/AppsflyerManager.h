#pragma once

#include "core/loading/AsyncLoadOperation.h"
#include "engine/base/Event.h"
#include "engine/container/AllOf.h"
#include "services/analytics/IAppsflyerManager.h"
#include "services/analytics/QueueAnalytics.h"
#include "services/analytics/attribution/IAppsflyerComponent.h"

namespace consent {
class IConsentLoader;
}
namespace sdk {
class IAppsFlyer;
}

namespace analytics {

class AnalyticEvents;
struct AppsflyerConfig;

// The components are made late: they need features, which in turn report to the manager.
using AppsflyerComponents = engine::AllOf<IAppsflyerComponent>;

// Starts the attribution service once the player has consented, sends it its events and reports its id.
class AppsflyerManager final : public QueueAnalytics, public IAppsflyerManager {
public:
    AppsflyerManager(core::ILoggerManager& logger, sdk::IAppsFlyer& appsFlyer, const AppsflyerConfig& config,
                     AnalyticEvents& analyticEvents, const engine::Lazy<AppsflyerComponents>& components,
                     consent::IConsentLoader& consentLoader);

    AnalyticsType Type() const override { return AnalyticsType::AppsFlyer; }
    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }
    bool HasAppsFlyerId() const override { return !AppsFlyerId().empty(); }
    std::string AppsFlyerId() const override;
    void WhenIdKnown(engine::Owner* subscriber, std::function<void(const std::string& id)> handler) override;

protected:
    void ReportEventCallback(const EventData& event) override;
    void ReportUserPropertyCallback(const UserPropertyData&) override {}  // the service keeps none

private:
    engine::Task<> LoadAsync();
    void StartService();
    engine::Task<> ReportId();

    sdk::IAppsFlyer& _appsFlyer;
    const AppsflyerConfig& _appsflyerConfig;
    AnalyticEvents& _analyticEvents;
    engine::Lazy<AppsflyerComponents> _components;
    consent::IConsentLoader& _consentLoader;
    engine::Event<const std::string&> _idArrived;
    core::AsyncLoadOperation _load{*this, "AppsflyerManager.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace analytics
