/*
 * Checks how the source of an install is worked out from the store's referrer and the attribution
 * service's answer, and how invitation links are made. ConversionDataProvider reads the applied
 * values, weighs new data against them and saves its proposals through a callback, which here
 * writes straight back into AppliedValues. Service answers take effect when they arrive, but a
 * cached referrer is weighed only in HandleSyncRemoteConfig. The link tests drive
 * AppsFlyerDeepLinksGenerator with late, failed and missing answers.
 */
#include <gtest/gtest.h>

#include "engine/async/Combine.h"
#include "engine/base/Log.h"
#include "engine/data/preferences/Preferences.h"
#include "sdk/ServiceTest.h"
#include "sdk/attribution/SimulatedAppsFlyer.h"
#include "sdk/attribution/SimulatedInstallReferrer.h"
#include "services/analytics/attribution/AppsFlyerDeepLinksGenerator.h"
#include "services/analytics/conversion/ConversionDataProvider.h"

namespace conversion {
namespace {

using namespace engine;

struct AppliedValues final : IConversionDataInfoStorageProvider {
    std::string AppliedMediaSource() const override { return values[0]; }
    std::string AppliedCampaign() const override { return values[1]; }
    std::string AppliedAgency() const override { return values[2]; }
    std::string All() const { return values[0] + "/" + values[1] + "/" + values[2]; }

    // Media source, campaign and agency in this order, which must match the numbers of
    // PropertyType, since the save callback uses them as the index.
    std::string values[3];
};

struct Attribution : sdk::ServiceTest {
    // The provider keeps references to the given values and to this fixture, so the values must be
    // declared before the provider and outlive it.
    ConversionDataProvider ProviderFor(AppliedValues& applied) {
        return {{.ConversionDataInfoStorage = applied,
                 .ValidOrganicNaming = "Organic",
                 .TargetMediaSourcesGetter = [this] { return targets; },
                 .ExceptionFunc = [this](const std::string&, const std::exception&) { ++errors; },
                 .AnalyticsEventFunc = [this](const std::string&,
                                              const Json::Object& data) { reports.push_back(data); },
                 .SaveAndSendToAnalyticsFunc =
                     [&applied](const SetParameters& proposal, const std::string&) {
                         applied.values[static_cast<int>(proposal.PropertyType)] = proposal.PropertyValue;
                     }},
                appsFlyer,
                referrers};
    }

    Preferences preferences{folder.Preferences()};
    sdk::SimulatedAppsFlyer appsFlyer{simulation};
    sdk::SimulatedInstallReferrer store{simulation};
    PlayInstallReferrerProvider referrers{store, preferences};
    // Pairs a referrer parameter with the media source it stands for. The case of the name does
    // not matter: gclid=1 in a referrer gives "search".
    TargetMediaSources targets{{"GCLID", "search"}, {"id", "other"}};
    std::vector<Json> reports;
    int errors = 0;
};

TEST_F(Attribution, WeighsWhatStoreAndServiceSay) {
    // A text in braces comes from the attribution service, and any other text from the store.
    const struct {
        // The media source before, the text that arrives, and all three values after. An empty,
        // "unknown" or organic source gives way to the referrer's "x", but "y" stays. A named
        // source from the service replaces even "y", unless the same answer calls the install
        // organic.
        std::string before, said, after;
    } cases[] = {
        {"", "utm_source=google-play&utm_medium=organic", "Organic//"},
        {"", "utm_source=(not%20set)&c=spring&gclid=1", "search/spring/"},
        {"", "nothing&&known=", "//"},
        {"unknown", "pid=x", "x//"},
        {"ORGANIC", "pid=x", "x//"},
        {"y", "pid=x", "y//"},
        {"", "{broken", "unknown//"},
        {"y", R"({"media_source": null})", "y//"},
        {"y", R"({"media_source": "x", "campaign": "c", "agency": 7})", "x/c/7"},
        {"y", R"({"af_status": "organic", "media_source": "x"})", "y//"},
        {"unknown", R"({"af_status": "organic"})", "Organic//"},
    };
    for (const auto& [before, said, after] : cases) {
        AppliedValues applied;
        applied.values[0] = before;
        ConversionDataProvider provider = ProviderFor(applied);
        if (said.starts_with('{')) {
            provider.OnConversionDataSuccess(said);
        } else {
            // A referrer saved under this key is used without asking the store, so no frames have
            // to pass before it is weighed.
            preferences.SetString("_saved_android_install_referrer", said);
            provider.CachePlayInstallReferrer();
            provider.HandleSyncRemoteConfig();
        }
        EXPECT_EQ(applied.All(), after) << before << " " << said;
    }
}

TEST_F(Attribution, HandlesEachTextOnceAndALateReferrerAtTheNextChangeOfTheTargets) {
    AppliedValues applied;
    ConversionDataProvider provider = ProviderFor(applied);
    provider.OnConversionDataSuccess(R"({"is_first_launch": true, "af_status": "Organic"})");
    // Differs from the first text only in is_first_launch and a space, so it counts as the same
    // answer and adds no report.
    provider.OnConversionDataSuccess(R"({"is_first_launch":false,"af_status": "Organic"})");
    EXPECT_EQ(reports.size(), 1);

    simulation.PrepareNext("installReferrer.connect", Json::Object{{"referrer", "pid=x"}});
    provider.CachePlayInstallReferrer();
    // The store has not answered yet, so this pass finds no referrer. The next one has it but sees
    // unchanged targets and skips the work; only clearing the targets makes the provider weigh it.
    provider.HandleSyncRemoteConfig();
    Step(3);
    provider.HandleSyncRemoteConfig();
    EXPECT_EQ(applied.All(), "Organic//");
    targets.clear();
    provider.HandleSyncRemoteConfig();
    EXPECT_EQ(applied.All(), "x//");
    EXPECT_EQ(reports.back()["install_referrer"].ToText(), R"({"referrer":"pid=x","media_source":"x"})");
    EXPECT_EQ(reports.back()["appsflyer"]["media_source"], "Organic");

    // A list is no valid campaign. The error goes to ExceptionFunc and does not leave the call.
    provider.OnConversionDataSuccess(R"({"campaign": []})");
    EXPECT_EQ(errors, 1);
}

// Four answers are prepared, one for each request. The error is logged and calls nobody back, the
// empty referrer is passed on but not kept, and "pid=x" is kept. The fourth request therefore gets
// "pid=x" again, and "pid=y" is never asked for.
TEST_F(Attribution, AsksTheStoreUntilItHasNamedAReferrer) {
    simulation.Prepare(Json::Parse(R"({"installReferrer.connect":
        {"next": [{"error": 2}, {"referrer": ""}, {"referrer": "pid=x"}, {"referrer": "pid=y"}]}})"));
    const LogCapture log;
    std::string heard;
    for (int run = 0; run < 4; ++run) {
        referrers.GetInstallReferrerInfo([&](const std::string& referrer) { heard += "<" + referrer + ">"; });
        Step(3);
    }
    EXPECT_EQ(heard, "<><pid=x><pid=x>");
    EXPECT_TRUE(log.Has("[PlayInstallReferrerAndroid] Failed get install referrer! response code: 2"));
}

TEST_F(Attribution, EveryRequestForAnInvitationGetsItsOwnLinkOrNone) {
    appsFlyer.SetOneLinkCustomDomains({"link.example"});
    analytics::AppsFlyerDeepLinksGenerator generator(appsFlyer);
    std::string links;
    // A coroutine lambda reads its captures from the lambda object itself, so it must have a name
    // and live until the tasks have ended.
    const auto note = [&](Task<std::string> link) -> Task<> {
        const std::string text = co_await link;
        links += "<" + text + ">";
    };
    generator.Start(note(generator.Build().WithTopic("overtaken").Build()));
    // Starting a second request while the first still waits ends the first with an empty text.
    generator.Start(note(generator.Build().WithTopic("t").WithParameter("a").WithParameter("b").Build()));
    Step(3);
    for (const Json& answer : {Json(Json::Object{{"error", 1}}), Json("never"), Json()}) {
        simulation.PrepareNext("appsFlyer.generateInviteLink", answer);
        generator.Start(note(generator.Generate()));
        // Twenty seconds are enough for the generator to give up on the answer that never comes.
        Step(20, 1);
    }
    EXPECT_EQ(links,
              "<><https://link.example/?deep_link_value=t&deep_link_sub1=a&deep_link_sub2=b><><>"
              "<https://link.example/>");
    // The first unnamed parameter takes the name deep_link_sub1, so giving that name again is
    // refused.
    EXPECT_THROW(
        generator.Build().WithoutTopic().WithParameter("a").WithNamedParameter("deep_link_sub1", "b"),
        std::invalid_argument);
}

// The first link would arrive after 20 seconds, three seconds into the second request, which
// starts at 17. It must not be taken as the answer to that request, whose own link comes at 25,
// before the test ends at 27.
TEST_F(Attribution, ALinkThatComesTooLateDoesNotAnswerTheNextRequest) {
    appsFlyer.SetOneLinkCustomDomains({"link.example"});
    analytics::AppsFlyerDeepLinksGenerator generator(appsFlyer);
    simulation.Prepare(
        Json::Parse(R"({"appsFlyer.generateInviteLink": {"next": [{"delay": 20}, {"delay": 8}]}})"));
    const auto late = Share(generator, generator.Build().WithTopic("late").Build());
    Step(17, 1);
    const auto next = Share(generator, generator.Build().WithTopic("next").Build());
    Step(10, 1);
    EXPECT_EQ(late.Get(), "");
    EXPECT_EQ(next.Get(), "https://link.example/?deep_link_value=next");
}

}  // namespace
}  // namespace conversion
