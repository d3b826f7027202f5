#pragma once

#include <cstdint>

#include "engine/base/Event.h"

namespace statistics {

// Counts over one kind of level or, as the statistics manager hands it out, over all.
class ILevelStatistics {
public:
    virtual ~ILevelStatistics() = default;

    // After a win was recorded.
    engine::Event<> LevelCompleted;

    virtual std::int64_t StartedCount() const = 0;
    virtual std::int64_t FinishedCount() const = 0;
    virtual std::int64_t ActiveCount() const = 0;
    virtual std::int64_t PerfectWinsCount() const = 0;
    // From 0 to 100.
    virtual int WinPercentage() const = 0;
    virtual std::int64_t BestStreak() const = 0;
    virtual std::int64_t BestTime() const = 0;
};

}  // namespace statistics
