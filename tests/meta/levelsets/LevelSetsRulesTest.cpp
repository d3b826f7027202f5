/*
 * Checks the rules of the level sets from their settings up to their cloud snapshot. The first
 * tests parse JSON or read a level pack on their own; the fixture tests run on a project stage
 * with stopped clocks and share one set, its statistics record and its snapshot provider. Wins go
 * through the record, and the set, its storage and the snapshots are then checked against it. The
 * last two functions fill and describe the sets for a cloud round trip.
 */
#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "data/FixedConfig.h"
#include "data/snapshot/Snapshot.h"
#include "engine/base/Clock.h"
#include "engine/base/Log.h"
#include "engine/data/Resources.h"
#include "game/level/LevelSetLevelComponent.h"
#include "meta/levelsets/LevelSetSteps.h"
#include "meta/levelsets/LevelSetsSettings.h"
#include "meta/levelsets/LevelSetsStorage.h"
#include "meta/levelsets/levels/LevelProviders.h"
#include "meta/levelsets/progress/LevelSetSnapshotProvider.h"
#include "model/LevelLivesComponent.h"
#include "social/cloud/RoundTrip.h"

namespace levelsets {
namespace {

using data::SkillLevel;

LevelSetsSettings SettingsOf(const std::string& json) {
    // Errors from parsing pass straight to the caller, which the test of refused documents relies
    // on.
    return data::FixedConfig<LevelSetsSettings>(json).settings;
}

TEST(LevelSetsSettings, OddValuesFallBack) {
    // A missing value reads as 0 and -1 is kept as it is, but a lower number such as -5 turns into
    // 1.
    for (const auto& [json, free] : {std::pair("{}", 0),
                                     {R"({"free_levels_per_day": -1})", -1},
                                     {R"({"free_levels_per_day": -5})", 1}}) {
        EXPECT_EQ(SettingsOf(json).FreeLevelsPerDay, free) << json;
    }
    // The ID occurs twice, and the 7 points of the first entry do not survive. The zeros of the
    // second are replaced too, by 400 points and 3 lives.
    const LevelSetsSettings settings = SettingsOf(R"({"skill_level_orders": {"Novice": ["b", "a"]},
        "categories": [{"id": "a", "points_per_level": 7}, {"id": "a", "points_per_level": 0, "lives_per_level": 0}]})");
    EXPECT_EQ(settings.TryGetSettings("a")->PointsPerLevel, 400);
    EXPECT_EQ(settings.TryGetSettings("a")->LivesPerLevel, 3);
    EXPECT_EQ(settings.GetIndex(SkillLevel::Novice, "a"), 1);
    // No order is given for Expert, so the index is the largest 32-bit integer, which compares
    // after that of a listed set.
    EXPECT_EQ(settings.GetIndex(SkillLevel::Expert, "a"), 2147483647);
}

TEST(LevelSetsSettings, SenselessDocumentsAreRefused) {
    for (const auto& [json, error] :
         {std::pair(R"({"categories": [{}]})", "No ID provided for category"),
          {R"({"categories": [{"id": "a", "url": "ftp://x.example/1"}]})", "Invalid url ftp://x.example/1"},
          {R"({"skill_level_orders": {"Expert": 3}})", "No order provided for Expert"}}) {
        // The lambda delays the parsing until the matcher runs it and can catch the exception.
        EXPECT_THAT([&] { SettingsOf(json); },
                    testing::ThrowsMessage<std::invalid_argument>(testing::StrEq(error)));
    }
}

TEST(LevelSetsSettings, AnAddressWhoseEndIsNoPlainNameHasNoLevels) {
    const engine::LogCapture log;
    for (const char* end : {"..", "", "a%2Fb"}) {
        const std::string json =
            fmt::format(R"({{"categories": [{{"id": "a", "url": "https://x.example/{}"}}]}})", end);
        // Unlike the ftp address above, these do not make the document fail: the category stays
        // and merely loses its URL.
        EXPECT_EQ(SettingsOf(json).TryGetSettings("a")->URL, "") << end;
    }
}

TEST(LocalLevelProvider, RepeatsLevelsBeyondItsPack) {
    const engine::Resources resources;
    // With 4 levels the pack's own indexes are 0 to 3, so asking for 4 gives a level with a lower
    // index, while a pack of 0 gives none even for 0.
    const LocalLevelProvider levels("Levels/Sets/6x6", 4, resources);
    EXPECT_EQ(levels.Get(3)->index, 3);
    EXPECT_LT(levels.Get(4)->index, 4);
    EXPECT_FALSE(LocalLevelProvider("", 0, resources).Get(0));
}

struct LevelSetRules : testing::Test {
    // Stops the clocks for the lifetime of a test. Noon keeps every start of a level on the same
    // day, which the count for today depends on.
    struct Clock {
        Clock() { engine::StopClocks(engine::DateTime(2025, 3, 17, 12).ToUtc().Ticks()); }
        ~Clock() { engine::ReleaseClocks(); }
    };

    // Plays one level from start to win. The time and mistakes are written first because the
    // record gets the same level object for both calls.
    void Win(std::int64_t seconds, int mistakes = 0) {
        level.time = seconds;
        level.mistakesCount = mistakes;
        record.Start(level);
        record.Win(level);
    }

    // Members are built in this order and destroyed in reverse: the clocks stand still before the
    // stage exists and run again only after it is gone, and the references below need the stage.
    Clock clock;
    core::ProjectStage stage;
    ILevelSet& set = *stage.Get<ILevelSetsManager>().FindByID("top_hardest");
    ILevelSetStatistics& record = set.Statistics();
    const LevelSetStatsKey key{"top_hardest"};
    LevelSetSnapshotProvider cloud{"top_hardest", stage.Get<data::IDatabase>()};
    model::LevelInfo level;
};

TEST_F(LevelSetRules, EveryPackIsAsLongAsItsSet) {
    for (ILevelSet* each : stage.Get<ILevelSetsManager>().Sets()) {
        const int count = each->Settings()->LevelsCount;
        // Indexes start at 0, so with count - 1 levels finished the current level is the last of
        // the set.
        each->Statistics().SetFinishedCount(count - 1);
        const auto last = each->GetCurrentLevel();
        ASSERT_TRUE(last) << each->ID();
        EXPECT_EQ(last->index, count - 1);
        EXPECT_EQ(last->complexityType, model::ComplexityType::Master);
        EXPECT_EQ(model::HasLives(*last)->MaxLives(), each->Settings()->LivesPerLevel);
    }
}

TEST_F(LevelSetRules, TheTotalsCountALevelOnlyWhenItIsWon) {
    Win(100);
    Win(80, 1);
    record.Start(level);
    const auto& totals = *stage.Get<statistics::IStatisticsManager>().Get<statistics::ILevelStatistics>();
    // The third start is still open, so the totals hold 2 while the record already holds 3. Two
    // wins of three starts round to 67 percent, and the mean time is (100 + 80) / 2 = 90.
    EXPECT_EQ(totals.StartedCount(), 2);
    EXPECT_EQ(record.StartedCount(key), 3);
    EXPECT_EQ(record.WinPercentage(), 67);
    EXPECT_EQ(record.BestTime(), 80);
    EXPECT_EQ(record.AverageTime(key), 90);
    EXPECT_EQ(record.PerfectWinsCount(), 1);
    EXPECT_FALSE(record.HasFreeLevels());
    EXPECT_TRUE(stage.Get<ILevelSetsManager>().FindByID("6x6")->Statistics().HasFreeLevels());

    // Starting again without a win closes the open level as a loss, which ends the streak of 2 but
    // leaves the best one.
    record.Start(level);
    EXPECT_EQ(record.CurrentStreak(key), 0) << "the level that was open counts as lost";
    EXPECT_EQ(record.BestStreak(), 2);
    EXPECT_EQ(record.StartedTodayCount(), 3);
    EXPECT_EQ(record.AttemptsCount(), 4);
}

TEST_F(LevelSetRules, AnUnreadableSaveGivesWayToTheNextLevel) {
    const engine::LogCapture log;
    Win(100);
    // One win makes index 1 the next level. The broken text must neither throw nor count as an
    // active level.
    set.Storage().LevelState.SetValue("{noise");
    const auto next = set.GetCurrentLevel();
    ASSERT_TRUE(next);
    EXPECT_EQ(next->index, 1);
    EXPECT_FALSE(set.HasActiveLevel());
    set.SaveLevel(next.get());
    EXPECT_THAT(set.Storage().LevelState.Value(), testing::HasSubstr(R"("level_set":"top_hardest")"));
    EXPECT_EQ(game::LevelSetOf(*set.GetCurrentLevel()), "top_hardest");
}

TEST_F(LevelSetRules, ARestoreDropsTheLevelInProgressButNotTheStreak) {
    Win(100);
    Win(200);
    data::Snapshot snapshot;
    cloud.Write(snapshot, nullptr);
    EXPECT_TRUE(snapshot.TryReadNested<double>("Statistics", "TopHardest", "AverageLevelTime"));
    EXPECT_EQ(LevelSetSnapshotProvider::Convert(snapshot, "top_hardest")->FinishedCount, 2);
    EXPECT_FALSE(LevelSetSnapshotProvider::Convert(snapshot, "6x6"));

    Win(10);
    record.Start(level);
    set.SaveLevel(set.GetCurrentLevel().get());
    // An empty snapshot changes nothing, and one with a negative best time is refused as a whole:
    // the saved level and the 3 finished ones are still there afterwards.
    cloud.Read(data::Snapshot(), nullptr);
    EXPECT_THROW(cloud.Read(data::Snapshot(snapshot).WriteNested("Statistics", "TopHardest", "BestLevelTime",
                                                                 std::int64_t{-1}),
                            nullptr),
                 std::invalid_argument);
    EXPECT_TRUE(set.HasActiveLevel());
    EXPECT_EQ(record.FinishedCount(), 3);

    cloud.Read(snapshot, nullptr);
    EXPECT_FALSE(set.HasActiveLevel());
    // The restored streak of 2 grows to 3. The restored mean is 150, and with the new 250 it
    // becomes 200, halfway between them.
    Win(250);
    EXPECT_EQ(record.CurrentStreak(key), 3);
    EXPECT_EQ(record.AverageTime(key), 200);
}

void FillLevelSets(app::Game& game) {
    model::LevelInfo level;
    level.time = 321;
    SetOf(game, "samurai").Statistics().Start(level);
    SetOf(game, "samurai").Statistics().Win(level);
    SetWins<"top_hardest", 120>(game);
}

// Writes one line for each set, including those that were not filled, so a change in any of these
// figures shows up in the text.
std::string DescribeLevelSets(app::Game& game) {
    std::string text;
    for (const ILevelSet* set : game.Services().Resolve<ILevelSetsManager>().Sets()) {
        ILevelSetStatistics& record = set->Statistics();
        text += fmt::format("{}: {} of {}, streak {}, best {} s, mean {} s, {} today\n", set->ID(),
                            record.FinishedCount(), record.AttemptsCount(), record.BestStreak(),
                            record.BestTime(), record.AverageTime({}), record.StartedTodayCount());
    }
    return text;
}

// The constructor runs during static initialisation, so no test here refers to this object.
const social::RoundTripPart LevelSetsPart("level_sets", FillLevelSets, DescribeLevelSets);

}  // namespace

}  // namespace levelsets
