#pragma once

#include <cstdint>

#include "engine/base/DateTimeExtensions.h"

namespace streaks {

// Days in a row on each of which the player won a level. Both ends are global days and belong to it.
class StreakData {
public:
    StreakData() = default;
    StreakData(std::int64_t startDay, std::int64_t endDay) : _startDay(startDay), _endDay(endDay) {}
    StreakData(const engine::DateTime& start, const engine::DateTime& end)
        : StreakData(engine::ToGlobalDay(start), engine::ToGlobalDay(end)) {}

    std::int64_t GlobalStartDay() const { return _startDay; }
    std::int64_t GlobalEndDay() const { return _endDay; }
    engine::DateTime StartDay() const { return engine::ToDateTimeFromGlobalDay(_startDay); }
    engine::DateTime EndDay() const { return engine::ToDateTimeFromGlobalDay(_endDay); }
    int StreakDays() const { return static_cast<int>(_endDay - _startDay + 1); }

    // A day before the end also counts as accounted for, so a clock that is set back earns nothing.
    bool IsDayAccounted(const engine::DateTime& now) const { return DaysSinceEnd(now) <= 0; }
    // A streak that ended on Monday is broken from Wednesday on, and can be restored on that Wednesday only.
    bool IsBroken(const engine::DateTime& now) const { return DaysSinceEnd(now) > 1; }
    bool CanBeRestored(const engine::DateTime& now) const { return DaysSinceEnd(now) == 2; }

    bool operator==(const StreakData&) const = default;

private:
    std::int64_t DaysSinceEnd(const engine::DateTime& now) const {
        return engine::ToGlobalDay(now) - _endDay;
    }

    std::int64_t _startDay = 0;
    std::int64_t _endDay = 0;
};

}  // namespace streaks
