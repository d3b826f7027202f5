#pragma once

#include <cstdint>

#include "engine/base/DateTime.h"
#include "engine/base/Event.h"

namespace statistics {

// The statistics that belong to no particular kind of level.
class IGeneralStatistics {
public:
    virtual ~IGeneralStatistics() = default;

    engine::Event<std::int64_t, std::int64_t> PointsChanged;  // old and new, on every change

    virtual std::int64_t Points() const = 0;
    // Returns the new total.
    virtual std::int64_t AddPoints(std::int64_t delta) = 0;

    // Returns 1 on the day of the first run.
    virtual int DaysSinceInstall() const = 0;
    virtual engine::TimeSpan TimeSinceInstall() const = 0;
};

}  // namespace statistics
