#pragma once

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/ILevelStatisticsT.h"
#include "data/statistics/IStatisticsManager.h"

namespace statistics {

// The statistics of one kind of level, both summed up for the totals and by key. The same method names serve
// for both.
template <class Key>
class IKeyedLevelStatistics : public IAggregatedStatistics<ILevelStatistics>, public ILevelStatisticsT<Key> {
public:
    using ILevelStatistics::ActiveCount;
    using ILevelStatistics::BestStreak;
    using ILevelStatistics::BestTime;
    using ILevelStatistics::FinishedCount;
    using ILevelStatistics::PerfectWinsCount;
    using ILevelStatistics::StartedCount;
    using ILevelStatistics::WinPercentage;
    using ILevelStatisticsT<Key>::ActiveCount;
    using ILevelStatisticsT<Key>::BestStreak;
    using ILevelStatisticsT<Key>::BestTime;
    using ILevelStatisticsT<Key>::FinishedCount;
    using ILevelStatisticsT<Key>::PerfectWinsCount;
    using ILevelStatisticsT<Key>::StartedCount;
    using ILevelStatisticsT<Key>::WinPercentage;
};

}  // namespace statistics
