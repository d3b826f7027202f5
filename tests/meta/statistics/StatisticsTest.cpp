/*
 * Checks the statistics against a real set of services: starts, wins and losses go in through the
 * core level statistics, and the results are read from there, from the totals, the storage, the
 * analytics sink and the cloud snapshot. The fixture sums up the counters in one line of text, so
 * that one comparison covers several of them. A derived fixture adds the snapshot provider, with
 * which a record is saved, changed on the device and read back. The fixture does not start the
 * services; tests that need the work done at the start call Start themselves, after preparing the
 * storage.
 */
#include <fmt/format.h>
#include <gtest/gtest.h>

#include "core/ProjectStage.h"
#include "core/time/TimeProvider.h"
#include "data/levels/CoreLevelsProvider.h"
#include "data/levels/ILevelInfosManager.h"
#include "data/snapshot/Snapshot.h"
#include "data/statistics/ICoreLevelStatistics.h"
#include "data/statistics/IGeneralStatistics.h"
#include "data/statistics/StatisticsStorage.h"
#include "game/level/LevelsHistoryComponent.h"
#include "meta/statistics/DailyPointService.h"
#include "meta/statistics/StatisticsSnapshotProvider.h"
#include "model/LevelInfo.h"
#include "services/analytics/EventData.h"

using enum model::ComplexityType;

namespace statistics {
namespace {

using namespace engine;
using model::ComplexityType;

struct Reports final : analytics::IAnalyticsSink {
    analytics::AnalyticsType Type() const override { return analytics::AnalyticsType::AppMetric; }
    void ReportEvent(const analytics::EventData& event) override {
        // Other events are dropped, so that the comparisons with the log do not depend on what
        // else is reported. Events and user properties share one string, in the order in which
        // they arrive.
        if (event.Key == "points_prev_day") log += event.ToJson();
    }
    void ReportUserProperty(const analytics::UserPropertyData& property) override {
        if (property.Key.ends_with("levels_count"))
            log += property.Key + "=" + analytics::ToText(property.Value) + " ";
    }
    std::string log;
};

class StatisticsTest : public testing::Test {
protected:
    StatisticsTest() {
        stage.services.BindInstance(reports).As<analytics::IAnalyticsSink>();
        core.LevelCompleted.Subscribe(&listener, [this] { ++completed; });
    }

    // A level that the player has just left or won.
    const model::LevelInfo& Level(ComplexityType difficulty, std::int64_t time = 100, int mistakes = 0) {
        // The same member is overwritten by each call, so a reference from an earlier call shows
        // the values of the latest one.
        level.complexityType = difficulty;
        level.time = time;
        level.mistakesCount = mistakes;
        return level;
    }
    void Start(ComplexityType difficulty) { core.Start(Level(difficulty)); }
    void Win(ComplexityType difficulty, std::int64_t time = 100, int mistakes = 0) {
        // A win brings its own start, so wins alone keep the started and finished counts equal.
        Start(difficulty);
        core.Win(Level(difficulty, time, mistakes));
    }

    // Returns "won/started percent%, streak/best".
    static std::string Line(std::int64_t finished, std::int64_t started, int percent, std::int64_t best) {
        // The text ends with the best streak, as in "2/3 67%, best 2"; Of appends the current
        // streak to it.
        return fmt::format("{}/{} {}%, best {}", finished, started, percent, best);
    }
    std::string Of(ComplexityType d) {
        // A level in progress is taken out of the started ones here, because StartedCount includes
        // it. The totals used by InAll leave it out by themselves, so nothing is subtracted there.
        return Line(core.FinishedCount(d), core.StartedCount(d) - core.ActiveCount(d), core.WinPercentage(d),
                    core.BestStreak(d)) +
               fmt::format(", streak {}", core.CurrentStreak(d));
    }
    std::string InAll() {
        return Line(totals.FinishedCount(), totals.StartedCount(), totals.WinPercentage(),
                    totals.BestStreak());
    }

    // The order of the members matters: the sink stands before the stage it is bound into and so
    // is destroyed after it, and the references further down are taken from a stage that already
    // exists.
    Reports reports;
    core::ProjectStage stage;
    Owner listener;
    IStatisticsManager& manager = stage.Get<IStatisticsManager>();
    // The key is made from Hard, but the tests ask this one object about the other difficulties
    // too, passing the difficulty with each call.
    ICoreLevelStatistics& core = *manager.Get<ICoreLevelStatistics>(CoreLevelsStatsKey(Hard));
    ILevelStatistics& totals = *manager.Get<ILevelStatistics>();
    StatisticsStorage& storage = stage.Get<data::IDatabase>().Get<StatisticsStorage>();
    int completed = 0;

private:
    model::LevelInfo level;
};

TEST_F(StatisticsTest, ALevelInProgressDoesNotCount) {
    EXPECT_EQ(InAll(), "0/0 0%, best 0");
    EXPECT_EQ(core.FavoriteDifficulty(), Easy);
    Win(Hard);
    Win(Hard);
    EXPECT_EQ(completed, 2);
    Start(Hard);
    // Three levels are started and one is active, which leaves 2 of 2. Once it is lost it counts
    // as started: 2 of 3 is 67%, the current streak falls to 0 and the best one stays.
    EXPECT_EQ(Of(Hard), "2/2 100%, best 2, streak 2");
    EXPECT_EQ(InAll(), "2/2 100%, best 2");
    core.Lose(Level(Hard));
    EXPECT_EQ(Of(Hard), "2/3 67%, best 2, streak 0");
    EXPECT_EQ(InAll(), "2/3 67%, best 2");
}

TEST_F(StatisticsTest, StartingALevelGivesUpAllOthers) {
    Win(Medium);
    Start(Medium);
    Start(Easy);
    // Starting Easy ends the second Medium level without a win, so Medium has 1 of 2 and no
    // streak, while the Easy level is still in progress and not counted.
    EXPECT_EQ(Of(Medium), "1/2 50%, best 1, streak 0");
    EXPECT_EQ(Of(Easy), "0/0 0%, best 0, streak 0");

    // Winning an old level from the history does not count as a finished level, and the current one stays
    // started.
    model::LevelInfo old;
    old.AddComponent(std::make_shared<game::LevelsHistoryComponent>(5));
    core.Win(old);
    // Easy had no finished level before this win and has one after it, while the mark of the level
    // started above remains.
    EXPECT_EQ(core.FinishedCount(Easy), 1);
    EXPECT_TRUE(storage.IsLevelStarted.Get(Easy));
}

TEST_F(StatisticsTest, KnowsTimesPerfectWinsAndTheFavorite) {
    Win(Medium, 300);
    Win(Expert, 500, 1);
    Win(Expert, 401);
    EXPECT_EQ(core.BestTime(Expert), 401);
    // The mean of 500 and 401 is 450.5 and is cut to 450. The win with a mistake counts for the
    // times but not as a perfect one.
    EXPECT_EQ(core.AverageTime(Expert), 450);
    EXPECT_EQ(core.PerfectWinsCount(Expert), 1);
    Win(Medium, 100);
    EXPECT_EQ(core.FavoriteDifficulty(), Expert) << "of two with as many wins the harder one";

    // SetStats adds wins without times, so the first real win sets the best time, whatever its
    // length.
    core.SetStats(Hard, 20);
    Win(Hard, 77);
    EXPECT_EQ(core.BestTime(Hard), 77) << "a tester's wins have no times";
}

TEST(WinPercentage, IsWholeOnlyForThoseWhoWonAll) {
    // Percentages are rounded to the nearest whole number, 1 of 200 giving 1 and 99 of 200 giving
    // 50, but 100 is kept for a full record: 199 of 200 is 99.5 and still shows 99.
    for (const auto& [finished, percent] :
         std::map<int, int>{{0, 0}, {1, 1}, {99, 50}, {199, 99}, {200, 100}}) {
        EXPECT_EQ(ILevelStatistics::GetWinPercentage(200, finished), percent) << finished;
    }
}

TEST(LevelTimesArray, GetsShorterWithoutLosingItsAverage) {
    std::string text;
    for (int time = 1; time <= 100; ++time) text = LevelTimesArray::Add(text, time);
    EXPECT_EQ(LevelTimesArray::ToList(text).size(), 100);
    const LevelTimesArray::Times times = LevelTimesArray::AddToList(text, 101);
    // A full list of 100 is folded when one more time arrives: the first 50 become their mean,
    // 25.5 cut to 25, then follow the 50 times from 51 to 100 and the new 101, which makes 52.
    ASSERT_EQ(times.size(), 52);
    EXPECT_EQ(times[0], 25);
    EXPECT_EQ(times[1], 51);
    EXPECT_EQ(LevelTimesArray::GetAverage(""), 0);
}

TEST_F(StatisticsTest, TheRecordIsPutInOrderAtTheStart) {
    // Just Hard gets a level to go with its started mark. The mark of Easy has none, so that level
    // counts as given up and the streak ends.
    stage.Get<data::ILevelInfosManager>().GenerateNewLevelInfoWithSave(Hard);
    for (const ComplexityType difficulty : {Easy, Hard}) {
        storage.IsLevelStarted.Set(difficulty, true);
        storage.LevelFinishedCount.Set(difficulty, 5);
        storage.LevelStartedCount.Set(difficulty, 2);
        storage.BestWinStreak.Set(difficulty, 7);
        storage.CurrentWinStreak.Set(difficulty, 3);
    }
    stage.services.Start();
    // The stored numbers contradict each other: 5 levels finished but 2 started, and a best streak
    // of 7 from 5 wins. The start lifts the started count to fit the finished one and lowers the
    // best streak to 5.
    EXPECT_EQ(Of(Easy), "5/5 100%, best 5, streak 0");
    EXPECT_EQ(Of(Hard), "5/5 100%, best 5, streak 3");
    EXPECT_EQ(core.ActiveCount(Hard), 1);
    EXPECT_EQ(reports.log, "started_levels_count=10 finished_levels_count=10 ");
}

class CloudStatisticsTest : public StatisticsTest {
protected:
    // Returns the snapshot as it would come back from the cloud.
    data::Snapshot Upload() {
        data::Snapshot snapshot;
        provider.Write(snapshot, nullptr);
        // The first day is replaced by a fixed one, written as UTC ticks, so that the reading has
        // to turn it back into local time.
        return snapshot.WriteNested("Statistics", "FirstDay", data::Timestamp(FirstDay.ToUtc().Ticks()));
    }

    const DateTime FirstDay{2024, 2, 3, 18, 30, 0, DateTimeKind::Local};
    StatisticsSnapshotProvider provider{stage.Get<data::ILevelInfosManager>(), stage.Get<data::IDatabase>()};
    data::CoreLevelsProvider& levels = stage.Get<data::ILevelInfosManager>().LevelsProvider();
};

TEST_F(CloudStatisticsTest, ReplacesTheRecordOnTheDevice) {
    Win(Hard, 300);
    Win(Hard, 200);
    core.SetStats(Medium, 20);
    Start(Hard);  // other devices deal that level, too
    const data::Snapshot saved = Upload();
    // What happens from here to the reading is missing from the snapshot and must be gone
    // afterwards: the win in 1 second, the started Easy level and its new puzzle.
    Win(Hard, 1);
    Start(Easy);
    stage.Get<data::ILevelInfosManager>().GenerateNewLevelInfoWithSave(Easy);

    provider.Read(saved, nullptr);
    EXPECT_EQ(Of(Hard), "2/2 100%, best 2, streak 2");
    EXPECT_EQ(core.BestTime(Hard), 200);
    EXPECT_EQ(core.AverageTime(Hard), 250);
    EXPECT_EQ(core.ActiveCount(Easy), 0);
    EXPECT_EQ(stage.Get<data::ILevelInfosManager>().CurrentLevelInfo(), nullptr);
    // Two Hard levels were won, so the index is 2; the third one, started before the upload, does
    // not move it on.
    EXPECT_EQ(levels.GetIndex(Hard), 2);
    EXPECT_EQ(storage.FirstSession.Value(), FirstDay);
    Win(Hard, 350);
    // The snapshot brings the average 250 but not the single times, so 250 and 350 make 300; all
    // three wins together would give 283.
    EXPECT_EQ(core.AverageTime(Hard), 300) << "the old average counts as one win";
    Win(Easy, 22);
    EXPECT_EQ(core.AverageTime(Easy), 22) << "nothing was won before";
    Win(Medium, 80);
    EXPECT_EQ(core.AverageTime(Medium), 80) << "a tester's wins have no times";
}

TEST_F(CloudStatisticsTest, TakesNothingThatIsBroken) {
    Win(Hard);
    storage.FirstSession.SetValue(FirstDay);
    data::Snapshot saved = Upload();
    // A text stands where a map belongs. The reading throws before it changes the record, so both
    // wins stay, although the snapshot knows just one. An empty snapshot changes nothing either,
    // but without an exception.
    saved.WriteNested("Statistics", "Master", "gone");
    Win(Hard);
    EXPECT_THROW(provider.Read(saved, nullptr), std::invalid_argument);
    provider.Read(data::Snapshot(), nullptr);
    EXPECT_EQ(core.FinishedCount(Hard), 2);

    saved = Upload();
    saved.WriteNested("Statistics", "FirstDay", "long ago");
    // A negative count and one beyond 32 bits are read without an exception and must not lead to a
    // negative level index. An unreadable first day leaves the stored one in place.
    for (const std::int64_t started : {std::int64_t{-3}, std::int64_t{1} << 40}) {
        saved.Data->find("Statistics")
            ->second.As<data::SnapshotMap>()
            ->find("Hard")
            ->second.As<data::SnapshotMap>()
            ->insert_or_assign("Started", started);
        provider.Read(saved, nullptr);
        EXPECT_GE(levels.GetIndex(Hard), 0);
        EXPECT_EQ(storage.FirstSession.Value(), FirstDay);
    }
}

TEST_F(StatisticsTest, PointsAreReportedForEachDay) {
    auto& general = *manager.Get<IGeneralStatistics>();
    auto& clock = stage.Get<core::ITimeProvider>();
    // Points from before the start belong to the total but not to the day: the report names 800
    // points of 2000.
    general.AddPoints(1200);
    stage.services.Start();
    reports.log.clear();
    general.AddPoints(800);
    clock.DayPassed.Raise();
    EXPECT_EQ(std::exchange(reports.log, {}), R"({"points":800,"total":2000})");
    clock.DayPassed.Raise();
    EXPECT_EQ(reports.log, "") << "a day without points";
    general.AddPoints(500);
    // A sync sets a new baseline for the day, so the 500 points collected before it are not
    // reported when the day passes.
    for (auto* listener : stage.services.ResolveAll<data::IRemoteStorageSyncListener>()) {
        listener->OnRemoteStorageSynced();
    }
    clock.DayPassed.Raise();
    EXPECT_EQ(reports.log, "") << "points from the cloud";
}

TEST_F(StatisticsTest, TheFirstDayIsDayOne) {
    auto& general = *manager.Get<IGeneralStatistics>();
    const DateTime now = core::TimeProvider::Now();
    storage.FirstSession.SetValue(now);
    EXPECT_EQ(general.DaysSinceInstall(), 1);
    // Days are counted by the calendar: one second before midnight is already the day before, even
    // if few hours have passed. A first session in the future gives 0 days and no time instead of
    // negative values.
    storage.FirstSession.SetValue(now.Date().AddSeconds(-1));
    EXPECT_EQ(general.DaysSinceInstall(), 2);
    storage.FirstSession.SetValue(now.AddDays(10));
    EXPECT_EQ(general.DaysSinceInstall(), 0);
    EXPECT_EQ(general.TimeSinceInstall(), TimeSpan());
}

}  // namespace
}  // namespace statistics
