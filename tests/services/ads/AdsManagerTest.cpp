/*
 * Runs the ad services together on a stage with simulated SDKs and checks what a player's button
 * gets and what is reported. Begin must come first in a test: it writes the remote settings,
 * starts the services and creates the watcher of one placement. Press and Watch then ask for
 * videos, and the outcomes gather in heard as words in the order they come. TakeHeard empties that
 * record, but the sink keeps its lines, so counts of reports run from the start of the test.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "data/FixedConfig.h"
#include "data/device/DeviceInfo.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "meta/analytics/AdsSyncListener.h"
#include "sdk/simulation/Simulation.h"
#include "services/ads/AdWatcher.h"
#include "services/ads/AdsStage.h"
#include "services/ads/AdsStorage.h"
#include "services/ads/partners/IronSourceAdQuality.h"
#include "services/ads/reports/RevenueThresholdService.h"
#include "services/analytics/EventData.h"

namespace ads {
namespace {

using engine::Json;
using Texts = std::vector<std::string>;

// Hears what goes to any destination.
struct EverySink final : analytics::IAnalyticsSink {
    analytics::AnalyticsType Type() const override { return static_cast<analytics::AnalyticsType>(30); }
    void ReportEvent(const analytics::EventData& event) override {
        lines.push_back(event.Key + event.ToJson());
    }
    void ReportUserProperty(const analytics::UserPropertyData& fact) override {
        lines.push_back(fact.Key + "=" + analytics::ToText(fact.Value));
    }
    Texts lines;
};

class Ads : public testing::Test {
protected:
    // The order matters: the remote settings and the sink must be in place before the services
    // start, and the answers before LoadAds asks for the first ads.
    void Begin(const std::string& remote = "{}", const std::string& answers = "{}") {
        SetRemote(remote);
        stage.services.BindInstance(sink).As<analytics::IAnalyticsSink>();
        stage.services.Start();
        Services().Prepare(Json::Parse(answers));
        hint = stage.Get<AdWatcherFactory>().For("RewardedGameScreenHint");
        // These words come after hint->Start(). A test without that call hears just paid and
        // unpaid.
        hint->AvailabilityChanged.Subscribe(hint.get(), [this](bool is) { heard += is ? "on " : "off "; });
        stage.LoadAds();
    }
    void SetRemote(const std::string& json) {
        engine::WriteFile(stage.folder / "services/remote.json", json);
    }
    // Doesn't wait for the video. The word is added when the outcome is known, which is during the
    // call if no video can be shown.
    void Press() {
        hint->Show([this](bool isRewarded) { heard += isRewarded ? "paid " : "unpaid "; });
    }
    void Watch() {
        Press();
        stage.Wait(9);
    }
    std::string TakeHeard() { return std::exchange(heard, {}); }
    // A beginning that ends in a brace picks one event name: "ad_revenue{" leaves out
    // "ad_revenue_015{}".
    Texts Reported(const std::string& beginning) const {
        Texts lines = sink.lines;
        std::erase_if(lines, [&](const std::string& line) { return !line.starts_with(beginning); });
        return lines;
    }
    sdk::Simulation& Services() { return stage.Get<sdk::Simulation>(); }
    AdsStorage& Storage() { return stage.Get<data::IDatabase>().Get<AdsStorage>(); }

    // Declared before the stage, so that it outlives the services that report to it. The watcher
    // comes after the stage and is destroyed before it.
    EverySink sink;
    AdsStage stage;
    engine::Owned<AdWatcher> hint;
    std::string heard;
};

TEST_F(Ads, StartWithTheShippedUnitsAndTheirPartners) {
    Begin(R"({"keyword": "blue"})");
    EXPECT_EQ(Reported(R"(technical{"remote_ad_units_apply")").size(), 1u);
    EXPECT_EQ(Reported(R"(technical{"ad_units_apply_failed")"), Texts());
    const Json units = Services().CallsOf("ads.initialize").at(0)["adUnits"];
    for (int slot = 0; slot < 3; ++slot) {
        EXPECT_EQ(stage.Get<engine::Preferences>().GetString(fmt::format("ad_unit_id_Rewarded_{}", slot)),
                  units.Items().at(slot).As<std::string>())
            << "the remote defaults name the shipped units";
    }
    EXPECT_EQ(Reported("rewarded_ad_unit_id=").size(), 3u);
    EXPECT_EQ(Reported("keyword="), Texts{"keyword=blue"});
    EXPECT_EQ(Reported("ab_seg_"), Texts{"ab_seg_blue{}"});
    EXPECT_EQ(Services().CallsOf("ads.setUserId").size(), 1u);
    EXPECT_TRUE(Services().CallsOf("ads.setAdLocalExtraParameter").at(0).Has("amazon_ad_response"));
    bool isTold = false;
    // Whoever asks after the initialization is called back at once, without a wait.
    stage.Get<IAdsInitializedEvent>().WhenInitialized(hint.get(), [&] { isTold = true; });
    EXPECT_TRUE(isTold);
    EXPECT_THROW(stage.Get<AdWatcherFactory>().For("Nowhere"), std::invalid_argument);
}

TEST_F(Ads, TheStartWaitsForNoAdService) {
    Begin("{}", R"({"ads.initialize": {"default": "never"}})");
    const auto load = stage.Get<AdsManager>().Load();
    stage.Wait(0.1);
    EXPECT_TRUE(load.IsDone());
    Press();
    EXPECT_EQ(TakeHeard(), "unpaid unpaid ");
    // With this setting the reward is paid without a video, even though the ad service has not
    // answered. It is still reported as a shown one.
    Storage().InstantRewarded.SetValue(true);
    Press();
    EXPECT_EQ(TakeHeard(), "paid ");
    EXPECT_EQ(Reported("rewarded_shown").size(), 1u);
}

TEST_F(Ads, AWatcherFollowsItsPlacementUntilItIsDisposed) {
    Begin(R"({"ad_settings": {"disabled_placements": ["RewardedOfferHint"]}})");
    const auto offer = stage.Get<AdWatcherFactory>().For("RewardedOfferHint");
    offer->Start();
    EXPECT_FALSE(offer->IsAvailable());
    hint->Start();
    hint->Start();
    EXPECT_EQ(TakeHeard(), "on on ");
    Press();
    stage.Wait(4);
    EXPECT_TRUE(stage.Get<IAdsManager>().IsFullScreenAdDisplaying());
    EXPECT_EQ(TakeHeard(), "");
    stage.Wait(7);
    EXPECT_FALSE(stage.Get<IAdsManager>().IsFullScreenAdDisplaying());
    // Nothing is heard while the video runs. After its close comes the reward, then the loss of
    // the used ad, then the next loaded one.
    EXPECT_EQ(TakeHeard(), "paid off on ");

    Storage().RewardedEnabled.SetValue(false);
    // The watcher notices the changed setting by itself within this wait.
    stage.Wait(1.1);
    EXPECT_EQ(TakeHeard(), "off ");
    hint->Dispose();
    Storage().RewardedEnabled.SetValue(true);
    stage.Wait(3);
    EXPECT_EQ(TakeHeard(), "");
}

TEST_F(Ads, TheRewardOutlivesItsWatcherButNotTheCloseOfItsVideo) {
    // The reward of the first video arrives after its close and no longer counts.
    Begin("{}", R"({"ads.show": {"next": ["late_reward"]}})");
    Watch();
    EXPECT_EQ(TakeHeard(), "unpaid ");
    Press();
    // The second press is refused at once, as a video is already under way. The first one is paid
    // later, though the watcher is gone by then: the callback holds the fixture, not the watcher.
    Press();
    hint.reset();
    stage.Wait(6);
    EXPECT_EQ(TakeHeard(), "unpaid paid ");
}

TEST_F(Ads, EachVideoIsReportedAndItsRevenueAddsUp) {
    Begin(R"({"revenue_threshold_settings": {"Enabled": true,
        "DefaultSettings": {"MinimumCumulativeRevenueThresholdToSendNewEvent": 0.25}}})",
          R"({"ads.load": {"default": {"revenue": 0.125}}})");
    Watch();
    const std::string unit = Services().CallsOf("ads.show").at(0).Get<std::string>("adUnit");
    EXPECT_EQ(
        Reported("ads{"),
        Texts{R"(ads{"show_rewarded":{"placement":"RewardedGameScreenHint","ad_unit_identifier":")" + unit +
              R"(","creative_identifier":"Sample-1","network_name":"Sample Network","network_placement":)"
              R"("sample_placement","waterfall_info":{"name":"Default","test_name":"Control"}}})"});
    for (const char* once : {"ad_start_show{", "rewarded_shown{", "ad_revenue{", "ad_impression{"}) {
        EXPECT_EQ(Reported(once).size(), 1u) << once;
    }
    // One video brings 0.125, below the first step of 0.15 and below the threshold of 0.25, so
    // neither kind of sum is reported yet.
    EXPECT_EQ(Reported("ad_revenue_0"), Texts());
    EXPECT_EQ(Reported("cumulative"), Texts());

    Watch();
    Watch();
    // Three videos make 0.375, past the steps 0.15, 0.25 and 0.30. The cumulative sum reaches 0.25
    // with the second video, is reported and starts again from zero, so the third leaves 0.125.
    // These sums are exact in binary, so they can be compared for equality.
    EXPECT_EQ(Reported("ad_revenue_0"), (Texts{"ad_revenue_015{}", "ad_revenue_025{}", "ad_revenue_030{}"}));
    EXPECT_EQ(Reported("neg_cumulative"),
              (Texts{R"(neg_cumulative_ad_revenue{"af_revenue":"-0.25","af_currency":"USD"})",
                     R"(neg_cumulative_ad_revenue{"value":-0.25,"currency":"USD"})"}));
    EXPECT_EQ(Storage().TotalAdRevenue, 0.375);
    EXPECT_EQ(Storage().CumulativeAdRevenue, 0.125);
    EXPECT_EQ(Services().CallsOf("appsFlyer.logAdRevenue").size(), 3u);

    auto& levels = *stage.Get<statistics::IStatisticsManager>().Get<statistics::ICoreLevelStatistics>();
    levels.SetStats(model::ComplexityType::Easy, 5);
    levels.SetStats(model::ComplexityType::Hard, 7);
    // The sync sets the base of the next level range: the higher of the two level counts, 7, and
    // the total revenue so far.
    stage.services.Create<meta::AdsSyncListener>()->OnRemoteStorageSynced();
    EXPECT_EQ(Storage().LastLevelRangeRevenueLevel, 7);
    EXPECT_EQ(Storage().LastLevelRangeRevenue, 0.375);
}

TEST_F(Ads, WithTheBidFloorTheDearerVideoIsShownAndGuarded) {
    // The base ad has the default revenue of 0.02 and the second load brings 0.045, so the dearer
    // one is shown. The shows then go in turn: one normal, one that is not reported as closed, one
    // refused, one without any answer, and after these the default.
    Begin(R"({"rewarded_bidfloor_settings": {"personal_bidfloor": true, "bidfloor_key": "bid_floor",
              "bidfloor_k": 1.5, "max_retries": 1, "global_params": {"mode": "floor"}}})",
          R"({"ads.load": {"next": [{}, {"revenue": 0.045}]},
              "ads.show": {"next": [{}, "never_hidden", {"error": -4205}, "never"]}})");
    EXPECT_EQ(Services().CallsOf("ads.setExtraParameter").size(), 1u);
    Watch();
    EXPECT_TRUE(Reported("ads{").at(0).ends_with(
        R"("type":"with_bidfloor"},"revenue_diff":50.0,"calls_number":1,"latency":0,)"
        R"("dynamic_unit_revenue":0.045,"base_unit_revenue":0.02})"))
        << Reported("ads{").at(0);
    Watch();
    // With the 9 inside Watch this makes 17, in which the missing callback is noticed and the
    // press is answered with unpaid.
    stage.Wait(8);
    EXPECT_TRUE(Reported("ads{").at(1).contains(R"("type":"no_bidfloor"},"bidfloor_tries_number":1)"));
    EXPECT_EQ(Reported(R"(technical{"no_ad_callback_received":{"rewarded")").size(), 1u);
    Watch();
    EXPECT_EQ(Reported(R"(technical{"ad_display_failed":{"rewarded")").size(), 1u);
    Watch();
    stage.Wait(8);
    Watch();
    EXPECT_EQ(TakeHeard(), "paid unpaid unpaid unpaid paid ");
    EXPECT_EQ(Reported(R"(technical{"no_ad_callback_received")").size(), 2u);
}

TEST_F(Ads, TheQualityServiceStartsUnlessTheDeviceIsExcluded) {
    Begin();
    // Makes a new loader for each case from the same services, so just the settings differ. The
    // log capture begins before Load, so that it catches the message of this load.
    const auto loads = [&](const std::string& json) {
        data::FixedConfig<IronSourceAdsQualitySettings> settings(json);
        const auto loader = engine::MakeOwned<IronSourceAdQualityLoader>(
            stage.Get<consent::IConsentLoader>(), stage.Get<analytics::IAppsflyerManager>(),
            stage.Get<data::IRemoteConfigsManager>(), settings, stage.Get<IronSourceAdQualityService>(),
            stage.Get<IronSourceAdQualityConfig>(), stage.Get<core::IRuntimePlatformInfo>(),
            stage.Get<data::IDeviceInfo>());
        const engine::LogCapture log;
        const auto load = loader->Load();
        stage.Wait(0.5);
        return log.Has("AdQualitySdkInitSuccess");
    };
    const data::IDeviceInfo& device = stage.Get<data::IDeviceInfo>();
    EXPECT_TRUE(loads(R"({"disabled_brands": ["another"]})"));
    // The names are compared without regard to case, so capitals exclude the device too.
    EXPECT_FALSE(loads(R"({"disabled_brands": [")" + engine::ToUpper(device.Brand()) + R"("]})"));
    EXPECT_FALSE(loads(R"({"disabled_cpu": [")" + engine::ToUpper(device.Processor()) + R"("]})"));
}

TEST(AdRevenueThresholds, DifferByCountryAndAreNeverNegative) {
    const auto parse = [](double usual, double inUs) {
        RevenueThresholdSettings settings;
        settings.Parse(fmt::format(
            R"({{"DefaultSettings": {{"{0}": {1}}}, "GeoUniqueSettings": {{"US": {{"{0}": {2}}}}}}})",
            "MinimumCumulativeRevenueThresholdToSendNewEvent", usual, inUs));
        // DE has no entry of its own and takes the default, while US takes its own value.
        return std::pair(settings.GetThresholdForGeo("DE"), settings.GetThresholdForGeo("US"));
    };
    EXPECT_EQ(parse(0.5, 2), std::pair(0.5F, 2.0F));
    EXPECT_THROW(parse(-1, 2), std::out_of_range);
    EXPECT_THROW(parse(1, -2), std::out_of_range);
}

}  // namespace
}  // namespace ads
