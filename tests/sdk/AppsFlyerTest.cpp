/*
 * Runs a simulated attribution service frame by frame: its id and conversion data, the invite
 * links that it makes and opens again, and the install referrer. A call only starts something, so
 * the tests step a frame before they look at a completion or at what the listener of the fixture
 * has noted down. The simulation of the base fixture is shared by all instances and carries the id
 * from one to the next.
 */
#include "sdk/ServiceTest.h"
#include "sdk/attribution/SimulatedAppsFlyer.h"
#include "sdk/attribution/SimulatedInstallReferrer.h"

namespace sdk {
namespace {

using namespace engine;

class AppsFlyerTest : public ServiceTest {
protected:
    AppsFlyerTest() {
        service.SetOneLinkCustomDomains({"play.example"});
        service.SetAppInviteOneLinkId("Ab12");
        service.DeepLinkReceived.Subscribe(&listener, [this](const DeepLinkResult& result) {
            ++received;
            opened = result;
        });
    }

    Owner listener;
    SimulatedAppsFlyer service{simulation};
    DeepLinkResult opened;
    int received = 0;
};

TEST_F(AppsFlyerTest, KnowsItsIdAtOnceAndKeepsItForEver) {
    std::string conversion;
    service.ConversionDataSucceeded.Subscribe(&listener, [&](const std::string& data) {
        // The text is written on another thread and read without a lock, which relies on the
        // callback having ended when Step returns.
        EXPECT_FALSE(FrameLoop::IsMainThread());
        conversion = data;
    });
    EXPECT_EQ(service.GetAppsFlyerId(), "");
    service.StartSDK();
    EXPECT_NE(service.GetAppsFlyerId(), "");
    EXPECT_EQ(conversion, "");
    Step();
    EXPECT_EQ(conversion, R"({"af_status":"Organic"})");
    // A second instance on the same simulation plays the next start of the game, so its id must
    // come from what the first one stored.
    SimulatedAppsFlyer restarted(simulation);
    restarted.StartSDK();
    EXPECT_EQ(restarted.GetAppsFlyerId(), service.GetAppsFlyerId());
}

TEST_F(AppsFlyerTest, OpensTheInviteLinksThatItMakes) {
    const auto made =
        service.GenerateUserInviteLink({{"deep_link_value", "addFriend"}, {"deep_link_sub1", "A B&C"}});
    Step();
    const std::string link = made.Get();
    // The ampersand becomes %26, since a bare one would end the value at "A B" when the link is
    // read back.
    EXPECT_EQ(link, "https://play.example/Ab12?deep_link_value=addFriend&deep_link_sub1=A%20B%26C");
    service.OpenLink(link);
    // This host is not the custom domain set in the constructor. Both links wait for the
    // subscription, yet received ends at 1.
    service.OpenLink("https://elsewhere.example/?deep_link_value=addFriend");
    Step();
    EXPECT_EQ(received, 0) << "nobody has subscribed yet";
    service.SubscribeForDeepLink();
    Step();
    EXPECT_EQ(received, 1);
    EXPECT_EQ(opened.status, DeepLinkStatus::Found);
    EXPECT_EQ(opened.deepLink.at("deep_link_sub1"), "A B&C");
    EXPECT_EQ(opened.deepLink.at("link"), link);
    // A link of the right domain without a deep_link_value is still reported, but as NotFound.
    service.OpenLink("https://play.example/Ab12");
    Step();
    EXPECT_EQ(opened.status, DeepLinkStatus::NotFound);
}

TEST_F(AppsFlyerTest, InstallReferrerHasATextOnlyWithAConnection) {
    simulation.Prepare(Json::Parse(
        R"({"installReferrer.connect": {"next": [{"error": 2}, {"referrer": "utm_source=friend"}]}})"));
    SimulatedInstallReferrer referrer(simulation);
    const auto failed = referrer.StartConnection();
    Step();
    EXPECT_EQ(failed.Get(), 2);
    EXPECT_FALSE(referrer.GetInstallReferrer());
    const auto connected = referrer.StartConnection();
    Step();
    EXPECT_EQ(connected.Get(), IInstallReferrer::Ok);
    EXPECT_EQ(referrer.GetInstallReferrer(), "utm_source=friend");
}

}  // namespace
}  // namespace sdk
