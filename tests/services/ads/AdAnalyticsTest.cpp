/*
 * Drives the ad analytics with a simulated ad service and compares the event lines that reach the
 * collector. The container joins the run's callbacks, the reports and a noting pipeline, and
 * AdAnalytics turns what the callbacks tell into events. Loads and shows go through the run's
 * service, not through the analytics. A wait must follow each request, since the simulated answer
 * arrives during it.
 */
#include "services/ads/IAdsManager.h"
#include "services/ads/MediationStage.h"
#include "services/ads/reports/AdAnalytics.h"
#include "services/analytics/AnalyticEvent.h"
#include "services/analytics/Reports.h"
#include "services/analytics/pipeline/BiEvents.h"
#include "services/analytics/pipeline/IBiAnalytics.h"

namespace ads {
namespace {

// Notes the events for our own collector, a line for each.
struct NotingPipeline final : bi::IBiAnalytics {
    bi::BiEvents* Events() override { return &events; }
    void SendEvent(std::string name, engine::Json data) override { lines.push_back(name + data.ToText()); }

    IBiAnalytics& Init(std::vector<bi::IProperty*>, const std::string&) override { return *this; }
    IBiAnalytics& SetConfig(const std::string&) override { return *this; }
    IBiAnalytics& SetAppmetricaId(const std::string&) override { return *this; }
    IBiAnalytics& SetIsTest(bool) override { return *this; }
    IBiAnalytics& SetAbTestGroup(const std::string&) override { return *this; }
    IBiAnalytics& SetLogFunc(bi::LogFunc) override { return *this; }
    IBiAnalytics& SetExceptionFunc(bi::ExceptionFunc) override { return *this; }
    std::function<std::string()> ActivateEventValidationFunc(bool) override { return {}; }
    void ListenInitializeOrFire(std::function<void()>) override {}

    bi::BiEvents events{*this};
    std::vector<std::string> lines;
};

struct IdleAdsManager final : IAdsManager {
    bool IsFullScreenAdDisplaying() const override { return false; }
};

class AdReports : public MediationStage {};

TEST_F(AdReports, TellEachLoadedAdOnceAndHowItsDisplayWent) {
    // The first load fails with 204 and later ones get the default answer. The first show goes
    // well and the second is refused with -4205.
    Answer(R"({"ads.load": {"next": [{"error": 204, "message": "Nobody Bids"}]},
               "ads.show": {"next": [{}, {"error": -4205}]}})");
    StartRun(AdAutoExclusion::Rewarded);
    // The pipeline and the manager are declared before the scope and so outlive it and the reports
    // made from it.
    NotingPipeline pipeline;
    IdleAdsManager manager;
    engine::Container scope;
    scope.BindInstance(pipeline).As<bi::IBiAnalytics>();
    scope.BindInstance(run->callbacks);
    scope.Bind<analytics::Reports>().As<analytics::IAnalyticsManager>();
    scope.Bind<analytics::AnalyticEvents>();
    const auto reports = scope.Create<AdAnalytics>();
    reports->Init(manager);
    const auto load = [&] {
        run->service.Load(sdk::MaxAdFormat::Rewarded, "unit");
        Wait(1);
    };
    const auto show = [&] {
        run->service.Show(sdk::MaxAdFormat::Rewarded, "unit", "hint", "");
        Wait(2);
    };
    // Three loads give two lines: the first fails, the second succeeds, and the third finds the
    // unit loaded and adds nothing. With the load after the show that makes three ad_loaded lines
    // out of four calls.
    for (int i = 0; i < 3; ++i) load();
    EXPECT_TRUE(reports->GetLoadedAdInfo("unit"));
    show();
    EXPECT_FALSE(reports->GetLoadedAdInfo("unit"));
    load();
    show();

    // These are beginnings, so a line may go on with fields that are left out here.
    const char* const expected[] = {
        R"(ad_loaded{"ad_type":"rewarded","status":"failure","revenue":"0.00000000","additional_info":{)"
        R"("max_code":"nofill","max_message":"nobody bids","network_code":0,"network_message":"","test_name")",
        R"(ad_loaded{"ad_type":"rewarded","status":"success","revenue":"0.02000000","additional_info":{)"
        R"("creative_id":"sample-1","network":"sample network","test_name":"control",)"
        R"("waterfall_name":"default","waterfall_latency":500}})",
        R"(ad_started{"ad_type":"rewarded","placement":"hint","status":"success")",
        R"(ad_finished{"ad_type":"rewarded","placement":"hint","revenue":"0.02000000")",
        R"(ad_loaded{"ad_type":"rewarded","status":"success")",
        R"(ad_started{"ad_type":"rewarded","placement":"hint","status":"failed")"};
    // Must stop the test on a mismatch, since the loop would read past the end of expected if
    // there were more lines.
    ASSERT_EQ(pipeline.lines.size(), std::size(expected));
    for (std::size_t i = 0; i < pipeline.lines.size(); ++i) {
        EXPECT_TRUE(pipeline.lines[i].starts_with(expected[i])) << pipeline.lines[i];
    }
    EXPECT_TRUE(pipeline.lines.back().contains("addisplayfailed"));
}

}  // namespace
}  // namespace ads
