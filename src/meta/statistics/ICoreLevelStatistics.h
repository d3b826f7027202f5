/*
 * Describes the statistics of classic levels in two ways: without a key for all difficulties
 * together, and with a key for one of them.
 */
#pragma once

#include "meta/statistics/ILevelStatistics.h"
#include "meta/statistics/ILevelStatisticsT.h"
#include "meta/statistics/IStatisticsManager.h"
#include "model/ComplexityType.h"

namespace statistics {

// Classic levels are counted by difficulty.
struct CoreLevelsStatsKey {
    // Converts implicitly, so a plain ComplexityType can be passed where a key is expected.
    CoreLevelsStatsKey(model::ComplexityType difficulty) : Difficulty(difficulty) {}
    model::ComplexityType Difficulty;
};

// Both bases declare methods of the same names, with and without a key. Without the using lines a
// call such as BestTime(key) would be ambiguous, because names are looked up before parameters are
// compared.
class ICoreLevelStatistics : public IAggregatedStatistics<ILevelStatistics>,
                             public ILevelStatisticsT<CoreLevelsStatsKey> {
public:
    using Keyed = ILevelStatisticsT<CoreLevelsStatsKey>;
    using ILevelStatistics::ActiveCount;
    using ILevelStatistics::BestStreak;
    using ILevelStatistics::BestTime;
    using ILevelStatistics::FinishedCount;
    using ILevelStatistics::PerfectWinsCount;
    using ILevelStatistics::StartedCount;
    using ILevelStatistics::WinPercentage;
    using Keyed::ActiveCount;
    using Keyed::BestStreak;
    using Keyed::BestTime;
    using Keyed::FinishedCount;
    using Keyed::PerfectWinsCount;
    using Keyed::StartedCount;
    using Keyed::WinPercentage;

    // With the most wins; Easy without any.
    virtual model::ComplexityType FavoriteDifficulty() const = 0;
    // For testers: makes all counts of a difficulty the same.
    virtual void SetStats(const CoreLevelsStatsKey& key, std::int64_t stats) = 0;
};

}  // namespace statistics
