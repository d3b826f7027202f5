#pragma once

#include "meta/statistics/ILevelStatistics.h"

namespace daily {

// How the player did in daily puzzles.
class IDailyStatistics : public statistics::ILevelStatistics {
public:
    virtual std::int64_t AverageTime() const = 0;  // in seconds
};

}  // namespace daily
