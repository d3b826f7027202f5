#pragma once

#include <optional>

#include "engine/base/DateTimeExtensions.h"

namespace collections {

// Days in a row on which the player won a level.
class StreakData {
public:
    StreakData() = default;
    StreakData(const engine::DateTime& start, const engine::DateTime& end)
        : _startDay(engine::ToGlobalDay(start)), _endDay(engine::ToGlobalDay(end)) {}

    int StreakDays() const { return static_cast<int>(_endDay - _startDay + 1); }

private:
    std::int64_t _startDay = 0;
    std::int64_t _endDay = 0;
};

class IStreakService {
public:
    virtual ~IStreakService() = default;
    // The one that still runs, or none.
    virtual std::optional<StreakData> CurrentStreak() const = 0;
    // The length of the longest one that has ended; below 1 without any.
    virtual int Record() const = 0;
};

}  // namespace collections
