/*
 * Checks which ad unit ids are used from one start of the app to the next. StartRun stands for a
 * start: it puts a new run over the same storage. Offer hands in ids, which are checked at once
 * but take effect at the next StartRun. Ids that belong to another format, that the service
 * rejects or that stay without an answer for long become negative and are refused from then on.
 */
#include "services/ads/MediationStage.h"

namespace ads {
namespace {

class AdUnits : public MediationStage {
protected:
    AdUnitIdSetResult Offer(std::vector<std::string> ids) {
        return run->ids.SetAdUnits({{AdTypes::Rewarded, std::move(ids)}});
    }
    std::string MainId() const { return run->ids.GetAdUnitId(AdTypes::Rewarded, 0); }
    static AdUnitsByType Only(const std::string& id) { return {{AdTypes::Rewarded, {id}}}; }
};

TEST_F(AdUnits, NewIdsActAtTheNextStart) {
    run.emplace(*this, AdAutoExclusion::None);
    Offer({UnitId('b')});
    EXPECT_FALSE(storage.Has("ad_unit_id_Rewarded_0"))
        << "nothing is taken before the stored ids are applied";
    StartRun();
    EXPECT_EQ(storage.GetString("ad_unit_history_state"),
              R"({"History":{"Rewarded":{"Positive":["0000000000000000","1111111111111111",)"
              R"("2222222222222222"],"Negative":[]}}})");
    // The blanks around the first id are cut off and the empty entry is dropped. The order counts:
    // the first id takes slot 0 at the next start.
    Offer({" " + UnitId('a') + " ", UnitId('1'), ""});
    EXPECT_EQ(MainId(), UnitId('0'));

    // The id of ones is not in this result, as the history already lists it as positive. Below,
    // the two offered ids come first and the shipped id of zeros fills the third slot.
    EXPECT_EQ(StartRun().ValidAdUnits, Only(UnitId('a')));
    EXPECT_EQ(run->ids.GetAdUnitIds().at(AdTypes::Rewarded),
              (std::vector{UnitId('a'), UnitId('1'), UnitId('0')}));
    EXPECT_EQ(run->ids.FetchAdUnitIds(), (std::vector{UnitId('0'), UnitId('a'), UnitId('1'), UnitId('2')}));
    EXPECT_EQ(run->ids.GetAdUnitId(AdTypes::Rewarded, 7), UnitId('a'));
    EXPECT_TRUE(StartRun().ValidAdUnits.empty()) << "it is known to be good by now";
    EXPECT_EQ(MainId(), UnitId('a'));
}

TEST_F(AdUnits, MalformedIdsAndThoseOfAnotherFormatAreRefused) {
    units.Add({AdTypes::Interstitial, UnitId('3')});
    StartRun();
    // A capital letter, a letter past f, 17 characters and 15 characters.
    for (const std::string& id : {UnitId('A'), UnitId('g'), UnitId('a') + "a", UnitId('a').substr(1)}) {
        EXPECT_EQ(Offer({id}).InvalidFormatAdUnits, Only(id));
    }
    // The first offer makes the id negative and the second finds it there.
    EXPECT_TRUE(Offer({UnitId('3')}).NegativeAdUnits.empty());
    EXPECT_EQ(Offer({UnitId('3')}).NegativeAdUnits, Only(UnitId('3')));
    run->ids.SetAdUnits({{AdTypes::Rewarded, {UnitId('a')}}, {AdTypes::Interstitial, {UnitId('a')}}});
    EXPECT_FALSE(storage.Has("ad_unit_id_Rewarded_0"));
    EXPECT_FALSE(storage.Has("ad_unit_id_Interstitial_0"));
}

TEST_F(AdUnits, AnIdThatTheServiceRejectsIsNeverUsedAgain) {
    for (const auto& [error, digit] : {std::pair(-5603, 'a'), std::pair(-5202, 'b')}) {
        StartRun();
        Offer({UnitId(digit)});
        StartRun();
        NotingPlacement& hint = AddPlacement("hint");
        // One load gets the error, so the load with the shipped id that follows can succeed within
        // the wait.
        simulation.PrepareNext("ads.load", engine::Json::Object{{"error", error}});
        StartService();
        EXPECT_EQ(hint.AdUnit(), UnitId(digit));
        Wait(8);
        EXPECT_EQ(hint.AdUnit(), UnitId('0'));
        EXPECT_TRUE(hint.CanShow());
        StartRun();
        EXPECT_EQ(MainId(), UnitId('0'));
        EXPECT_EQ(Offer({UnitId(digit)}).NegativeAdUnits, Only(UnitId(digit)));
    }
}

TEST_F(AdUnits, AnIdIsGivenUpAfterALongOnlineRunWithoutAnyAnswer) {
    const auto lastRun = [](int seconds, int probes, const char* counters) {
        return fmt::format(
            R"({{"LastSessionDuration":{},"SuccessfulHeadRequestsCount":{},"Counters":{{{}}}}})", seconds,
            probes, counters);
    };
    StartRun();
    Offer({UnitId('a')});
    // Each entry misses one condition: a run of 599 seconds instead of 600, no answered probe, an
    // ad answer counted, no counter for the format, unreadable text.
    for (const std::string& harmless :
         {lastRun(599, 1, R"("Rewarded":0)"), lastRun(600, 0, R"("Rewarded":0)"),
          lastRun(600, 1, R"("Rewarded":1)"), lastRun(600, 1, ""), std::string("[noise")}) {
        storage.SetString("ad_load_counters_state", harmless);
        StartRun();
        EXPECT_EQ(MainId(), UnitId('a')) << harmless;
    }

    std::vector<std::string> probes;
    http.Sent.Subscribe(&run->counters,
                        [&](const engine::HttpRequest& sent) { probes.push_back(sent.address); });
    Answer(R"({"ads.load": {"default": "never"}})");
    StartService();
    // 2440 steps of a quarter second make 610 seconds, enough for six probes, whose addresses come
    // round again after three.
    Step(610 * 4, 0.25);
    run->counters.OnAppQuit();
    ASSERT_EQ(probes.size(), 6u);
    EXPECT_NE(probes[0], probes[1]);
    EXPECT_EQ(probes[0], probes[3]);
    EXPECT_EQ(StartRun().NegativeAdUnits, Only(UnitId('a')));
    EXPECT_EQ(MainId(), UnitId('0'));
}

}  // namespace
}  // namespace ads
