/*
 * Tests the achievement handlers, the loader and the snapshot providers with the game's own
 * services. A test changes statistics or raises their events, then compares the ids reported by
 * the manager and the progress kept in the achievements. The cloud tests add a provider to the
 * same fixture and pass it snapshots between the calls of a sync listener.
 */
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "data/snapshot/Snapshot.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Log.h"
#include "features/collections/achievements/AchievementSteps.h"
#include "features/collections/achievements/AchievementsLoader.h"
#include "features/collections/achievements/AchievementsStage.h"
#include "features/collections/achievements/FavoriteAchievementsService.h"
#include "features/collections/achievements/NewAchievementsVersionInfo.h"
#include "features/collections/achievements/handlers/CollectorAchievementHandler.h"
#include "features/collections/achievements/handlers/LevelAchievementHandlers.h"
#include "features/collections/achievements/handlers/RankAchievementHandler.h"
#include "features/collections/achievements/handlers/TimeOfDayAchievementsHandler.h"
#include "features/collections/achievements/saving/AchievementsCloudSave.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"
#include "features/collections/ranks/RankConfig.h"

namespace achievements {
namespace {

// The game's services with a registry that has only the handlers a test gives it.
struct AchievementHandlers : testing::Test, core::ProjectStage {
    // Subscribes before Init, so that a report made during the first count would be caught as
    // well. The tests of silent catching up rely on this when they expect an empty text.
    void Start(IAchievementsHandler& handler) {
        manager.Completed.Subscribe(&owner, [this](const AchievementPtr& one) { reported += one->Id + " "; });
        manager.AddHandler(handler);
        manager.Init();
    }
    int ProgressOf(const char* id) const {
        return manager.GetAchievement(id)->GetComponent<ProgressAchievementState>()->WholeProgress();
    }

    IAchievementsManager& manager = Get<IAchievementsManager>();
    statistics::IStatisticsManager& stats = Get<statistics::IStatisticsManager>();
    AchievementsStorage& storage = Get<data::IDatabase>().Get<AchievementsStorage>();
    AchievementsStage::Clock clock;
    engine::Owner owner;
    std::string reported;
};

TEST_F(AchievementHandlers, LarkAndOwlCountTheWinsOfTheirHours) {
    TimeOfDayAchievementsHandler handler(stats, clock);
    Start(handler);
    // The times lie on both sides of the edges. The lark gets its two wins here, while only one of
    // 19:59, 20:00 and 0:00 counts for the owl, whose second win is the one at 23:59 below.
    for (const auto& [hour, minute] :
         {std::pair{5, 59}, {6, 0}, {9, 59}, {10, 0}, {19, 59}, {20, 0}, {0, 0}}) {
        clock.now = {2025, 3, 5, hour, minute};
        stats.Get<statistics::ILevelStatistics>()->LevelCompleted.Raise();
    }
    EXPECT_EQ(reported, "sudoku_lark ");
    // The frame writes the changes, and Dispose and Init then load them again. The owl's first win
    // gets past this point only through the storage.
    Wait(0.02);
    manager.Dispose();
    manager.Init();
    clock.now = {2025, 3, 5, 23, 59};
    stats.Get<statistics::ILevelStatistics>()->LevelCompleted.Raise();
    EXPECT_EQ(reported, "sudoku_lark sudoku_owl ");
    EXPECT_EQ(ProgressOf("sudoku_lark"), 2);
    EXPECT_EQ(ProgressOf("sudoku_owl"), 2);
}

TEST_F(AchievementHandlers, TheThirdRankIsTheFirstStage) {
    RankAchievementHandler handler(stats, Get<ranks::RankConfig>(), clock);
    Start(handler);
    // With 599 points nothing is reported; the next one makes 600 and completes the first stage.
    stats.Get<statistics::IGeneralStatistics>()->AddPoints(599);
    EXPECT_EQ(reported, "");
    stats.Get<statistics::IGeneralStatistics>()->AddPoints(1);
    EXPECT_EQ(reported, "rank ");
    EXPECT_FALSE(manager.GetAchievement("rank")->HasComponent<ProgressAchievementState>());
}

TEST_F(AchievementHandlers, MasterCountsItsOwnLevelsAndIsCompletedAnewAtEachStart) {
    // The counts are there before Start, so the handler finds them at Init and completes the
    // achievement without a report. The 50 easy levels must not be added to the 200.
    auto& finished = Get<data::IDatabase>().Get<statistics::StatisticsStorage>().LevelFinishedCount;
    finished.Set(model::ComplexityType::Easy, 50);
    finished.Set(model::ComplexityType::Master, 200);
    MasterAchievementHandler handler(stats, clock);
    Start(handler);
    EXPECT_EQ(ProgressOf("master"), 200);
    manager.Save();
    manager.Dispose();
    // Nine days pass between the two starts, so the timestamp shows that the completion belongs to
    // the second Init and was not taken from the saved state.
    clock.now = clock.now.AddDays(9);
    manager.Init();
    EXPECT_TRUE(manager.IsAchievementCompleted("master"));
    EXPECT_EQ(manager.GetAchievement("master")->GetTimestamp(), clock.now);
    EXPECT_EQ(reported, "");
}

TEST_F(AchievementHandlers, TheCollectorAddsUpAllFeatures) {
    // The list stays empty while the count says 2, so the sum can only come from the counts.
    struct Shelf final : trophies::ITrophyProvider {
        trophies::TrophyList GetTrophies() const override { return {}; }
        int GetTrophiesCount() const override { return count; }
        int count = 2;
    } cups, medals;
    engine::All<trophies::ITrophyProvider> providers;
    providers.assign({&cups, &medals});
    CollectorAchievementHandler handler(providers, clock);
    Start(handler);
    // Two shelves of 2 make 4, and this one makes 5, the first stage. The count is raised before
    // the trophy is granted, so that a recount caused by the grant finds it.
    ++medals.count;
    medals.GrantTrophy();
    EXPECT_EQ(reported, "collector ");
}

TEST_F(AchievementHandlers, AnUpdateAnnouncesAchievementsOnlyIfItBringsSome) {
    // An earlier version and past sessions alone do not turn the announcement on, as no new
    // achievements are listed yet.
    Get<data::IStorage>().SetData<std::string>("app_last_launch_version", "1.4");
    Get<data::IDatabase>().Get<statistics::StatisticsStorage>().SessionsCount.SetValue(5);
    const engine::All<IAchievementsHandler> none;
    const auto loader = services.Create<AchievementsLoader>(manager, none);
    loader->OnAppLoaded();
    EXPECT_FALSE(storage.ShowNewAchievements);

    // The list has to reach the version info before the loader runs again, because the same call
    // now has to find samurai there.
    Get<AchievementsConfig>().NewAchievements = {"samurai"};
    NewAchievementsVersionInfoProvider(Get<AchievementsConfig>()).WriteVersionInfo(Get<core::IVersionInfo>());
    loader->OnAppLoaded();
    EXPECT_TRUE(storage.ShowNewAchievements);
    EXPECT_TRUE(IsNewAchievement(Get<core::IVersionInfo>(), "samurai"));
}

struct AchievementsCloud : AchievementHandlers {
    // Restores the snapshot as the cloud save does when the cloud's progress wins.
    void Restore(const data::Snapshot& snapshot) {
        // The listener hears of the sync before the read and of its outcome afterwards. A
        // JsonError ends in OnSyncFailed, so that the registry goes on with what was stored
        // before.
        AchievementsSyncListener listener(manager);
        listener.OnWillSync();
        try {
            provider->Read(snapshot, nullptr);
            listener.OnRemoteStorageSynced();
        } catch (const engine::JsonError&) {
            listener.OnSyncFailed();
        }
    }
    static data::Snapshot WithState(const char* text) {
        return data::Snapshot().WriteNested("Achievements", "State", text);
    }

    std::unique_ptr<AchievementsSnapshotProvider> provider = services.Create<AchievementsSnapshotProvider>();
};

TEST_F(AchievementsCloud, ASnapshotReplacesOrDeletesThemButABadOneCostsNothing) {
    // Start is not called here, so the owl is at first known to the storage alone. The snapshot
    // holds a component of an unknown kind, which makes the read fail, and the owl must be in the
    // registry afterwards.
    Get<IAchievementsStorage>().Save(AchievementsSaveState{{AtStage("sudoku_owl", 3)}});
    Restore(WithState(R"({"Achievements":[{"Id":"a","Components":[{"$Type":"new"}]}]})"));
    ASSERT_TRUE(manager.GetAchievement("sudoku_owl")) << "also before the registry was first loaded";
    EXPECT_FALSE(storage.TutorialShown);

    // A readable snapshot replaces the whole state: the owl is gone, and safety arrives without
    // being dirty although its text has a notification. The tutorial now counts as shown.
    Restore(WithState(
        R"({"Achievements":[{"Id":"safety","Status":3,"Components":[{"$Type":"notification"}]}]})"));
    EXPECT_FALSE(manager.GetAchievement("sudoku_owl"));
    EXPECT_FALSE(manager.GetAchievement("safety")->IsDirty());
    EXPECT_TRUE(storage.TutorialShown);
    data::Snapshot uploaded;
    provider->Write(uploaded, nullptr);
    EXPECT_TRUE(provider->Convert(uploaded)->State.GetAchievement("safety"));

    // A snapshot without achievements removes the stored state instead of leaving the old one.
    Restore({});
    EXPECT_FALSE(storage.State.HasValue());
}

TEST_F(AchievementsCloud, EmptySlotsKeepTheirPlace) {
    const auto favorites = services.Create<AchievementsFavoriteSnapshotProvider>();
    data::Snapshot snapshot;
    // The entry that is not a text becomes "none", so collector remains the third.
    snapshot.WriteNested("Achievements", "Favorite", data::SnapshotList{"rank", true, "collector"});
    favorites->Read(snapshot, nullptr);
    // Unlike the state above, the favorites are left as they were by an empty snapshot.
    favorites->Read({}, nullptr);
    EXPECT_EQ(storage.FavoriteAchievements.Value(), "rank,none,collector,");
    favorites->Write(snapshot, nullptr);
    // The comma at the end of the stored text does not turn into a fourth id.
    EXPECT_EQ(favorites->Convert(snapshot)->AchievementsIds,
              (std::vector<std::string>{"rank", "none", "collector"}));
}

}  // namespace
}  // namespace achievements
