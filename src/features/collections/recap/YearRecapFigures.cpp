/*
 * Works out the numbers on the recap slides from stored snapshots. The local functions each read
 * one snapshot through the aggregator, and the `Of` methods hand them to the calculator, which
 * picks the snapshots. Functions passed to `GetDelta` yield the gain of the year, those passed to
 * `Get` a state.
 */
#include "features/collections/recap/YearRecapFigures.h"

#include <algorithm>
#include <stdexcept>
#include <vector>

#include "data/snapshot/PointsSnapshotConverter.h"
#include "data/statistics/StatisticsSnapshot.h"
#include "engine/base/Numbers.h"
#include "features/collections/recap/years/YearRecapDataCalculator.h"

namespace recap {
namespace {

using data::ISnapshotAggregator;
using data::Snapshot;
using statistics::DifficultySnapshot;
using statistics::StatisticsSnapshot;
using Records = std::vector<DifficultySnapshot>;

StatisticsSnapshot ClassicIn(const ISnapshotAggregator& aggregator, const Snapshot& snapshot) {
    // A snapshot without classic statistics counts as an empty one, so the callers need no check
    // of their own.
    return aggregator.Convert<std::optional<StatisticsSnapshot>>(snapshot).value_or(StatisticsSnapshot());
}

// Returns the records of the difficulties and that of the daily puzzles.
Records RecordsIn(const ISnapshotAggregator& aggregator, const Snapshot& snapshot) {
    Records records;
    for (const auto& [difficulty, record] : ClassicIn(aggregator, snapshot).Difficulties)
        records.push_back(record);
    // The daily record is added even when there are no difficulties. The list is thus never empty,
    // which the search for the longest streak in `AccuracyIn` relies on.
    records.push_back(aggregator.Convert<statistics::DailyStatisticsSnapshot>(snapshot));
    return records;
}

// The member pointer chooses which count is added up, so one checked loop serves them all. A total
// beyond 64 bits throws instead of wrapping.
std::int64_t Sum(const Records& records, std::int64_t DifficultySnapshot::* count) {
    std::int64_t sum = 0;
    for (const DifficultySnapshot& record : records) {
        if (__builtin_add_overflow(sum, record.*count, &sum))
            throw std::overflow_error("the counts are impossible");
    }
    return sum;
}

std::int64_t LevelsIn(const ISnapshotAggregator& aggregator, const Snapshot& snapshot) {
    return Sum(RecordsIn(aggregator, snapshot), &DifficultySnapshot::Finished);
}

std::int64_t PointsIn(const ISnapshotAggregator& aggregator, const Snapshot& snapshot) {
    return aggregator.Convert<data::PointsSnapshot>(snapshot).Points;
}

PlayStyleFigures PlayStyleIn(const ISnapshotAggregator& aggregator, const Snapshot& snapshot) {
    PlayStyleFigures figures;
    std::int64_t mostWins = 0;
    for (const auto& [difficulty, record] : ClassicIn(aggregator, snapshot).Difficulties) {
        // A tie keeps the difficulty met first: wins of 5, 8 and 8 choose the second. Without any
        // win the default favorite stays. Daily puzzles cannot become the favorite, as this loop
        // leaves them out.
        if (record.Finished <= mostWins) continue;
        mostWins = record.Finished;
        figures.Favorite = difficulty;
    }

    Records won = RecordsIn(aggregator, snapshot);
    // Records without a win would add to the divisor of the average and could supply the best
    // time.
    std::erase_if(won, [](const DifficultySnapshot& record) { return record.Finished < 1; });
    // The division and the minimum below both need at least one record.
    if (won.empty()) return figures;
    // This is a mean of means: averages of 300 and 500 seconds give 400, however many wins stand
    // behind each.
    figures.AverageTime = Sum(won, &DifficultySnapshot::AvgTime) / std::ssize(won);
    figures.BestTime = std::ranges::min(won, {}, &DifficultySnapshot::BestTime).BestTime;
    return figures;
}

AccuracyFigures AccuracyIn(const ISnapshotAggregator& aggregator, const Snapshot& snapshot) {
    const Records records = RecordsIn(aggregator, snapshot);
    // As doubles, 30 wins of 40 starts give 75 percent, where a division of integers would drop
    // the fraction. No starts at all give a rate of 0.
    const auto started = static_cast<double>(Sum(records, &DifficultySnapshot::Started));
    const auto finished = static_cast<double>(Sum(records, &DifficultySnapshot::Finished));
    return {.WinsNoMistakes = Sum(records, &DifficultySnapshot::WinsNoMistakes),
            .WinRate = started == 0 ? 0 : engine::RoundToInt(static_cast<float>(finished * 100 / started)),
            .BestWinStreak = std::ranges::max(records, {}, &DifficultySnapshot::BestWinStreak).BestWinStreak};
}

}  // namespace

GeneralFigures GeneralFigures::Of(const YearRecapDataCalculator& calculator, engine::DateTime now) {
    const int year = calculator.RecapYear();
    // The days stop at 1 January after the recap year once that year is over, and at the present
    // moment before that.
    const engine::DateTime end = year < now.Year() ? engine::DateTime(year + 1, 1, 1) : now;
    // A first day after the end would give a negative count, which becomes 0.
    return {.DaysInGame = std::max(0, (end - calculator.Get(ClassicIn).FirstDay).Days() + 1),
            .LevelsCompleted = calculator.GetDelta(LevelsIn),
            .Points = calculator.GetDelta(PointsIn)};
}

PlayStyleFigures PlayStyleFigures::Of(const YearRecapDataCalculator& calculator) {
    return calculator.Get(PlayStyleIn);
}

AccuracyFigures AccuracyFigures::Of(const YearRecapDataCalculator& calculator) {
    return calculator.Get(AccuracyIn);
}

}  // namespace recap
