/*
 * Answers for all kinds of levels as if they were one. The counts share Sum, which takes the
 * getter to call as a member pointer.
 */
#pragma once

#include <vector>

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/container/Container.h"

namespace statistics {

// The totals over all kinds of levels.
class LevelStatisticsAggregator final : public ILevelStatistics,
                                        public IStatisticsAggregator,
                                        public engine::Owner {
public:
    explicit LevelStatisticsAggregator(const engine::All<IAggregatedStatistics<ILevelStatistics>>& providers);

    std::int64_t StartedCount() const override { return Sum(&ILevelStatistics::StartedCount); }
    std::int64_t FinishedCount() const override { return Sum(&ILevelStatistics::FinishedCount); }
    std::int64_t ActiveCount() const override { return Sum(&ILevelStatistics::ActiveCount); }
    std::int64_t PerfectWinsCount() const override { return Sum(&ILevelStatistics::PerfectWinsCount); }
    // Uses the summed counts rather than the mean of the providers' percentages: with 1 of 1 and 4
    // of 9 levels won, it is worked out from 10 and 5.
    int WinPercentage() const override { return GetWinPercentage(StartedCount(), FinishedCount()); }
    std::int64_t BestStreak() const override;
    std::int64_t BestTime() const override;

private:
    using Count = std::int64_t (ILevelStatistics::*)() const;
    std::int64_t Sum(Count count) const;

    // Filled once in the constructor. The providers are not owned and must outlive this object.
    std::vector<ILevelStatistics*> _providers;
};

}  // namespace statistics
