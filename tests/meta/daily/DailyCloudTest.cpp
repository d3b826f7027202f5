/*
 * Writes daily progress into snapshots, reads snapshots back and checks what the device keeps.
 * Completed days travel as a list of dates, and medals are worked out from them, while times and
 * other record values go through a separate statistics provider. The finished count follows the
 * days once OnRemoteStorageSynced is called, so tests that check it call that after Read. The last
 * functions fill a game with years of wins and describe it for a round trip.
 */
#include <fmt/format.h>

#include "data/snapshot/Snapshot.h"
#include "data/snapshot/SnapshotAggregator.h"
#include "meta/daily/DailyStage.h"
#include "meta/daily/DailySteps.h"
#include "meta/daily/cloud/DailySnapshotProvider.h"
#include "meta/daily/cloud/DailyStatisticsSnapshotProvider.h"
#include "social/cloud/RoundTrip.h"

namespace daily {
namespace {

using data::Snapshot;
using data::SnapshotList;

struct DailyCloud : DailyStage {
    static Snapshot WithDays(std::initializer_list<std::pair<std::int64_t, std::int64_t>> stretches) {
        SnapshotList days;
        // Both ends of a stretch are included. The pair is a copy, so its first half can serve as
        // the counter. Without stretches an empty list is written.
        for (auto [day, last] : stretches) {
            for (; day <= last; ++day)
                days.emplace_back(engine::ToDateTimeFromGlobalDay(day).ToText("dd_MM_yyyy"));
        }
        return Snapshot().WriteNested("Progression", "DailyLvls", days);
    }
    Snapshot Written() {
        Snapshot snapshot;
        days.Write(snapshot, nullptr);
        return snapshot;
    }
    DailySnapshotProvider& days = stage.Get<DailySnapshotProvider>();
    DailyStatisticsSnapshotProvider statistics{stage.Get<data::IDatabase>()};
};

TEST_F(DailyCloud, AllWonDaysAreWrittenWhateverTheClockSays) {
    EXPECT_TRUE(Written().Data->empty()) << "the feature is not open";
    storage.IsUnlocked.SetValue(true);
    Win(DayOf(2025, 3, 9));
    Win(DayOf(2025, 3, 5));
    GoTo(2024, 3, 17);
    // The days come out in date order though they were won in reverse, and a clock set before them
    // hides none.
    EXPECT_EQ(*Written().TryReadNested<SnapshotList>("Progression", "DailyLvls"),
              (SnapshotList{"05_03_2025", "09_03_2025"}));

    DailySnapshotComparer comparer(manager.DailyInfo());
    // The number of days decides, not which days they are: three against two gives 1, one against
    // two gives -1. A snapshot without the list counts as equal.
    EXPECT_EQ(comparer.CompareTo(WithDays({{10, 12}})), 1);
    EXPECT_EQ(comparer.CompareTo(Written()), 0);
    EXPECT_EQ(comparer.CompareTo(WithDays({{10, 10}})), -1);
    EXPECT_EQ(comparer.CompareTo(Snapshot()), 0);
}

TEST_F(DailyCloud, ACopyReplacesDaysAndMedals) {
    GoTo(2025, 5, 20);
    Mark(DayOf(2025, 3, 2), DayOf(2025, 3, 31));
    Mark(DayOf(2025, 4, 1), DayOf(2025, 4, 30));
    manager.GetLevelInfoForDay(DayOf(2025, 5, 1));
    manager.GetLevelInfoForDay(DayOf(2025, 5, 2));

    // The copy has the one day of March that the device lacks, but not the last. It also has wild dates.
    const std::int64_t last = DayOf(9999, 12, 31);
    days.Read(WithDays({{0, 0},
                        {DayOf(2025, 2, 1), DayOf(2025, 3, 30)},
                        {DayOf(2025, 5, 1), DayOf(2025, 5, 1)},
                        {last, last}}),
              nullptr);
    // The copy lacks 31 March and the whole of April, so those medals go. February is full, and
    // its medal gets the date of the clock.
    EXPECT_EQ(Medals(), "2025-02 on 2025-05-20; ");
    // 28 days of February, 30 of March and three single days; the wild dates are kept as completed
    // days.
    EXPECT_EQ(manager.DailyInfo().AllCompletedDays().size(), 28 + 30 + 3);
    EXPECT_FALSE(manager.DailyInfo().HasData(DayOf(2025, 5, 1)));
    EXPECT_TRUE(manager.DailyInfo().HasData(DayOf(2025, 5, 2)));
    EXPECT_TRUE(storage.IsUnlocked && storage.IsTutorialShown && !storage.ShowHowToPlay);

    dynamic_cast<DailyManager&>(manager).OnRemoteStorageSynced();
    EXPECT_EQ(record.FinishedCount(), 61);
    // The 61 wins and the puzzle of 2 May, which is still open because the copy has no win for
    // that day.
    EXPECT_EQ(record.StartedCount({}), 62);
    EXPECT_EQ(record.GetCompletedMonths(), 1);

    // This flag makes even begun puzzles go, which the plain read above kept.
    days.Read(WithDays({}).Write("!ForceLoad", true), nullptr);
    EXPECT_FALSE(manager.DailyInfo().HasData(DayOf(2025, 5, 2))) << "somebody else has begun that puzzle";
}

TEST_F(DailyCloud, ACopyWithBadOrRepeatedDaysGivesItsGoodOnesAndWinsOnlyOnce) {
    const Snapshot copy =
        Snapshot().WriteNested("Progression", "DailyLvls",
                               SnapshotList{"01_03_2025", "31_02_2025", true, "02_03_2025", "01_03_2025"});
    DailySnapshotComparer comparer(manager.DailyInfo());
    EXPECT_EQ(comparer.CompareTo(copy), 1);
    days.Read(copy, nullptr);
    EXPECT_EQ(manager.DailyInfo().AllCompletedDays(), (std::set{DayOf(2025, 3, 1), DayOf(2025, 3, 2)}));
    // Counted raw, the five entries would still outdo the two days kept. Distinct real dates make
    // it two against two.
    EXPECT_EQ(comparer.CompareTo(copy), 0);
}

TEST_F(DailyCloud, ABadCopyChangesNothing) {
    Win(today, 200);
    Snapshot copy;
    statistics.Write(copy, nullptr);
    copy.WriteNested("Statistics", "Daily", "BestTime", std::int64_t{1});
    copy.WriteNested("Statistics", "Daily", "WinsNoMistakes", std::int64_t{-5});
    copy.WriteNested("Progression", "DailyLvls", SnapshotList{"31_02_2025"});
    days.Read(copy, nullptr);
    // The negative count makes the whole read throw, and the best time of 1 beside it is not taken
    // either, so 200 stays.
    EXPECT_ANY_THROW(statistics.Read(copy, nullptr));
    days.Read(Snapshot(), nullptr);
    statistics.Read(Snapshot(), nullptr);
    EXPECT_EQ(manager.DailyInfo().AllCompletedDays(), std::set{today});
    EXPECT_EQ(record.BestTime(), 200);
}

TEST_F(DailyCloud, ACopyWithoutDailyPuzzlesLeavesNoBestTimeThatCannotBeBeaten) {
    // Taken before the feature is open, so it has no list of days. Reading it leaves yesterday's
    // win in place, which is why two wins are counted at the end.
    Snapshot copy;
    days.Write(copy, nullptr);
    statistics.Write(copy, nullptr);
    Win(today - 1, 200);

    days.Read(copy, nullptr);
    statistics.Read(copy, nullptr);
    dynamic_cast<DailyManager&>(manager).OnRemoteStorageSynced();
    Win(today, 250);
    EXPECT_EQ(record.FinishedCount(), 2);
    // The 200 went with the replaced record. Having no best time must not read as a time of zero,
    // or 250 could not beat it.
    EXPECT_EQ(record.BestTime(), 250);
}

TEST_F(DailyCloud, AnotherPlayersMedalsFollowFromHisDays) {
    const auto medals = stage.Get<SnapshotDailyTrophiesProvider>().GetTrophies(
        WithDays({{DayOf(2024, 12, 30), DayOf(2025, 1, 31)}, {DayOf(2025, 2, 3), DayOf(2025, 2, 28)}}));
    // December has two days and February lacks its first two, so January alone gives a medal,
    // dated to the day after the month ends.
    ASSERT_EQ(medals.size(), 1);
    EXPECT_EQ(medals[0]->ClaimDate(), engine::DateTime(2025, 2, 1));
    EXPECT_EQ(dynamic_cast<const DailyTrophy&>(*medals[0]).Sprite, stage.Get<DailyConfig>().GetTrophy(1));
}

TEST_F(DailyCloud, TheSnapshotOfAYearHasTheRecordAndTheCounts) {
    GoTo(2025, 5, 20);
    Mark(DayOf(2025, 3, 1), DayOf(2025, 4, 30));
    Win(DayOf(2025, 5, 3), 222);
    const auto year = stage.services.Create<data::SnapshotAggregatorT<data::YearRecapSnapshotScope>>();
    const Snapshot snapshot = year->Write();
    // March and April give 31 + 30 days, and 3 May makes 62.
    EXPECT_EQ(year->Convert<DailyYearRecapSnapshot>(snapshot).CompletedDays, 62);
    EXPECT_EQ(year->Convert<DailyYearRecapSnapshot>(snapshot).CompletedMonths, 2);
    EXPECT_EQ(year->Convert<statistics::DailyStatisticsSnapshot>(snapshot).BestTime, 222);
}

void FillDailyYears(app::Game& game) {
    Unlock(game);
    WinPastDays<5 * 365, 1, 100, 1000>(game);
    const auto level = ManagerOf(game).GetLevelInfoForDay(ManagerOf(game).CurrentDay() - 1);
    level->time = 321;
    RecordOf(game).Start(*level);
    RecordOf(game).Win(*level);
    // A sync sets the finished count to the number of completed days. Setting it here as well
    // keeps the described text the same before and after the round trip.
    RecordOf(game).SetFinishedCount(std::ssize(ManagerOf(game).DailyInfo().AllCompletedDays()));
}

// Serves as a fingerprint: a copy that loses or alters one of these values gives a different text.
std::string DescribeDailyYears(app::Game& game) {
    const IDailyStatistics& record = RecordOf(game);
    return fmt::format("{} days, {} wins, {} medals, best {}, average {}, streak {} of {}, {} perfect",
                       ManagerOf(game).DailyInfo().AllCompletedDays().size(), record.FinishedCount(),
                       game.Services().Resolve<DailyTrophiesProvider>().GetTrophiesCount(), record.BestTime(),
                       record.AverageTime(), record.CurrentStreak(), record.BestStreak(),
                       record.PerfectWinsCount());
}

const social::RoundTripPart DailyRecordPart("daily", FillDailyYears, DescribeDailyYears);

}  // namespace
}  // namespace daily
