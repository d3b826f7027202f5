/*
 * Checks the rules of battles without a screen: how settings are read, which week is proposed, how
 * results change the statistics and the win chance, and what survives saving and snapshots. The
 * first tests build their objects directly from text or dates. The others use the BattleRules
 * fixture, whose services share one database, so a value put into the storage is at once what the
 * statistics work with. Several tests run a sequence in which each expectation depends on the
 * steps before it.
 */
#include <fmt/format.h>
#include <gmock/gmock.h>
#include <memory>
#include <stdexcept>
#include <string>
#include <utility>
#include <vector>

#include "core/ProjectStage.h"
#include "core/eventmachine/IEventMachine.h"
#include "core/features/IFeaturesActivator.h"
#include "core/time/TimeProvider.h"
#include "data/FixedConfig.h"
#include "data/snapshot/CloudSnapshots.h"
#include "data/snapshot/Snapshot.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/base/Random.h"
#include "engine/data/json/Json.h"
#include "features/battle/BattleSettings.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/IBattleStatistics.h"
#include "features/battle/cloud/BattleSnapshotProvider.h"
#include "features/battle/cloud/BattleStatisticsSnapshotProvider.h"
#include "features/battle/level/BattleLevelsProvider.h"
#include "features/battle/trophies/BattleTrophyAmountProviders.h"
#include "features/battle/trophies/BattleTrophyProvider.h"
#include "features/battle/week/BattleEventSource.h"
#include "model/saving/LevelSerializer.h"

namespace battle {
namespace {

using engine::DateTime;
using game::BattleWinType;
using Trophy = BattleTrophyType;
using testing::Pair;

// Builds bot settings that hold a win_type for each of the five difficulties. The text in more
// goes first and each difficulty brings its own leading comma, so more must be at least one whole
// member without a comma at its end. By default the two shares make 100 (85 and 15).
std::string BotDocument(const std::string& more, int slowPercent = 85) {
    std::string text = "{" + more;
    for (const char* name : {"easy", "medium", "hard", "expert", "master"}) {
        text += fmt::format(R"(, "{}": {{"win_type": {{"bot_slow_prob": {}, "bot_max_mistakes_prob": 15}}}})",
                            name, slowPercent);
    }
    return text + "}";
}

// Each expected text lists the switch, start day, minimum and full duration, extra lives and the
// three trophy thresholds. A missing minimum stays 0, while a given -1 becomes 2; a missing
// duration is 0 at first and then becomes 7. Start days 7 and 8 both end as 0. Thresholds are not
// put in order: bronze may be 20 with silver at 15.
TEST(BattleSettingsText, AMissingNumberIsZeroAndOnlyThenChecked) {
    const std::pair<const char*, const char*> cases[] = {
        {R"({})", "false 0 0 7 1 5 15 30"},
        {R"({"enabled": "yes", "start_week_day": 1, "min_duration_days": -1, "duration_days": 5})",
         "true 1 2 5 1 5 15 30"},
        {R"({"enabled": "False", "start_week_day": 8, "offer_battle": {"battle_live": 2}})",
         "false 0 0 7 2 5 15 30"},
        {R"({"start_week_day": 7, "victories_for_rewards": {"bronze": 20}})", "false 0 0 7 1 20 15 30"},
    };
    for (const auto& [text, expected] : cases) {
        const BattleSettings read = data::FixedConfig<BattleSettings>(text).settings;
        EXPECT_EQ(
            fmt::format("{} {} {} {} {} {} {} {}", read.Enabled, static_cast<int>(read.StartDay),
                        read.MinDurationDays, read.DurationDays, read.Offer.ExtraLives,
                        read.TrophyThresholds.at(Trophy::Bronze), read.TrophyThresholds.at(Trophy::Silver),
                        read.TrophyThresholds.at(Trophy::Gold)),
            expected)
            << text;
    }
}

TEST(BattleSettingsText, TheBotNeedsWinTypesThatAddUpForEveryDifficulty) {
    BattleBotSettings bot;
    bot.Parse(BotDocument(R"("player_win_prob": {"min": 100, "max": 50, "dec_if_win": 101})"));
    // The 101 for dec_if_win is not taken over; the step is -10.
    EXPECT_THAT(bot.WinRate, testing::FieldsAre(100, 40, 70, -10, 0));
    EXPECT_EQ(bot.WinRate.Clamp(5), 40);
    // The document gives no timeout for this difficulty, so 15 is a default.
    EXPECT_EQ(bot.BehaviourSettings.at(model::ComplexityType::Master).PlayerAfkTimeout, 15);
    // 95 and 15 make 110, which Parse refuses with an exception.
    EXPECT_THROW(bot.Parse(BotDocument(R"("delay": {})", 95)), std::invalid_argument);
    EXPECT_THROW(bot.Parse("{}"), std::invalid_argument);
}

TEST(BattleWeek, WinsEarnTrophiesAtTheirThresholds) {
    BattleEvent week(DateTime(2025, 3, 10), DateTime(2025, 3, 17));
    week.WinsCount = 33;
    // Until thresholds are set, even 33 wins earn nothing and none of them count as surplus.
    EXPECT_THAT(week.GetThreshold(), Pair(Trophy::None, 0));
    EXPECT_EQ(week.GetWinsAboveMax(33), 0);
    week.SetThresholds({{Trophy::Bronze, 5}, {Trophy::Silver, 15}, {Trophy::Gold, 30}});
    EXPECT_EQ(week.GetTrophy(4), Trophy::None);
    // The pair is the threshold reached and the next one. A threshold belongs to the trophy it
    // earns, so 4 wins lie in 0 to 5 and 5 wins already in 5 to 15. Beyond the last threshold both
    // ends are 30.
    EXPECT_THAT(week.GetThresholds(4), Pair(0, 5));
    EXPECT_THAT(week.GetThresholds(5), Pair(5, 15));
    EXPECT_THAT(week.GetCurrentThresholds(), Pair(30, 30));
    EXPECT_THAT(week.GetThreshold(), Pair(Trophy::Gold, 3));
    // This is one more than the 3 that GetThreshold gives for the same 33 wins.
    EXPECT_EQ(week.GetWinsAboveMax(33), 4);
    // Times are saved as ticks of 100 nanoseconds: start and end differ by 6,048,000,000,000,
    // which is seven days. The trophy and the 3 surplus wins are worked out from the thresholds,
    // which are not saved themselves.
    EXPECT_EQ(BattleSnapshotProvider::SaveToString({week, DateTime(1)}),
              R"({"_startTime":638771616000000000,"_endTime":638777664000000000,"_completionTime":1,)"
              R"("_winsCount":33,"_loseCount":0,"_trophyType":3,"_winsAboveThreshold":3})");
}

// The stage is a base class, so its services exist before the two references below are resolved
// from them.
struct BattleRules : testing::Test, core::ProjectStage {
    std::shared_ptr<model::LevelInfo> NewBattle(bool useOffer = false) {
        return Get<IBattleLevelsProvider>().GetNextLevel({{.WinType = BattleWinType::Mistakes}, useOffer},
                                                         {"Jonas", "owl", "moss"});
    }

    // Packs weeks into a snapshot the way the provider expects them: a list of JSON texts, one for
    // each week, under Progression and Battle. The dates stay empty, since these tests look only
    // at trophies and wins.
    static data::Snapshot WeeksOf(const std::vector<std::pair<Trophy, int>>& weeks) {
        data::SnapshotList texts;
        for (const auto& [trophy, wins] : weeks)
            texts.emplace_back(BattleSnapshotProvider::SaveToString({{}, {}, {}, wins, 0, trophy, 0}));
        return data::Snapshot().WriteNested("Progression", "Battle", texts);
    }

    BattleStorage& storage = Get<data::IDatabase>().Get<BattleStorage>();
    IBattleStatistics& battles = Get<IBattleStatistics>();
};

// Proposes weeks for chosen moments through a clock and a feature switch that the test controls,
// so only the settings, the time and the statistics decide. 10 March 2025 is a Monday.
TEST_F(BattleRules, TheWeekIsTheOneThatRunsToday) {
    struct : core::ITimeProvider {
        DateTime Now() const override { return now; }
        DateTime now;
    } time;
    struct : core::IFeaturesActivator {
        bool IsActive(engine::TypeKey) override { return true; }
    } features;
    const auto proposed = [&](DateTime now, const std::string& settings) -> std::string {
        // The settings follow a comma, so they must hold at least one member.
        data::FixedConfig<BattleSettings> config(R"({"enabled": true, )" + settings + "}");
        time.now = now;
        const auto weeks =
            BattleEventSource(features, config, time, battles).GetEvents(Get<core::IEventMachine>());
        if (weeks.empty()) return "none";
        // The cast to a reference throws if the source offers an event of another type.
        const auto& week = dynamic_cast<const BattleEvent&>(*weeks[0]);
        return week.StartTime().ToText("dd HH") + "-" + week.EndTime().ToText("dd HH");
    };
    const DateTime monday(2025, 3, 10);
    const DateTime saturdayNoon(2025, 3, 15, 12);
    EXPECT_EQ(proposed(monday, R"("start_week_day": 1)"), "10 00-17 00");
    // Start day 7 means Sunday, so on Saturday the week that runs is the one begun on Sunday the
    // 9th.
    EXPECT_EQ(proposed(saturdayNoon, R"("start_week_day": 7)"), "09 00-16 00");
    // Five days from Monday the 10th end at midnight before Saturday, so at noon that week is over
    // and the next has not begun.
    EXPECT_EQ(proposed(saturdayNoon, R"("start_week_day": 1, "duration_days": 5)"), "none");
    // So many days are about 1.7e21 ticks, more than 64 bits can hold; the source then offers no
    // week.
    EXPECT_EQ(proposed(monday, R"("duration_days": 2000000000)"), "none");
    // From Saturday noon to the end on Monday the 17th only a day and a half is left, less than
    // the minimum of two. After the call to Start below, the same settings and time do give the
    // week, so the minimum holds back only a player who has not started one.
    EXPECT_EQ(proposed(saturdayNoon, R"("start_week_day": 1, "min_duration_days": 2)"), "none");
    battles.Start();
    EXPECT_EQ(proposed(saturdayNoon, R"("start_week_day": 1, "min_duration_days": 2)"), "10 00-17 00");
}

TEST_F(BattleRules, TheWinChanceFollowsTheResultsWithinItsBounds) {
    const auto level = NewBattle();
    std::vector<int> chances{battles.WinChance()};
    // A string, unlike a bare literal, is walked without its closing zero, which would count here
    // as one more loss.
    for (const char result : std::string("wllllwwwwww")) {
        result == 'w' ? battles.Win(*level) : battles.Lose(*level);
        chances.push_back(battles.WinChance());
    }
    // A win takes 10 off and a loss adds 15, within 40 and 90: from 75 the second loss gives 90,
    // and the next two change nothing.
    EXPECT_THAT(chances, testing::ElementsAre(70, 60, 75, 90, 90, 90, 80, 70, 60, 50, 40, 40));
    // The bounds apply to what is read, but the step starts from the stored number: 95 reads as
    // 90, and a win gives 95 - 10 = 85, not 80.
    storage.WinChance.SetValue(95);
    EXPECT_EQ(battles.WinChance(), 90);
    battles.Win(*level);
    EXPECT_EQ(battles.WinChance(), 85);
}

TEST_F(BattleRules, OnlyWinsJoinTheTotalsAndAnUndecidedBattleIsLostAtTheNextOne) {
    const auto level = NewBattle();
    // A best time without a win behind it does not count: the first win replaces the 5 with 100.
    storage.BestLevelTime.SetValue(5);
    for (const int time : {100, 201}) {
        level->time = time;
        battles.Start(*level);
        battles.Win(*level);
        // Only the second win has a mistake, which leaves one perfect win.
        level->mistakesCount = 1;
    }
    // The saved battle has no result, so the next Start counts it as lost. That makes 3 finished
    // with 2 won, or 67%, and ends the streak at 0 while the best stays 2. The average is 301 / 2,
    // cut to 150, as the loss adds no time.
    Get<IBattleLevelsProvider>().Save(level.get());
    battles.Start(*level);
    const BattleLevelsStatsKey all;
    EXPECT_EQ(fmt::format("{} {} {}% {} {} {} {} {}", battles.StartedCount(all), battles.FinishedCount(all),
                          battles.WinPercentage(all), battles.BestTime(all), battles.AverageTime(all),
                          battles.CurrentStreak(all), battles.BestStreak(all), battles.PerfectWinsCount(all)),
              "3 3 67% 100 150 0 2 1");
    EXPECT_EQ(Get<statistics::IStatisticsManager>().Get<statistics::ILevelStatistics>()->FinishedCount(), 2);
}

TEST_F(BattleRules, TheRivalLosesAsOftenAsTheChanceSaysUnlessATesterDecides) {
    auto& levels = Get<IBattleLevelsProvider>();
    const auto count = [&](auto test) {
        int found = 0;
        for (int i = 0; i < 1000; ++i) found += test(levels.CreateBotPrototype().BotData);
        return found;
    };
    // The fixed seed makes the draws repeatable. The win chance starts at 70, so the rival should
    // win about 300 of 1000, and 105 is 15 percent of the 700 it loses.
    engine::Random::Shared().Seed(1);
    EXPECT_NEAR(count([](BattleBotData plan) { return plan.Win; }), 300, 50);
    EXPECT_NEAR(count([](BattleBotData plan) { return plan.WinType == BattleWinType::Mistakes; }), 105, 35);
    storage.UseCheats.SetValue(true);
    storage.CheatsBotResult.SetValue(static_cast<int>(BotCheatResult::AlwaysWin));
    storage.CheatsBotWinType.SetValue(static_cast<int>(CheatWinType::Mistakes));
    // The wish for Mistakes has no effect on a rival that wins: its win type is Speed.
    EXPECT_EQ(count([](BattleBotData plan) { return plan.Win && plan.WinType == BattleWinType::Speed; }),
              1000);
}

TEST_F(BattleRules, ASavedBattleKeepsItsRivalAndItsResult) {
    auto& serializer = Get<model::ILevelSerializer>();
    Get<statistics::IStatisticsManager>().Get<statistics::ICoreLevelStatistics>()->SetStats(
        model::ComplexityType::Hard, 1);
    const auto level = NewBattle(true);
    EXPECT_EQ(level->complexityType, model::ComplexityType::Hard);
    game::IsBattle(*level)->Opponent->Lives().TakeLive();
    game::SetBattleResult(*level, false, BattleWinType::Disconnect);

    engine::Json saved = engine::Json::Parse(serializer.Serialize(level.get()));
    // The current progress is set one above the maximum, and reading brings it back to 40.
    saved["battle"]["opponent"]["progress"] = engine::Json::Object{{"max", 40}, {"current", 41}};
    const auto reread = [&] {
        return engine::Json::Parse(
                   serializer.Serialize(serializer.Deserialize(saved.ToText()).get()))["battle"]
            .ToText();
    };
    EXPECT_EQ(
        reread(),
        R"({"opponent":{"type":"bot","data":{"win":false,"type":1,"catchingUp":false},)"
        R"("profile":{"name":"Jonas","avatar":"owl","skin":"moss"},"lives":{"max":3,"bonus":1,"used":1},)"
        R"("progress":{"max":40,"current":40}},"result":{"win":false,"type":3}})");
    // A bot without lives makes the whole level unreadable, and the result is null.
    saved["battle"]["opponent"].Members().erase("lives");
    EXPECT_EQ(serializer.Deserialize(saved.ToText()), nullptr);
    // With an unknown type the rival is dropped before its lives are missed, so the level loads
    // and keeps its result.
    saved["battle"]["opponent"]["type"] = "human";
    EXPECT_EQ(reread(), R"({"result":{"win":false,"type":3}})");
}

TEST_F(BattleRules, TheWeeksOfASnapshotReplaceThoseOfTheDeviceUnlessAllAreDamaged) {
    auto& provider = Get<BattleSnapshotProvider>();
    auto& visited = Get<RemoteUserBattleTrophyAmountProvider>();
    const data::Snapshot sound =
        WeeksOf({{Trophy::Gold, 31}, {Trophy::None, 2}, {Trophy::Bronze, 6}, {Trophy::Gold, 30}});
    const auto damaged =
        data::Snapshot().WriteNested("Progression", "Battle", data::SnapshotList{R"({"_startTime": -1})"});
    // Only the first read changes anything. The empty and the damaged snapshot both leave the four
    // weeks in place; three of them carry a trophy, and the record is the 31 wins.
    provider.Read(sound, nullptr);
    provider.Read({}, nullptr);
    provider.Read(damaged, nullptr);
    EXPECT_EQ(fmt::format("{} {} {} {}", Get<BattleEventsHistory>().GetSaves().size(),
                          battles.TrophiesCount(Trophy::Gold), battles.Record(),
                          Get<BattleTrophyProvider>().GetTrophies().size()),
              "4 2 31 3");

    visited.Init(sound);
    EXPECT_EQ(visited.GetTrophiesCountByType(Trophy::Gold), 2);
    EXPECT_EQ(visited.GetTrophiesCountByType(Trophy::Silver), 0);
    // For a visited player nothing is kept: a damaged snapshot clears the trophies of the one
    // before.
    visited.Init(damaged);
    EXPECT_FALSE(visited.HasTrophies());
}

TEST_F(BattleRules, IncompleteCountsOfASnapshotChangeNothing) {
    BattleStatisticsSnapshotProvider provider(Get<data::IDatabase>());
    data::Snapshot snapshot;
    provider.Write(snapshot, nullptr);
    // A chance that was never stored is written as -1, which the bounds later turn into 40.
    EXPECT_EQ(provider.Convert(snapshot).WinChance, -1);
    snapshot.Data = data::FromCloud(data::ToCloud(*snapshot.Data));
    storage.WonLevelsCount.SetValue(7);
    // The read throws on the text in place of a number and must not have stored anything by then,
    // so the 7 wins are still there.
    EXPECT_ANY_THROW(provider.Read(
        data::Snapshot(snapshot).WriteNested("Statistics", "Battle", "WinChance", "high"), nullptr));
    EXPECT_EQ(battles.WinsCount(), 7);
    provider.Read(snapshot, nullptr);
    EXPECT_EQ(battles.WinsCount(), 0);
    EXPECT_EQ(battles.WinChance(), 40);  // it was never set
    const auto first = NewBattle();
    first->time = 22;
    battles.Win(*first);
    EXPECT_EQ(battles.AverageTime({}), 22);
}

}  // namespace
}  // namespace battle
