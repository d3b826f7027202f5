/*
 * Runs the connection check against simulated servers in simulated time. The fixture notes the
 * server name and the time of each request, and the tests step the loop and compare who was asked,
 * after what wait, and what was reported. The servers get their answers before Begin starts the
 * container, because the first request follows within half a second.
 */
#include <gtest/gtest.h>

#include "data/internet/InternetInstaller.h"
#include "data/internet/InternetManager.h"
#include "data/storage/GenericStorage.h"
#include "data/storage/IDatabase.h"
#include "data/storage/SavesInstaller.h"
#include "engine/data/http/HttpClient.h"
#include "engine/data/preferences/Preferences.h"
#include "sdk/ServiceTest.h"
#include "sdk/content/ContentServer.h"
#include "sdk/device/DeviceFacts.h"
#include "sdk/device/SimulatedDevice.h"
#include "services/analytics/AnalyticEvent.h"

namespace data {
namespace {

using namespace engine;

struct Reports final : analytics::IAnalyticsManager {
    void Report(const analytics::EventData& event) override { text += event.ToJson(); }
    void Report(const analytics::UserPropertyData&) override {}
    std::string text;
};

class InternetTest : public sdk::ServiceTest {
protected:
    InternetTest() {
        http.Sent.Subscribe(&owner, [this](const HttpRequest& request) {
            const std::size_t host = request.address.find("//") + 2;
            asked += request.address.substr(host, request.address.find('.', host) - host) + " ";
            times.push_back(loop.Now(Clock::Real));
        });
        scope.BindInstance(preferences);
        scope.BindInstance(http);
        scope.BindInstance(facts);
        scope.BindInstance(device).As<sdk::IDevice>();
        scope.BindInstance(reports).As<analytics::IAnalyticsManager>();
        scope.Bind<analytics::AnalyticEvents>();
        SavesInstaller().InstallBindings(scope);
        InternetInstaller().InstallBindings(scope);
    }
    void SetServers(std::int64_t status) {
        // The position in this list is the stored server index: search is 0 and browser is 3.
        for (const char* server : {"search", "delivery", "linux", "browser", "system"}) {
            http.Answers().Add(std::string("https://") + server + ".example/",
                               {.response = {.status = status}});
        }
    }
    void Begin() {
        scope.Start();
        internet = &scope.Resolve<IInternetManager>();
    }
    // Returns which servers were asked in these seconds.
    std::string AskedWithin(double seconds) {
        // A step is a tenth of a second, so 3.5 seconds are 35 steps. The exchange empties the
        // text, so a call returns the requests since the previous one.
        Step(static_cast<int>(seconds * 10));
        return std::exchange(asked, {});
    }
    int ServerIndex() { return scope.Resolve<IDatabase>().Get<GenericStorage>().CurrentEchoServerIndex; }

    Owner owner;
    HttpClient http;
    std::string asked;
    std::vector<double> times;
    sdk::SimulatedDevice device{simulation};
    sdk::DeviceFacts facts;
    Reports reports;
    Preferences preferences{folder.Preferences()};
    // Declared after the objects bound to it, so that it is destroyed before them.
    Container scope;
    IInternetManager* internet = nullptr;
};

TEST_F(InternetTest, AsksTheSameServerWhileItAnswers) {
    SetServers(204);
    Begin();
    EXPECT_TRUE(internet->IsActive());
    EXPECT_EQ(AskedWithin(0.5), "search ");
    EXPECT_EQ(AskedWithin(3), "");
    // The second request comes between 3.5 and 7 seconds after the start. Its answer changes
    // nothing, so there is still one report.
    EXPECT_EQ(AskedWithin(3.5), "search ");
    EXPECT_TRUE(internet->IsActive());
    EXPECT_EQ(reports.text, R"({"connection_status":{"on":"undefined"}})");
}

TEST_F(InternetTest, GoesToTheNextServerAndWaitsLongerAfterFailures) {
    // A page that wants a login answers all addresses with 200.
    SetServers(200);
    Begin();
    AskedWithin(1);
    EXPECT_FALSE(internet->IsActive());
    EXPECT_EQ(ServerIndex(), 1);
    // Each wait varies by up to a second, so no fixed duration would cover exactly these three requests.
    for (int frame = 0; frame < 400 && !internet->IsActive(); ++frame) Step();
    ASSERT_EQ(asked, "delivery linux browser ") << "the last one does answer with 200";
    const double expected[] = {5, 10, 15};
    // The first entry in times is the request to search, so three waits need four entries, which
    // the assertion above guarantees. A wait of 10 passes from 8.7 to 11.3.
    for (std::size_t i = 0; i < 3; ++i) EXPECT_NEAR(times[i + 1] - times[i], expected[i], 1.3);
    EXPECT_TRUE(internet->IsActive());
    EXPECT_EQ(ServerIndex(), 3) << "the next run begins with it";
}

TEST_F(InternetTest, NoticesAtOnceThatTheNetworkGoesAndComesBack) {
    SetServers(204);
    Begin();
    AskedWithin(1);
    int changes = 0;
    internet->OnReachabilityChanged.Subscribe(&owner, [&] { ++changes; });
    simulation.SetOffline(true);
    EXPECT_EQ(AskedWithin(0.2), "");
    EXPECT_FALSE(internet->IsActive());
    EXPECT_EQ(AskedWithin(60), "") << "nobody is asked without a network";
    simulation.SetOffline(false);
    EXPECT_EQ(AskedWithin(0.5), "search ");
    EXPECT_TRUE(internet->IsActive());
    EXPECT_EQ(changes, 2);
    EXPECT_TRUE(reports.text.ends_with(
        R"({"connection_status":{"off":"undefined"}}{"connection_status":{"on":"undefined"}})"));
}

TEST_F(InternetTest, AllWhoAskAtOnceGetOneAnswer) {
    SetServers(204);
    Begin();
    // Takes references as parameters instead of capturing them, because a coroutine does not keep
    // the captures of its lambda alive.
    constexpr auto ask = [](IInternetManager& manager, std::string& answers) -> Task<> {
        answers += co_await manager.Refresh() ? "yes " : "no ";
    };
    std::string answers;
    for (int i = 0; i < 2; ++i) owner.Start(ask(*internet, answers));
    // One request serves the check at the start and both callers.
    EXPECT_EQ(AskedWithin(0.5), "search ");
    EXPECT_EQ(answers, "yes yes ");
    simulation.SetOffline(true);
    // No step follows, so without a network the answer must come at once.
    owner.Start(ask(*internet, answers));
    EXPECT_EQ(answers, "yes yes no ");
}

}  // namespace
}  // namespace data
