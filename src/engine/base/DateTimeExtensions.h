#pragma once

#include "engine/base/DateTime.h"

namespace engine {

// Days and months as plain numbers, the form in which histories and streaks keep them.

// Whole days since 0001-01-01.
inline std::int64_t ToGlobalDay(const DateTime& date) {
    return date.Ticks() / TimeSpan::TicksPerDay;
}
inline DateTime ToDateTimeFromGlobalDay(std::int64_t day) {
    return DateTime().AddDays(static_cast<double>(day));
}
// Returns false for a stored number that is no day of the calendar.
inline bool IsGlobalDay(std::int64_t day) {
    return day >= 0 && day <= DateTime::MaxTicks / TimeSpan::TicksPerDay;
}

// Returns year × 12 + month − 1.
inline std::int64_t ToGlobalMonth(const DateTime& date) {
    return date.Year() * 12 + date.Month() - 1;
}
inline DateTime ToDateTimeMonth(std::int64_t globalMonth) {
    return DateTime(static_cast<int>(globalMonth / 12), static_cast<int>(globalMonth % 12) + 1, 1);
}

}  // namespace engine
