#pragma once

#include <cstdint>

#include "engine/base/DateTime.h"

namespace data {

// One month of the calendar, as it stood when the record was made. Days are counted since 0001-01-01.
struct InfoMonth {
    int Year = 1;
    int Month = 1;
    int DaysInMonth = 0;
    std::int64_t StartDay = 0;
    engine::DayOfWeek StartDayOfWeek = engine::DayOfWeek::Monday;
    bool IsCurrentMonth = false;
    int Completed = 0;        // the number of won days
    int MaxDayAvailable = 0;  // the number of days that can be played
    std::int64_t Today = 0;

    bool IsCompleted() const { return Completed == DaysInMonth; }
    std::int64_t LastDay() const { return StartDay + DaysInMonth - 1; }
    std::int64_t LastAvailableDay() const { return StartDay + MaxDayAvailable - 1; }
};

}  // namespace data
