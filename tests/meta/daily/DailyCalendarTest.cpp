/*
 * Moves the clock, wins or marks days and checks what the manager, the record, the trophies and
 * the storage make of it. A win marks its day, a full month brings a medal, and listeners hear of
 * the win after that. Later tests damage the medals or store values under old keys, which a new
 * storage object moves while it is constructed.
 */
#include "data/statistics/StatisticsStorage.h"
#include "engine/base/Log.h"
#include "game/level/DailyLevelComponent.h"
#include "meta/daily/DailyStage.h"

namespace daily {
namespace {

using DailyCalendar = DailyStage;
using engine::DateTime;

TEST_F(DailyCalendar, ItRunsFromTheFirstMonthToToday) {
    EXPECT_EQ(manager.FirstDay(), DayOf(2025, 3, 1));
    ASSERT_EQ(manager.GetAllAvailableMonths().size(), 1);
    EXPECT_EQ(manager.GetAllAvailableMonths()[0].MaxDayAvailable, 17);
    EXPECT_EQ(manager.GetAllAvailableMonths()[0].StartDayOfWeek, engine::DayOfWeek::Saturday);

    GoTo(2026, 2, 3);
    // March 2025 to February 2026 spans two years: ten months of 2025, then January and the
    // current month.
    const auto years = manager.GetAllYears();
    ASSERT_EQ(years.size(), 2);
    EXPECT_EQ(years[0].size(), 10);
    EXPECT_EQ(years[0][0].MaxDayAvailable, 31);
    EXPECT_TRUE(years[1].back().IsCurrentMonth);

    GoTo(2024, 6, 9);
    EXPECT_EQ(manager.FirstDay(), DayOf(2024, 6, 1)) << "the clock stands before the first session";

    stage.Get<data::IDatabase>().Get<statistics::StatisticsStorage>().FirstSession.SetValue(DateTime());
    EXPECT_LT(manager.GetAllAvailableMonths().size(), 1000) << "a damaged date gives no endless calendar";
}

TEST_F(DailyCalendar, ANewDayAndTodaysWinAreAnnouncedButOnlyANewDayIsUnvisited) {
    Load();
    engine::LogCapture log;
    engine::Owner listener;
    std::vector<std::int64_t> announced;
    // The throwing listener subscribes first, so the test fails if its exception keeps the next
    // listener from being called.
    manager.ChangeDayEvent.Subscribe(&listener,
                                     [](std::int64_t) { throw std::runtime_error("a bad listener"); });
    manager.ChangeDayEvent.Subscribe(&listener, [&](std::int64_t day) { announced.push_back(day); });
    storage.VisitedToday.SetValue(true);

    Win(today - 1);
    stage.Wait(0.1);
    EXPECT_TRUE(announced.empty());
    Win(today);
    stage.Wait(0.1);
    EXPECT_TRUE(storage.VisitedToday);
    GoTo(2025, 3, 18);
    stage.Wait(0.1);
    EXPECT_FALSE(storage.VisitedToday);
    // Yesterday's win adds nothing; today's win and the new day add one entry each.
    EXPECT_EQ(announced, (std::vector{today, today + 1}));
}

TEST_F(DailyCalendar, WinsAndLossesMakeTheRecord) {
    const DailyLevelsStatsKey key;
    Win(today, 312);
    Win(today - 1, 400, 1);
    EXPECT_EQ(record.BestTime(key), 312);
    // (312 + 400) / 2 = 356. The 1 passed with the second win keeps it from being perfect.
    EXPECT_EQ(record.AverageTime(key), 356);
    EXPECT_EQ(record.PerfectWinsCount(key), 1);

    record.Start(*manager.GetLevelInfoForDay(today - 2));
    record.Lose(*manager.GetLevelInfoForDay(today - 2));
    Win(today - 3, 250);
    EXPECT_EQ(record.BestTime(key), 250);
    EXPECT_EQ(record.CurrentStreak(key), 1);
    // The loss ended a streak of two, and the win after it began a new one.
    EXPECT_EQ(record.BestStreak(key), 2);

    record.Start(*manager.GetLevelInfoForDay(today - 4));
    record.Start(*manager.GetLevelInfoForDay(today - 5));
    // Three wins and two puzzles still open make 5; the lost one is not among them. 3 of 5 is 60
    // percent.
    EXPECT_EQ(record.StartedCount(key), 5);
    EXPECT_EQ(record.WinPercentage(key), 60);
    const auto& totals = *stage.Get<statistics::IStatisticsManager>().Get<statistics::ILevelStatistics>();
    EXPECT_EQ(totals.StartedCount(), 3) << "in the totals only a won puzzle counts as started";
    EXPECT_EQ(totals.FinishedCount(), 3);
}

TEST_F(DailyCalendar, APuzzleWithoutADayCountsButMarksNone) {
    const auto level = manager.GetLevelInfoForDay(today);
    game::SetDay(*level, -1);
    record.Win(*level);
    EXPECT_EQ(record.FinishedCount(), 1);
    EXPECT_TRUE(manager.DailyInfo().AllCompletedDays().empty());
}

TEST_F(DailyCalendar, TheLastOpenDayBringsTheMedalBeforeTheWinIsAnnounced) {
    GoTo(2025, 4, 4);
    Mark(DayOf(2025, 3, 2), DayOf(2025, 3, 31));
    EXPECT_EQ(Medals(), "");
    engine::Owner listener;
    std::string atTheWin;
    record.LevelCompleted.Subscribe(&listener, [&] { atTheWin = Medals(); });
    Win(DayOf(2025, 3, 1));
    // The medal bears the date of the clock, not that of the puzzle, and the listener already
    // finds it.
    EXPECT_EQ(atTheWin, "2025-03 on 2025-04-04; ");
    EXPECT_EQ(record.GetCompletedMonths(), 1);

    // March is full already, so completing one of its days again brings no second medal.
    manager.SetDayCompleted(DayOf(2025, 3, 9), true);
    EXPECT_EQ(trophies.GetTrophiesCount(), 1);
}

TEST_F(DailyCalendar, MissingOrUnreadableMedalsAreMadeFromTheMonths) {
    GoTo(2025, 5, 4);
    Mark(DayOf(2025, 3, 1), DayOf(2025, 4, 30));
    // The real claim dates are lost with the medals, so a rebuilt medal gets the last day of its
    // month.
    const std::string rebuilt = "2025-03 on 2025-03-31; 2025-04 on 2025-04-30; ";
    trophies.ClearTrophies();
    Load();
    EXPECT_EQ(Medals(), rebuilt);

    for (const char* text : {"", "noise", "{}", R"({"_saves":[{"_day":99999999999,"_claimTime":0}]})"}) {
        engine::LogCapture log;
        storage.Trophies.SetValue(text);
        // The day is complete already, but setting it again makes the stored text be read, the
        // failure be logged once and the medals be rebuilt.
        manager.SetDayCompleted(DayOf(2025, 4, 30), true);
        EXPECT_EQ(Medals(), rebuilt) << text;
        EXPECT_EQ(log.Count(engine::LogKind::Exception) + log.Count(engine::LogKind::Error), 1) << text;
    }
}

TEST_F(DailyCalendar, ValuesOfOlderReleasesMoveToTheirNewKeys) {
    auto& values = stage.Get<data::IStorage>();
    storage.IsUnlocked.SetValue(true);
    EXPECT_FALSE(DailyStorage(values).IsTutorialShown)
        << "a player of this release has yet to see the pointer";
    // Without this key the values look like those of an older release, and the storage made from
    // them below has the tutorial as shown.
    storage.IsTutorialShown.DeleteValue();
    values.SetData<int>("level_started_st_db.Daily", 9);
    values.SetData<std::int64_t>("level_finished_st_db.Daily", 7);
    values.SetData<std::string>("average_time_array_st_db.Daily", "300;200");
    values.SetData<int>("medium_asterix_0_index_level_db", 12);
    values.SetData<int>("expert_girandole_0_last_index_level_db", 4);

    const DailyStorage migrated(values);
    EXPECT_TRUE(migrated.IsTutorialShown);
    EXPECT_EQ(migrated.FinishedLevelsCount.Value(), 7);
    // Nine started less seven finished leaves two active.
    EXPECT_EQ(migrated.ActiveLevelsCount.Value(), 2);
    EXPECT_EQ(migrated.LevelTimesArray.Value(), "300;200");
    EXPECT_EQ(values.GetData<int>("medium_asterisk_0_index_level_db"), 12);
    EXPECT_EQ(values.GetData<int>("expert_girandola_0_last_index_level_db"), 4);
    for (const char* old :
         {"level_started_st_db.Daily", "level_finished_st_db.Daily", "medium_asterix_0_index_level_db"}) {
        EXPECT_FALSE(values.HasKey(old)) << old;
    }
}

}  // namespace
}  // namespace daily
