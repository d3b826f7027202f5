/*
 * Wins daily puzzles and adds points, then compares an achievement's earned stages and whole
 * progress as one short text. The record test also follows the points through a restart, a new day
 * and a cloud sync.
 */
#include <fmt/format.h>

#include "data/statistics/IGeneralStatistics.h"
#include "features/collections/achievements/IAchievementsManager.h"
#include "meta/daily/DailyStage.h"
#include "meta/daily/rewards/DailyAchievementHandlers.h"

namespace daily {
namespace {

struct DailyAchievements : DailyStage {
    DailyAchievements() {
        for (auto* handler : stage.services.ResolveAll<achievements::IAchievementsHandler>()) {
            achievements.AddHandler(*handler);
        }
        achievements.Init();
    }

    // Returns a text such as "stage 1, 320".
    std::string StateOf(const char* id) {
        const auto achievement = achievements.GetAchievement(id);
        return fmt::format(
            "stage {}, {}", achievement->EarnedStages(),
            achievement->GetComponent<achievements::ProgressAchievementState>()->WholeProgress());
    }
    achievements::IAchievementsManager& achievements = stage.Get<achievements::IAchievementsManager>();
    statistics::IGeneralStatistics& points =
        *stage.Get<statistics::IStatisticsManager>().Get<statistics::IGeneralStatistics>();
};

TEST_F(DailyAchievements, TheTenthWinIsTheFirstStage) {
    // The wins fall on ten different days, going back from today: nine leave stage 0 and the tenth
    // earns stage 1.
    for (int i = 0; i < 9; ++i) Win(today - i);
    EXPECT_EQ(StateOf("daily_sudoku"), "stage 0, 9");
    Win(today - 9);
    EXPECT_EQ(StateOf("daily_sudoku"), "stage 1, 10");
}

TEST_F(DailyAchievements, TheRecordCountsOnlyWhatWasEarnedToday) {
    points.AddPoints(250);
    points.AddPoints(-50);
    achievements.Save();
    achievements.Dispose();
    achievements.Init();
    // 250 - 50 = 200 outlasts saving, disposal and a new Init, so the day's points must be stored.
    EXPECT_EQ(StateOf("daily_record"), "stage 0, 200");

    stage.Wait(1.5);
    GoTo(2025, 3, 18);
    stage.Wait(1.5);
    points.AddPoints(150);
    // The 200 points belong to the day before and no longer count.
    EXPECT_EQ(StateOf("daily_record"), "stage 0, 150");

    DailyRecordAchievementHandler* handler = nullptr;
    for (auto* each : stage.services.ResolveAll<data::IRemoteStorageSyncListener>()) {
        if (!handler) handler = dynamic_cast<DailyRecordAchievementHandler*>(each);
    }
    handler->OnWillSync();
    // Points that arrive between the two sync calls are not taken as earned today, so the 90,000
    // are left out: 150 + 150 = 300, enough for stage 1.
    points.AddPoints(90'000);
    handler->OnRemoteStorageSynced();
    points.AddPoints(150);
    EXPECT_EQ(StateOf("daily_record"), "stage 1, 300");
}

}  // namespace
}  // namespace daily
