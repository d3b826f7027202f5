/*
 * Runs MultiplyAdUnitService over the simulated ad service and reads what it did from the recorded
 * calls: the bid floors from ads.setAdExtraParameter, the units from ads.load and ads.show. Begin
 * keeps the controller from loading rewarded ads by itself, so that the loads come from the
 * service under test. Answers meant for the first loads must be prepared before Begin, because
 * loading is switched on there.
 */
#include "services/ads/MediationStage.h"
#include "services/ads/bidfloor/MultiplyAdUnitService.h"
#include "services/ads/bidfloor/PersonalBidfloorSettings.h"

namespace ads {
namespace {

class AdBidfloor : public MediationStage {
protected:
    // Begins with the given members beside a factor of 1.5 and a decrease of 0.2.
    void Begin(const std::string& members) {
        RewardedBidfloorSettings settings;
        // The given members follow a comma, so pass at least one JSON member without outer braces;
        // an empty text would leave that comma before the closing brace.
        settings.Parse(R"({"personal_bidfloor": true, "bidfloor_key": "bid_floor", "bidfloor_k": 1.5,
                           "bidfloor_decrease": 0.2, )" +
                       members + "}");
        StartRun(AdAutoExclusion::Rewarded);
        hint = &AddPlacement("hint");
        StartService();
        service.emplace(run->controller, run->container.Placements(), AdTypes::Rewarded);
        service->Initialize(settings.ToPersonalBidfloorConfig());
        service->SetAdLoadEnabled(true);
    }
    std::string Floors() const { return engine::Join(Asked("ads.setAdExtraParameter", "bid_floor"), " "); }
    AdPaidInfoResult TakePaid() {
        engine::Task<AdPaidInfoResult> paid = service->GetAdPaidInfo({});
        return paid.IsDone() ? paid.await_resume() : AdPaidInfoResult();
    }

    NotingPlacement* hint = nullptr;
    std::optional<MultiplyAdUnitService> service;
};

// The first ad earns 0.02, or 20 for a thousand shows, and 20 * 1.5 gives the floor of 30.
// Unfilled, it sinks by a fifth to 24. A further step to 19.2 would fall below the loaded 20, so
// the search begins again at 30, which the ad of 0.035 meets.
TEST_F(AdBidfloor, SinksToTheLoadedAdAndBeginsAgainUntilADearerOneIsFound) {
    Answer(R"({"ads.load": {"next": [{}, {}, {"error": -5001}, {"revenue": 0.035}]}})");
    Begin(R"("max_retries": 0)");
    Wait(10);
    EXPECT_EQ(Floors(), "0.1 30 24 30");
    const std::vector<std::string> asked = Asked("ads.load", "adUnit");
    EXPECT_TRUE(hint->Show());
    Wait(0.5);
    EXPECT_EQ(Asked("ads.show", "adUnit"), std::vector{asked.back()});
    const AdPaidInfoResult paid = TakePaid();
    EXPECT_EQ(std::tuple(paid.AdUnitId, paid.Revenue, paid.RequestedBidfloor, paid.RequestAttempts),
              std::tuple(asked.back(), 0.035, 30.0, 3));
    EXPECT_EQ(paid.BaseUnitRevenue, 0.02);
    EXPECT_NEAR(paid.LoadedLatency, 2, 0.3);
    EXPECT_EQ(Floors(), "0.1 30 24 30") << "nothing is loaded during a show";

    Wait(1);
    EXPECT_EQ(hint->AdUnit(), asked.front());
    EXPECT_TRUE(hint->CanShow()) << "the cheaper ad is still there";
}

// The error -1 repeats the floor of 30 and is not counted. The answers 204 then use up the four
// retries at 30, 24, 19.2 and 15.36, the last written as 15.4.
TEST_F(AdBidfloor, OnlyUnfilledRequestsLowerItAndUseUpTheLimit) {
    Answer(R"({"ads.load": {"default": {"error": 204}, "next": [{}, {"error": -1}]}})");
    Begin(R"("max_retries": 4, "can_below_loaded_bidfloor": true, "retry_delay": 3)");
    Wait(4);
    EXPECT_EQ(Asked("ads.load", "adUnit").size(), 2u) << "further attempts wait";
    Wait(60);
    EXPECT_EQ(Floors(), "0.1 30 30 24 19.2 15.4");

    Answer(R"({"ads.load": {"default": {}}})");
    EXPECT_TRUE(hint->Show());
    Wait(30);
    EXPECT_TRUE(Floors().starts_with("0.1 30 30 24 19.2 15.4 0.1 30 ")) << "a show gives new attempts";
}

TEST_F(AdBidfloor, GoesOnAfterAFailedDisplayAndAfterTheMainUnitIsGivenUp) {
    // Restore runs inside Begin, so the stored id has to be there first.
    storage.SetString("ad_unit_id_Rewarded_0", UnitId('a'));
    Begin(R"("max_retries": 1)");
    Wait(3);
    Answer(R"({"ads.show": {"next": [{"error": -4205}]}})");
    hint->Show();
    Wait(3);
    EXPECT_EQ(hint->TakeHeard(), "StartShow Fail Hide");
    EXPECT_TRUE(hint->CanShow());
    run->ids.InvalidateAdUnitId(AdTypes::Rewarded);
    EXPECT_TRUE(hint->CanShow());
}

TEST(AdBidfloorSettings, NeedALimitAndKeepParametersAsTexts) {
    RewardedBidfloorSettings settings;
    EXPECT_THROW(settings.Parse(R"({"personal_bidfloor": true})"), std::invalid_argument);
    settings.Parse(R"({"max_retries": 0, "extra_params": {"z": 1.5, "a": "b"}})");
    EXPECT_EQ(settings.ToPersonalBidfloorConfig().ExtraParams, (AdParameters{{"z", "1.5"}, {"a", "b"}}));
}

}  // namespace
}  // namespace ads
