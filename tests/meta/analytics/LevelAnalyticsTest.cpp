/*
 * Drives the level event, the analytics sender and the statistics in one container and compares
 * the text they report. A recording manager is bound as the place for reports, so events gather in
 * one string, which a test takes and empties before its next step. Some tests call the level event
 * for starts, losses and wins; others tell the sender of finished games and grids. A win has to be
 * in the statistics before the sender hears of it, because milestones go by counts.
 */
#include <gtest/gtest.h>

#include "TempFolder.h"
#include "core/time/TimeProvider.h"
#include "data/FixedConfig.h"
#include "data/settings/DifficultySettings.h"
#include "data/statistics/StatisticsStorage.h"
#include "data/storage/DatabaseManager.h"
#include "data/storage/PreferencesStorage.h"
#include "engine/async/FrameLoop.h"
#include "engine/base/Text.h"
#include "engine/data/preferences/Preferences.h"
#include "game/Playing.h"
#include "game/booster/Booster.h"
#include "game/booster/IBoosterController.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/LevelSetLevelComponent.h"
#include "game/tutorial/TutorialLevelComponents.h"
#include "meta/analytics/CompletedLevelsEvents.h"
#include "meta/analytics/GameAnalyticsSender.h"
#include "meta/analytics/LevelEvent.h"
#include "meta/analytics/LevelRangeAdRevenueSettings.h"
#include "meta/levelsets/FakeLevelSets.h"
#include "meta/statistics/CoreLevelStatistics.h"
#include "meta/statistics/GeneralStatistics.h"
#include "meta/statistics/LevelStatisticsAggregator.h"
#include "meta/statistics/StatisticsManager.h"
#include "sdk/ads/MaxSdk.h"
#include "services/ads/AdsStorage.h"
#include "services/ads/IAdRevenuePaidEvent.h"
#include "tools/gallery/ListedEvents.h"

using namespace statistics;

namespace meta {
namespace {

using model::ComplexityType;

// Writes down what is reported: the name and all parameters, and user properties as "name=value".
struct Reports final : analytics::IAnalyticsManager {
    void Report(const analytics::EventData& event) override { log += event.Key + event.ToJson() + "\n"; }
    void Report(const analytics::UserPropertyData& property) override {
        log += property.Key + "=" + analytics::ToText(property.Value) + "\n";
    }
    std::string log;
};

struct NoBooster final : game::IBoosterController {
    bool Enabled() const override { return false; }
    std::shared_ptr<const game::Booster> Booster() const override { return nullptr; }
};

class LevelAnalyticsTest : public testing::Test {
protected:
    LevelAnalyticsTest() {
        playing.level->index = 7;
        playing.level->startCount = 1;
        playing.level->price = model::LevelPrice::Free;
        // The fixture's own object is bound, not one that the container makes, because the tests
        // read its log directly.
        container.BindInstance(reports).As<analytics::IAnalyticsManager>();
        container.BindInstance(preferences);
        container.Bind<analytics::AnalyticEvents>();
        container.Bind<data::DatabaseManager>().As<data::IDatabase>();
        container.Bind<data::PreferencesStorage>().As<data::IStorage>();
        container.Bind<ads::AdsStorage>().As<data::ISaveSource>().AsSelf();
        container.Bind<StatisticsStorage>().As<data::ISaveSource>();
        container.Bind<CoreLevelStatistics>()
            .As<IStatisticsProvider, IAggregatedStatistics<ILevelStatistics>, ICoreLevelStatistics>();
        container.Bind<core::DefaultTimeProvider>()
            .With(engine::CancellationToken())
            .As<core::ITimeProvider>();
        container.Bind<GeneralStatistics>().As<IStatisticsProvider>();
        container.Bind<LevelStatisticsAggregator>().As<IStatisticsProvider>();
        container.Bind<StatisticsManager>().As<IStatisticsManager>();
        container.Bind<ui::ListedEvents>().As<core::IReadOnlyEventsContainer>();
        container.Bind<NoBooster>().As<game::IBoosterController>();
        container.Bind<ads::IAdRevenuePaidEvent>();
        container.Bind<levelsets::FakeLevelSets>().As<levelsets::ILevelSetsManager>();
        container.Bind<data::FixedConfig<data::DifficultySettings>>()
            .As<data::IConfigProvider<data::DifficultySettings>>();
        container.BindInstance(range).As<data::IConfigProvider<LevelRangeAdRevenueSettings>>();
        container.Bind<LevelEvent>().As<game::ILevelEvent>();
        container.Bind<GameAnalyticsSender>();
        container.Resolve<data::IDatabase>().AddSource(container.Resolve<ads::AdsStorage>());
    }

    std::string TakeLog() { return std::exchange(reports.log, {}); }
    // Returns what is reported of a win, without the level's own events.
    std::string Win(ComplexityType difficulty) {
        playing.level->complexityType = difficulty;
        // The win is recorded first so that the sender counts it: the very first call already
        // yields complete_easy_1_lvl. TakeLog then drops what was reported up to here.
        container.Resolve<ICoreLevelStatistics>().Win(*playing.level);
        TakeLog();
        container.Resolve<GameAnalyticsSender>().OnGameCompleted(playing.state, true);
        std::string names;
        for (const std::string& line : engine::Split(TakeLog(), "\n")) {
            // A kept line gets a trailing space, which is why the expected texts end in one. A win
            // without a milestone gives an empty string.
            if (line.starts_with("complete_") || line.starts_with("level_range")) names += line + " ";
        }
        return names;
    }

    // The order of the members matters. The preferences open a file inside the folder, so the
    // folder comes first. Destruction runs backwards, so the container goes before the reports,
    // range and preferences that were bound to it.
    TempFolder folder;
    engine::FrameLoop loop;
    engine::Preferences preferences{folder / "prefs.db"};
    Reports reports;
    data::FixedConfig<LevelRangeAdRevenueSettings> range;
    game::Playing playing{"two"};
    engine::Container container;
};

TEST_F(LevelAnalyticsTest, TheLifeOfALevelIsReportedByItsKind) {
    model::LevelInfo& level = *playing.level;
    auto& event = container.Resolve<game::ILevelEvent>();
    container.Resolve<ICoreLevelStatistics>().Start(level);
    level.Open();
    // An ordinary start gives two lines: a level event with its details nested under start, and a
    // flat puzzle_started. The start number and the method "free" come from the values set in the
    // fixture.
    event.Start(level, nullptr);
    const std::string started =
        R"("difficulty":"Easy","game_mode":"common","level_id":7,"reward_points":50,"method":"free",)"
        R"("open_number":1,"start_number":1)";
    EXPECT_EQ(TakeLog(), R"(level{"start":{"id":"7","level_number":0,"difficulty":"Easy","version":"0"}})"
                         "\npuzzle_started{" +
                             started + "}\n");
    level.time = 90;
    event.Lose(level);
    EXPECT_EQ(
        TakeLog(),
        R"(level{"lose":{"id":"7","level_number":0,"difficulty":"Easy","version":"0","step_number":1},"time":90})"
        "\n");
    // The same level reported 50 reward points at its start; with this booster a new game reports
    // 100.
    const game::Booster booster({}, nullptr, 1);
    event.NewGame(level, &booster);
    EXPECT_TRUE(TakeLog().contains(R"("reward_points":100)"));

    const auto ofSet = model::MakeLevel("nine");
    ofSet->time = 90;
    ofSet->AddComponent(std::make_shared<game::LevelSetLevelComponent>("samurai"));
    // The name of the set replaces both difficulty and game mode, and the event becomes
    // category_level. The count is 0 because reporting a win does not record it, and this test
    // passes no win to the statistics.
    event.Win(*ofSet, nullptr);
    const std::string won = TakeLog();
    EXPECT_TRUE(won.starts_with(
        "total_levels_completed{\"count\":0}\ncategory_level"
        R"({"samurai":{"complete":{"id":"0","level_number":3,"version":"0"}},"time":90,"points":70})"
        "\npuzzle_completed{\"difficulty\":\"samurai\",\"game_mode\":\"samurai\""))
        << won;
    event.PartCompleted(*ofSet, 2);
    EXPECT_EQ(TakeLog(), "category_level{\"samurai\":{\"complete_level_part\":2}}\n");
}

TEST_F(LevelAnalyticsTest, TutorialsAndBattlesHaveTheirOwnRules) {
    const auto tutorial = model::MakeLevel("six");
    tutorial->AddComponent(std::make_shared<game::Tutorial6X6LevelComponent>());
    auto& event = container.Resolve<game::ILevelEvent>();
    event.Start(*tutorial, nullptr);
    event.Lose(*tutorial);
    event.Win(*tutorial, nullptr);
    const std::string log = TakeLog();
    // Three calls leave two lines, while the start of an ordinary level leaves two by itself: here
    // no level line comes before puzzle_started.
    EXPECT_EQ(std::ranges::count(log, '\n'), 2) << log;
    EXPECT_TRUE(log.starts_with("puzzle_started{\"difficulty\":\"tutorial_6x6\"")) << log;

    const auto lost = model::MakeLevel("nine");
    lost->AddComponent(std::make_shared<game::BattleLevelComponent>());
    // AddComponent gives access to the added component, so the result is set in place. Leaving the
    // battle is then told as a loss with the reason "leave".
    lost->AddComponent(std::make_shared<game::BattleResultLevelComponent>()).WinType =
        game::BattleWinType::Leave;
    event.Lose(*lost);
    const std::string battleLog = TakeLog();
    EXPECT_TRUE(battleLog.starts_with("battle{\"complete\":{")) << battleLog;
    EXPECT_TRUE(battleLog.contains(R"("result":{"lose":"leave"}},"time":0})")) << battleLog;
    EXPECT_TRUE(battleLog.contains(R"("result":"lose")")) << battleLog;
}

TEST_F(LevelAnalyticsTest, MilestonesAreReportedAtTheirCounts) {
    EXPECT_EQ(Win(ComplexityType::Easy), "complete_lvl_0{} complete_easy_1_lvl{} ");
    EXPECT_EQ(Win(ComplexityType::Easy), "");
    for (int i = 0; i < 4; ++i) Win(ComplexityType::Medium);
    // Seven wins are in by now, two of them Easy, yet the three group events for 5 fire here, so
    // Easy wins are not part of those groups.
    EXPECT_EQ(Win(ComplexityType::Medium),
              "complete_medium_5_lvl{} complete_mhe_5{} complete_mh_5{} complete_mhema_5{} ");
    for (int i = 0; i < 4; ++i) Win(ComplexityType::Master);
    // Five Medium and five Master wins make 10 for mhema. The other groups reach 5 through Master
    // wins alone; had they counted Medium, they would have fired at the fifth Medium win.
    EXPECT_EQ(Win(ComplexityType::Master),
              "complete_mhema_10{} complete_hema_5{} complete_ema_5{} complete_ma_5{} ");
}

TEST_F(LevelAnalyticsTest, TheIncomeFromAdsIsReportedOnceAndByRanges) {
    auto& storage = container.Resolve<ads::AdsStorage>();
    range.settings.Parse(R"({"enabled":true,"range_start":5,"range_size":5})");
    // The first range holds levels 0 to 4 and is reported at the fifth win, so four wins stay
    // silent about it.
    for (int i = 0; i < 4; ++i) EXPECT_FALSE(Win(ComplexityType::Hard).contains("range"));
    // Set before the win that closes the range, so that it belongs to that range. It also stays
    // just below the 0.15 used further down.
    storage.TotalAdRevenue.SetValue(0.149);
    EXPECT_TRUE(
        Win(ComplexityType::Hard)
            .contains(R"(level_range_ad_revenue{"level_range_start":0,"level_range_end":4,"revenue":0.149)"));
    for (int i = 0; i < 4; ++i) EXPECT_FALSE(Win(ComplexityType::Hard).contains("range"));
    // The tenth win closes the next range. The total is still 0.149, but a range reports what was
    // added since the one before, hence 0.0.
    EXPECT_TRUE(
        Win(ComplexityType::Hard).contains(R"("level_range_start":5,"level_range_end":9,"revenue":0.0)"));
    // These bring the wins to 15, enough for the milestone, but the revenue still falls short.
    for (int i = 0; i < 5; ++i) EXPECT_FALSE(Win(ComplexityType::Hard).contains("ad_revenue_015"));

    // Revenue from an ad can be the last condition that the event was waiting for.
    storage.TotalAdRevenue.SetValue(0.15);
    // No win happens here; the paid event alone makes the milestone be checked again. The expected
    // text has 32 characters, and more may follow it.
    container.Resolve<ads::IAdRevenuePaidEvent>().AdRevenuePaid.Raise(ads::AdTypes::Rewarded, {});
    EXPECT_EQ(TakeLog().substr(0, 32), "complete_mhe_15_ad_revenue_015{}");
    EXPECT_FALSE(Win(ComplexityType::Hard).contains("ad_revenue_015"));
}

TEST_F(LevelAnalyticsTest, PartsAreNumberedAsTheyLie) {
    auto& sender = container.Resolve<GameAnalyticsSender>();
    sender.OnGameStarted(playing.state);
    // Grid 1 is finished first and is still part 2: the number is the grid's position plus one,
    // not the order of solving.
    for (const int grid : {1, 0}) {
        playing.state.GridCompleted.Raise(playing.level->AllGrids()[static_cast<std::size_t>(grid)][0]);
        EXPECT_EQ(TakeLog(), "level{\"complete_level_part\":" + std::to_string(grid + 1) + "}\n");
    }
    sender.OnGameStopped(playing.state);
    playing.state.GridCompleted.Raise(playing.Grid()[0]);
    EXPECT_EQ(TakeLog(), "");
}

}  // namespace
}  // namespace meta
