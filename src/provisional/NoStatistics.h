/*
 * Answers each total with zero and keeps no state, so it gives the same figures however many
 * levels are played. Find is the way from the manager to its statistics interfaces.
 */
#pragma once

#include "meta/statistics/ILevelStatistics.h"
#include "meta/statistics/IStatisticsManager.h"

namespace provisional {

// Counts nothing, until levels are counted.
class NoStatistics final : public statistics::IStatisticsManager,
                           public statistics::IStatisticsProvider,
                           public statistics::ILevelStatistics {
public:
    std::int64_t StartedCount() const override { return 0; }
    std::int64_t FinishedCount() const override { return 0; }
    std::int64_t ActiveCount() const override { return 0; }
    std::int64_t PerfectWinsCount() const override { return 0; }
    int WinPercentage() const override { return 0; }
    std::int64_t BestStreak() const override { return 0; }
    std::int64_t BestTime() const override { return 0; }

protected:
    // The cast picks one base as the starting point, because a class with several bases has no
    // single address for all of them.
    void* Find(engine::PartType type) override { return type.cast(static_cast<IStatisticsProvider*>(this)); }
};

}  // namespace provisional
