/*
 * Plays placements, providers and conditions against prepared answers of the ad service and
 * compares the exact order of the events that each placement hears. Most tests follow the calls of
 * the stage: start a run, add placements, start the service, then wait for ads to load. Waiting
 * times matter throughout, because a load, a film and the pause after a failed load all take
 * simulated time. The last test needs no stage and checks the condition containers alone.
 */
#include "services/ads/MediationStage.h"
#include "services/ads/max/ApplovinBannerProvider.h"

namespace ads {
namespace {

class AdMediation : public MediationStage {};

TEST_F(AdMediation, OnlyThePlacementThatAskedHearsHowItsShowEnded) {
    StartRun();
    NotingPlacement& hint = AddPlacement("hint");
    NotingPlacement& life = AddPlacement("life");
    StartService();
    // Each pair holds the answer to ads.show and the events expected from it. A reward that comes
    // late adds Success after the show has already failed and hidden. The answer that never hides
    // must stay last, because its show is still open when the loop ends.
    const std::pair<const char*, const char*> shows[] = {
        {"null", "StartShow Shown Success Hide"},
        {R"("no_reward")", "StartShow Shown Fail Hide"},
        {R"("late_reward")", "StartShow Shown Fail Hide Success"},
        {R"({"error": -4205})", "StartShow Fail Hide"},
        {R"({"thread": "main"})", "StartShow Shown Success Hide"},
        {R"("never_hidden")", "StartShow Shown"}};
    for (const auto& [answer, heard] : shows) {
        // Long enough for the next ad to load after the previous show; the wait of 1.5 seconds
        // below outlasts the film of one second.
        Wait(3);
        EXPECT_TRUE(life.CanShow()) << answer;
        simulation.PrepareNext("ads.show", engine::Json::Parse(answer));
        EXPECT_TRUE(hint.Show());
        Wait(1.5);
        EXPECT_EQ(hint.TakeHeard(), heard);
    }
    // Ends the show that was left open. No reward was heard for it, so it counts as failed.
    run->controller.Rewarded()->ForceAdHiddenCallback();
    EXPECT_EQ(hint.TakeHeard(), "Fail Hide");
    EXPECT_EQ(life.TakeHeard(), "");
}

TEST_F(AdMediation, ARefusedShowSaysWhy) {
    StartRun();
    NotingPlacement& hint = AddPlacement("hint");
    NotingPlacement& survey = AddPlacement("survey", AdTypes::Survey);
    EXPECT_EQ(&AddPlacement("hint"), &hint) << "the first of a name stays";
    // The condition reads this variable through a reference at each check, so changing it later is
    // enough to refuse a show.
    bool isAllowed = true;
    hint.ConditionsContainer->AddCondition(
        std::make_shared<BoolAdCondition>([] { return true; }, [&] { return isAllowed; }));
    StartService();
    // The stage has units for rewarded ads only, so no interstitial provider is made.
    EXPECT_EQ(run->controller.Interstitial(), nullptr);
    EXPECT_FALSE(hint.Show());
    EXPECT_EQ(hint.TakeHeard(), "NoAdvertise") << "nothing is loaded yet";

    Wait(3);
    isAllowed = false;
    EXPECT_FALSE(hint.Show());
    EXPECT_EQ(hint.TakeHeard(), "NoAdvertise");
    EXPECT_FALSE(survey.Show());
    EXPECT_EQ(survey.TakeHeard() + survey.AdUnit(), "") << "it has no provider";
    // This placement joins after the service has started, so it is given its provider by hand.
    NotingPlacement& late = AddPlacement("late");
    late.Initialize(*run->controller.Rewarded());
    EXPECT_FALSE(late.Show());
    EXPECT_EQ(late.TakeHeard(), "GlobalError");
}

TEST_F(AdMediation, FailedLoadsWaitLongerAndLongerUntilOneSucceeds) {
    // With no delay in the answer, the time between two loads is the pause alone.
    Answer(R"({"ads.load": {"default": {"error": 204, "delay": 0}}})");
    StartRun();
    NotingPlacement& hint = AddPlacement("hint");
    StartService();
    // Counts frames until one more load is asked for and drops the tenths of a second. The limit
    // of 700 frames, or 70 seconds, lies above the longest pause of 64, so a load that never comes
    // gives 70 and not an endless loop.
    const auto secondsToNextLoad = [&] {
        const std::size_t before = simulation.CallsOf("ads.load").size();
        int frames = 0;
        for (; simulation.CallsOf("ads.load").size() == before && frames < 700; ++frames) Step();
        return frames / 10;
    };
    // The pause doubles with each failure and stays at 64.
    for (const int wait : {2, 4, 8, 16, 32, 64, 64}) EXPECT_EQ(secondsToNextLoad(), wait);
    Answer(R"({"ads.load": {"default": {}}})");
    Wait(65);
    EXPECT_TRUE(hint.Show());
    // The success has reset the pause. The count starts at the show, so the film of one second is
    // part of these two.
    EXPECT_EQ(secondsToNextLoad(), 2);
}

// Compares the loads in the last five minutes of an hour with those in the first five. If each
// failure left another retry waiting, the later number would be the greater one.
TEST_F(AdMediation, AnHourOfflineAddsNoWaitingLoads) {
    StartRun();
    NotingPlacement& hint = AddPlacement("hint");
    StartService();
    Wait(3);
    hint.Show();
    simulation.SetOffline(true);
    const auto loadsIn = [&](int minutes) {
        const std::size_t before = simulation.CallsOf("ads.load").size();
        // Four longer frames a second keep the hour cheap: five minutes are 1200 frames.
        Step(minutes * 60 * 4, 0.25);
        return simulation.CallsOf("ads.load").size() - before;
    };
    const std::size_t atFirst = loadsIn(5);
    loadsIn(50);
    EXPECT_LE(loadsIn(5), atFirst);
    EXPECT_FALSE(hint.CanShow());
    simulation.SetOffline(false);
    Wait(65);
    EXPECT_TRUE(hint.CanShow());
}

TEST_F(AdMediation, AProviderHeedsOnlyItsOwnUnit) {
    StartRun(AdAutoExclusion::Rewarded);
    StartService();
    // The index 1 picks the second rewarded unit. The main provider is excluded from automatic
    // loading, so this is the only load.
    BaseAdProvider& second = *run->controller.CreateRewardedProvider(1, false, nullptr);
    second.Load();
    Wait(3);
    EXPECT_TRUE(second.CanShow());
    EXPECT_FALSE(run->controller.Rewarded()->CanShow());
    EXPECT_EQ(Asked("ads.load", "adUnit"), std::vector{UnitId('1')});
    EXPECT_EQ(run->counters.TryGetCounter(AdTypes::Rewarded), 2) << "each listener counts every answer";
}

TEST_F(AdMediation, AdsWithoutRewardSucceedWhenTheyAreDisplayed) {
    units.Add({AdTypes::Interstitial, UnitId('3')}).Add({AdTypes::AppOpen, UnitId('4')});
    StartRun();
    const auto placements = {&AddPlacement("pause", AdTypes::Interstitial),
                             &AddPlacement("open", AdTypes::AppOpen)};
    StartService();
    Wait(3);
    for (NotingPlacement* placement : placements) {
        EXPECT_TRUE(placement->Show());
        Wait(1.5);
        EXPECT_EQ(placement->TakeHeard(), "StartShow Success Shown Hide");
    }
    EXPECT_EQ(Asked("ads.show", "format"), (std::vector<std::string>{"Interstitial", "AppOpen"}));
}

TEST_F(AdMediation, ABannerIsMadeAnewWhenItMovesOrItsUnitIsGivenUp) {
    units.Add({AdTypes::Banner, UnitId('3'), UnitId('4')});
    // Built without StartRun, so ids.Restore is not called. The banner begins with unit 4 and goes
    // over to unit 3 when that one is given up.
    run.emplace(*this, AdAutoExclusion::None);
    NotingPlacement& foot = AddPlacement("foot", AdTypes::Banner);
    StartService();
    auto& banner = static_cast<ApplovinBannerProvider&>(*run->controller.Banner());
    EXPECT_FALSE(foot.Show()) << "it has no place yet";
    EXPECT_TRUE(banner.Show(foot, AdBannerPosition::BottomCenter));
    banner.Hide();
    EXPECT_TRUE(foot.Show());
    EXPECT_EQ(foot.TakeHeard(), "StartShow Shown Hide StartShow Shown");
    banner.Show(foot, AdBannerPosition::TopLeft);
    run->ids.InvalidateAdUnitId(AdTypes::Banner);
    // Showing the hidden banner again at the same place makes no new one. The move to TopLeft
    // makes the second and the change of unit the third, and each of the two destroys a banner of
    // unit 4.
    EXPECT_EQ(Asked("ads.createBanner", "position"),
              (std::vector<std::string>{"BottomCenter", "TopLeft", "TopLeft"}));
    EXPECT_EQ(Asked("ads.destroyBanner", "adUnit"), (std::vector{UnitId('4'), UnitId('4')}));
    EXPECT_EQ(Asked("ads.showBanner", "adUnit").back(), UnitId('3'));
}

// With two of three levels done, the first condition fails. The "and" container then stops without
// asking for the date, which the counter proves, while the "or" container goes on to the second
// condition. Empty containers differ: "and" is valid and "or" is not.
TEST(AdConditions, AreReadAnewAndOnlyAsFarAsNeeded) {
    std::int64_t levels = 2;
    int dateChecks = 0;
    const engine::DateTime day(2026, 1, 1);
    const BaseConditionsContainer::List both = {
        std::make_shared<CompleteLevelsAdCondition>([] { return 3; }, [&] { return levels; }),
        std::make_shared<DelayFromDateAdCondition>([&] { return day; }, [&] { return ++dateChecks, day; })};
    ConditionsAndContainer all;
    ConditionsOrContainer any;
    EXPECT_TRUE(all.Valid());
    EXPECT_FALSE(any.Valid());
    EXPECT_FALSE(all.AddConditions(both).Valid());
    EXPECT_EQ(dateChecks, 0);
    EXPECT_TRUE(any.AddConditions(both).Valid());
    levels = 3;
    EXPECT_TRUE(all.Valid());
}

}  // namespace
}  // namespace ads
