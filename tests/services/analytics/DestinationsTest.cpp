/*
 * Runs the attribution, metrica and BI sinks together against simulated SDKs and checks what
 * reaches them, and when, if consent fails or an id comes late. The fixture binds the managers and
 * installers into a container, over fakes that it owns or inherits from the pipeline stage. What a
 * test reports ends up in the simulation's record of SDK calls or among the documents that
 * arrived. The tests report before they load, so events have to be held until the start. Wait
 * moves the time on, and delays given to PrepareNext are measured against it.
 */
#include <gtest/gtest.h>

#include "core/WrittenLog.h"
#include "data/FixedConfig.h"
#include "data/FixedRemoteConfigs.h"
#include "data/storage/SavesInstaller.h"
#include "engine/async/Combine.h"
#include "engine/base/Log.h"
#include "sdk/attribution/SimulatedAppsFlyer.h"
#include "sdk/metrica/SimulatedAppMetrica.h"
#include "services/analytics/AnalyticsInstaller.h"
#include "services/analytics/CommonEvents.h"
#include "services/analytics/InGameEventEvent.h"
#include "services/analytics/attribution/AppsflyerConfig.h"
#include "services/analytics/attribution/AppsflyerManager.h"
#include "services/analytics/firstparty/BIAnalyticsSink.h"
#include "services/analytics/metrica/AppMetricaManager.h"
#include "services/analytics/pipeline/PipelineStage.h"
#include "services/consent/IConsentLoader.h"

namespace analytics {
namespace {

using namespace engine;

struct ConsentWithResult final : consent::IConsentLoader {
    Task<core::LoadingResult> Load() override { co_return result; }
    core::LoadingResult result = core::LoadingResult::Succeeded;
};

// The three destinations that wait for consent, without the game.
struct Destinations : testing::Test, bi::PipelineStage {
    Destinations() {
        log.isOn = false;
        // With this list, the three events of ReportToAll lead to a single document at the
        // collector.
        remoteSettings.settings.Config = R"({"EventList": ["event_end"]})";
        scope.BindInstance(preferences);
        scope.BindInstance(device);
        scope.BindInstance(simulation);
        scope.BindInstance(log).As<core::ILoggerManager>();
        scope.BindInstance(consent).As<consent::IConsentLoader>();
        scope.BindInstance(remote).As<data::IRemoteConfigsManager>();
        scope.BindInstance(remoteSettings).As<data::IConfigProvider<BISettings>>();
        scope.BindInstance<bi::IBiAnalytics>(*pipeline);
        scope.Bind<sdk::SimulatedAppsFlyer>().As<sdk::IAppsFlyer>();
        scope.Bind<sdk::SimulatedAppMetrica>().As<sdk::IAppMetrica>();
        scope.Bind<AppsflyerConfig>();
        scope.Bind<AppsflyerComponents>();
        scope.Bind<AllOf<bi::IProperty>>();
        scope.Bind<AppsflyerManager>().As<IAppsflyerManager, IAnalyticsSink>();
        scope.Bind<AppMetricaManager>().AsSelf().As<IAppMetricaManager, IAnalyticsSink>();
        scope.Bind<BIAnalyticsSink>().AsSelf().As<IAnalyticsSink>();
        data::SavesInstaller().InstallBindings(scope);
        AnalyticsInstaller().InstallBindings(scope);
    }
    // Starts the load without waiting for it: the caller moves time on with Wait and asks IsDone
    // whether the start is still held up.
    Completion<core::LoadingResult> Load() {
        return Share(*pipeline, scope.Resolve<BIAnalyticsSink>().Load());
    }
    template <class T>
    T& Event() {
        return scope.Resolve<AnalyticEvents>().GetEvent<T>();
    }
    void ReportToAll() {
        Event<InGameEventEvent>().CompletedAtPlace("race", 2, 40, 3);
        Event<SegmentEvent>().Send("b");
        Event<GetTrophyEvent>().Send(2024, 3);
    }
    std::string CallsOf(const char* name) const { return Json(simulation.CallsOf(name)).ToText(); }

    core::WrittenLog log;
    ConsentWithResult consent;
    data::FixedRemoteConfigs remote;
    data::FixedConfig<BISettings> remoteSettings;
    Container scope;
};

TEST_F(Destinations, GetWhatWasReportedBeforeTheyStarted) {
    ReportToAll();
    // The delta becomes {"delta":1.0} and the plain value 1.0. The empty array leaves no entry,
    // which shows in the expected text going straight from the second "n" to "appsflyer_id".
    for (const auto& [value, isDelta] :
         {std::pair<Json, bool>{1, true}, {1, false}, {Json::Array(), false}}) {
        scope.Resolve<IAnalyticsManager>().Report(
            UserPropertyData("n", value, isDelta, AnalyticsType::AppMetric));
    }
    Load();
    Wait(2);
    EXPECT_EQ(Arrived().at(0)["event_data"]["event_data"].ToText(),
              R"({"name":"race","event_number":2,"goals_completed":40,"result":"place_3","stage_number":0})");
    EXPECT_EQ(CallsOf("appsFlyer.sendEvent"), R"([{"name":"ab_seg_b","values":{}}])");
    EXPECT_EQ(CallsOf("appMetrica.reportEvent"),
              R"([{"name":"dialogs","parameters":{"get_trophy":"march_2024"}}])");
    EXPECT_TRUE(
        CallsOf("appMetrica.reportUserProfile")
            .contains(
                R"({"name":"n","value":{"delta":1.0}},{"name":"n","value":1.0},{"name":"appsflyer_id")"));
    const std::string deviceID = scope.Resolve<IAppMetricaManager>().DeviceID();
    EXPECT_TRUE(CallsOf("appMetrica.reportUserProfile").contains(R"("ProfileId","value":")" + deviceID));
    EXPECT_EQ(Arrived()[0]["main_data"]["appmetrica_id"], deviceID);
    // The profile, the document and DeviceID() share one id, and a single request has to serve
    // them.
    EXPECT_EQ(simulation.CallsOf("appMetrica.requestStartupParams").size(), 1);

    remoteSettings.settings.Config = "{}";
    // The new settings are picked up through this signal. They list no events, so the second round
    // adds no document and the count stays at 1.
    remote.changed.Raise();
    ReportToAll();
    Wait(1);
    EXPECT_EQ(Arrived().size(), 1);
}

TEST_F(Destinations, StayQuietWithoutConsent) {
    // Has to be set before Load, because the fake hands out whatever the field holds when it runs.
    consent.result = core::LoadingResult::Faulted;
    ReportToAll();
    const auto load = Load();
    // Loading the managers directly, or pausing and resuming the app, must not start an SDK
    // either.
    Share(*pipeline, scope.Resolve<IAppsflyerManager>().Load());
    Share(*pipeline, scope.Resolve<IAppMetricaManager>().RequestDeviceID());
    for (const bool isPaused : {true, false}) scope.Resolve<AppMetricaManager>().OnAppPause(isPaused);
    Wait(10);
    // The load ends even without consent, so whoever waits for it is not blocked, while the null
    // Events shows that the pipeline was not initialised.
    EXPECT_TRUE(load.IsDone());
    EXPECT_TRUE(simulation.Calls().empty());
    EXPECT_EQ(pipeline->Events(), nullptr);
}

TEST_F(Destinations, ALateDeviceIdHoldsTheStartForFiveSecondsAndIsUsedWhenItComes) {
    simulation.PrepareNext("appMetrica.requestStartupParams", Json::Object{{"delay", 8}});
    ReportToAll();
    const auto load = Load();
    // The id is due after 8 seconds. The load is still held at 5 and done at 6, so the first
    // document leaves without an id; the second is reported at 9 and carries it.
    Wait(5);
    EXPECT_FALSE(load.IsDone());
    Wait(1);
    EXPECT_TRUE(load.IsDone());
    Wait(3);
    ReportToAll();
    Wait(1);
    EXPECT_EQ(Arrived().at(0)["main_data"]["appmetrica_id"], "");
    EXPECT_NE(Arrived().at(1)["main_data"]["appmetrica_id"], "");
}

TEST_F(Destinations, ALateAttributionIdHoldsThePipelineButNotThePlayer) {
    simulation.PrepareNext("appsFlyer.getId", Json::Object{{"delay", 20}});
    // Must exist before the load, or the complaint about the missing id would not be captured.
    const LogCapture complaints;
    ReportToAll();
    const auto load = Load();
    Wait(4);
    EXPECT_TRUE(load.IsDone());
    EXPECT_TRUE(complaints.Has("has not told its id"));
    EXPECT_TRUE(Arrived().empty());
    // Brings the time to 22 seconds, past the 20 of the delay. The event reported before the load
    // was held back and now arrives with the id filled in.
    Wait(18);
    EXPECT_NE(Arrived().at(0)["main_data"]["appsflyer_id"], "");
}

}  // namespace
}  // namespace analytics
