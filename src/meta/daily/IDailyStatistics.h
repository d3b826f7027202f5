#pragma once

#include "data/levels/InfoMonth.h"
#include "data/statistics/IKeyedLevelStatistics.h"

namespace daily {

// Daily puzzles are counted together.
struct DailyLevelsStatsKey {};

// How the player did in daily puzzles. In the totals of all modes, which ask without a key, a daily puzzle
// counts as started only once it is won.
class IDailyStatistics : public statistics::IKeyedLevelStatistics<DailyLevelsStatsKey> {
public:
    using ILevelStatisticsT::AverageTime;
    using ILevelStatisticsT::CurrentStreak;
    virtual std::int64_t CurrentStreak() const = 0;
    virtual std::int64_t AverageTime() const = 0;  // in seconds
    // For testers: sets the wins, the perfect wins and both streaks to this value.
    virtual void SetStats(std::int64_t value) = 0;
    virtual void SetFinishedCount(std::int64_t count) = 0;
    virtual void SetActiveCount(std::int64_t count) = 0;
    // Returns the number of months in which every puzzle was solved.
    virtual int GetCompletedMonths() const = 0;
    virtual void SetCompletedMonths(int count) = 0;
    virtual data::InfoMonth GetMonthInfo(const engine::DateTime& date) const = 0;
};

}  // namespace daily
