/*
 * Checks the figures of a year's recap on snapshots made by hand, without a running game. YearWith
 * writes the statistics, the fixture wraps them in a calculator for 2024, and each kind of figures
 * is then computed from that calculator. An earlier snapshot can be passed as well, and its counts
 * are subtracted. The last test covers the JSON in which the years are kept.
 */
#include <gtest/gtest.h>

#include "data/snapshot/PointsSnapshotConverter.h"
#include "data/statistics/StatisticsSnapshot.h"
#include "features/collections/recap/YearRecapFigures.h"
#include "features/collections/recap/years/YearRecapDataCalculator.h"
#include "features/collections/recap/years/YearsRecapData.h"

namespace recap {
namespace {

using data::Snapshot;
using engine::DateTime;
using model::ComplexityType;
using statistics::StatisticsSnapshot;

// Tests fill this by position, so the order of the fields matters: {"Easy", 9, 7} means 9 started
// and 7 finished.
struct Record {
    const char* name;
    std::int64_t started = 0, finished = 0, average = 0, best = 0, flawless = 0, streak = 0;
};

Snapshot YearWith(const std::vector<Record>& records) {
    Snapshot year;
    year.WriteNested("Statistics", "FirstDay", DateTime(2024, 1, 1));
    // Each difficulty gets an empty entry first, because the converters below expect an entry to
    // be there. The records then overwrite the ones that a test cares about.
    for (const char* name : {"Easy", "Medium", "Hard", "Expert", "Master", "Daily"})
        year.WriteNested("Statistics", name, statistics::DifficultySnapshot().ToMap());
    for (const Record& record : records) {
        statistics::DifficultySnapshot counts;
        counts.Started = record.started;
        counts.Finished = record.finished;
        counts.AvgTime = record.average;
        counts.BestTime = record.best;
        counts.WinsNoMistakes = record.flawless;
        counts.BestWinStreak = record.streak;
        year.WriteNested("Statistics", record.name, counts.ToMap());
    }
    return year;
}

// The game's own converters need a whole game, so this fixture stands in for them. The play tests use the
// real ones.
class YearRecapFigures : public testing::Test,
                         data::ISnapshotAggregator,
                         public data::ISnapshotConverterT<std::optional<StatisticsSnapshot>> {
protected:
    // The fixture passes itself as the aggregator, so the calculator must not outlive the test.
    YearRecapDataCalculator Year(Snapshot current, std::optional<Snapshot> previous = {}) const {
        return {*this, std::move(current), std::move(previous), 2024};
    }

private:
    struct Daily final : data::ISnapshotConverterT<statistics::DailyStatisticsSnapshot> {
        statistics::DailyStatisticsSnapshot Convert(const Snapshot& year) const override {
            // The result is dereferenced without a check, which is why YearWith always writes a
            // "Daily" entry.
            return statistics::DailyStatisticsSnapshot(
                *year.TryReadNested<data::SnapshotMap>("Statistics", "Daily"));
        }
    };
    std::optional<StatisticsSnapshot> Convert(const Snapshot& year) const override {
        return StatisticsSnapshot(*year.TryRead<data::SnapshotMap>("Statistics"));
    }
    void Read(const Snapshot&) override {}
    Snapshot Write() override { return {}; }
    const data::SnapshotConverter& Converter() const override { return _converter; }

    Daily _daily;
    // The list holds plain pointers to the fixture and to _daily, so both have to live as long as
    // the converter.
    data::SnapshotConverter _converter{std::vector<const data::ISnapshotConverter*>{this, &_daily}};
};

TEST_F(YearRecapFigures, DaysEndWithTheYearAndLevelsAreThoseOfTheYear) {
    const Snapshot year = YearWith({{"Easy", 9, 7}, {"Daily", 5, 5}});
    // Both ends count: the 366 days of 2024 and the first of January 2025 make 367, and a later
    // date adds nothing.
    EXPECT_EQ(GeneralFigures::Of(Year(year), DateTime(2025, 3, 20)).DaysInGame, 367);
    // The 182 days before the first of July and that day itself make 183; the hour does not
    // matter.
    EXPECT_EQ(GeneralFigures::Of(Year(year), DateTime(2024, 7, 1, 23, 0, 0)).DaysInGame, 183);
    EXPECT_EQ(GeneralFigures::Of(Year(year), DateTime(2023, 7, 1)).DaysInGame, 0);
    // Daily levels count as well: 7 + 5 = 12. With an earlier snapshot of 4 the year keeps 8.
    EXPECT_EQ(GeneralFigures::Of(Year(year), DateTime(2025, 1, 1)).LevelsCompleted, 12);
    EXPECT_EQ(
        GeneralFigures::Of(Year(year, YearWith({{"Easy", 4, 4}})), DateTime(2025, 1, 1)).LevelsCompleted, 8);
}

TEST_F(YearRecapFigures, OnlyWhatWasWonTellsTheStyle) {
    // A tie goes to Easy, and the mean of 95 and 100 is cut from 97.5 to 97. In the last case Easy
    // has no win, so its times are ignored. The average is then (300 + 100) / 2 = 200, not
    // weighted by the number of wins. Daily gives the best time of 50 but does not become the
    // favourite in spite of its nine wins.
    const struct {
        std::vector<Record> records;
        ComplexityType favorite;
        int average, best;
    } cases[] = {
        {{}, ComplexityType::Easy, 0, 0},
        {{{"Easy", 10, 10, 95, 80}, {"Medium", 10, 10, 100, 70}}, ComplexityType::Easy, 97, 70},
        {{{"Easy", 5, 0, 9, 9}, {"Hard", 1, 1, 300, 300}, {"Daily", 9, 9, 100, 50}},
         ComplexityType::Hard,
         200,
         50},
    };
    for (const auto& [records, favorite, average, best] : cases) {
        const auto figures = PlayStyleFigures::Of(Year(YearWith(records)));
        EXPECT_EQ(std::tuple(figures.Favorite, figures.AverageTime, figures.BestTime),
                  std::tuple(favorite, average, best));
    }
}

TEST_F(YearRecapFigures, TheWinRateRoundsHalvesToEven) {
    // 5 of 8 is 62.5 and goes down to 62, while 7 of 8 is 87.5 and goes up to 88. Nothing started
    // gives 0 instead of a division by zero.
    for (const auto [started, finished, rate] : {std::array{0, 0, 0}, {3, 1, 33}, {8, 5, 62}, {8, 7, 88}})
        EXPECT_EQ(AccuracyFigures::Of(Year(YearWith({{"Expert", started, finished}}))).WinRate, rate);
    // Counts are added over the difficulties, and the streak is the longest one: 9 of 12 won is
    // 75%, 2 + 1 flawless wins are 3, and the streak is 5.
    const auto both =
        AccuracyFigures::Of(Year(YearWith({{"Easy", 6, 6, 0, 0, 2, 3}, {"Daily", 6, 3, 0, 0, 1, 5}})));
    EXPECT_EQ(std::tuple(both.WinRate, both.WinsNoMistakes, both.BestWinStreak), std::tuple(75, 3, 5));
}

TEST_F(YearRecapFigures, WhatCannotBeReadIsLoggedAndCountsAsNothing) {
    const engine::LogCapture log;
    // "Hard" is now a text where a map is expected, so this earlier year cannot be subtracted and
    // the full 9 remains.
    const Snapshot damaged = YearWith({{"Easy", 4, 4}}).WriteNested("Statistics", "Hard", "gone");
    EXPECT_EQ(
        GeneralFigures::Of(Year(YearWith({{"Easy", 9, 9}}), damaged), DateTime(2025, 1, 1)).LevelsCompleted,
        9);
    // INT64_MAX + 1 started levels do not fit into 64 bits. The sum is given up and the rate is 0.
    EXPECT_EQ(AccuracyFigures::Of(Year(YearWith({{"Easy", INT64_MAX, 1}, {"Hard", 1, 1}}))).WinRate, 0);
    EXPECT_EQ(log.Lines().size(), 2U);
}

TEST(YearRecapText, KeepsTheKindOfEachValue) {
    Snapshot year;
    year.Write("!Version", "1.2").Write("day", DateTime(2024, 2, 29, 7, 0, 0, engine::DateTimeKind::Local));
    // 50.0 must not come back as an integer, and 5'000'000'000 does not fit into 32 bits.
    year.WriteNested("a", "b", data::SnapshotList{true, 50.0, std::int64_t{5'000'000'000}});
    YearsRecapData years;
    // A copy is written here, so that year itself can still be extended for the comparison. The
    // plain int 3 is expected back as a 64-bit integer.
    years.SetYear(2024, Snapshot(year).Write("small", 3));
    EXPECT_TRUE(YearsRecapData::FromJson(years.ToJson()).Data.at(2024).Data ==
                year.Write("small", std::int64_t{3}).Data);

    // Missing or null data is a valid start without years, whereas the damaged texts below have to
    // throw, so that a caller can tell the two apart.
    for (const char* empty : {"{}", "null", R"({"Data": null})"})
        EXPECT_TRUE(YearsRecapData::FromJson(empty).Data.empty());
    for (const char* damaged : {"", R"({"Data": {"x": {}}})", R"({"Data": {"2024": {"Data": {"a": [1)"})
        EXPECT_ANY_THROW(YearsRecapData::FromJson(damaged)) << damaged;
}

}  // namespace
}  // namespace recap
