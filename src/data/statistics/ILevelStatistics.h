#pragma once

#include <algorithm>
#include <cmath>
#include <concepts>
#include <cstdint>

#include "engine/base/Event.h"

namespace statistics {

// Counts over one kind of level or, as the statistics manager hands it out, over all.
class ILevelStatistics {
public:
    virtual ~ILevelStatistics() = default;

    // This is raised after a win was recorded.
    engine::Event<> LevelCompleted;

    virtual std::int64_t StartedCount() const = 0;
    virtual std::int64_t FinishedCount() const = 0;
    virtual std::int64_t ActiveCount() const = 0;
    virtual std::int64_t PerfectWinsCount() const = 0;
    // Returns a number from 0 to 100.
    virtual int WinPercentage() const = 0;
    virtual std::int64_t BestStreak() const = 0;
    virtual std::int64_t BestTime() const = 0;

    static int GetWinPercentage(std::int64_t started, std::int64_t finished) {
        return started == 0
                   ? 0
                   : RoundWinPercentage(static_cast<double>(finished) / static_cast<double>(started));
    }
    // Rounds half up, but returns 100 only if all levels were won: 199 of 200 give 99.
    template <std::floating_point T>
    static int RoundWinPercentage(T ratio) {
        const T percent = ratio * 100 + T(0.5);
        if (!(percent > 0)) return 0;
        if (percent < 100) return static_cast<int>(percent);
        return std::abs(1 - ratio) < T(1e-6) * std::max(ratio, T(1)) ? 100 : 99;
    }
};

}  // namespace statistics
