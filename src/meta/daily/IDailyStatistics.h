#pragma once

#include "data/statistics/IKeyedLevelStatistics.h"

namespace daily {

// Daily puzzles are counted together.
struct DailyLevelsStatsKey {};

// How the player did in daily puzzles.
class IDailyStatistics : public statistics::IKeyedLevelStatistics<DailyLevelsStatsKey> {
public:
    using ILevelStatisticsT::AverageTime;
    virtual std::int64_t AverageTime() const = 0;  // in seconds
    // In which every puzzle was solved.
    virtual int GetCompletedMonths() const = 0;
};

}  // namespace daily
