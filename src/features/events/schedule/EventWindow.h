#pragma once

#include <optional>
#include <stdexcept>

#include "engine/base/DateTime.h"

namespace events {

// Weeks run from Monday, 1, to Sunday, 7.
inline int DayOfWeekToInt(engine::DayOfWeek dayOfWeek) {
    return dayOfWeek == engine::DayOfWeek::Sunday ? 7 : static_cast<int>(dayOfWeek);
}
inline engine::DayOfWeek IntToDayOfWeek(int day) {
    return static_cast<engine::DayOfWeek>(day % 7);
}

// The time in which an event runs. The factories return nothing for a window that would reach out of the
// calendar.
struct EventWindow {
    engine::DateTime Start;
    engine::DateTime End;

    // The window starts at 00:00, so many days after the day of `now`.
    static std::optional<EventWindow> FromMidnight(engine::DateTime now, int offsetDays, double hours) {
        try {
            const engine::DateTime start = now.Date().AddDays(offsetDays);
            return EventWindow{start, start.AddHours(hours)};
        } catch (const std::out_of_range&) {
            return std::nullopt;
        }
    }
    // The window starts on that day of the week of `now`, which may be past.
    static std::optional<EventWindow> InWeekOf(engine::DateTime now, engine::DayOfWeek day, double hours) {
        return FromMidnight(now, DayOfWeekToInt(day) - DayOfWeekToInt(now.DayOfWeek()), hours);
    }
};

}  // namespace events
