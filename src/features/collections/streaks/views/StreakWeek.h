#pragma once

#include <map>

#include "engine/base/DateTime.h"

namespace streaks {

enum class StreakDayStatus { None, Current, PreviousCompleted, Missed };

// What the strip of a week shows: seven days from `FirstDay` on, and a line that joins those of the streak.
struct StreakWeek {
    engine::DayOfWeek FirstDay = engine::DayOfWeek::Monday;
    std::map<engine::DayOfWeek, StreakDayStatus> Statuses;
    engine::DayOfWeek LineStart = engine::DayOfWeek::Monday;
    engine::DayOfWeek LineEnd = engine::DayOfWeek::Monday;

    // Returns the week as it looks just before today is ticked, with so many days of the streak behind it.
    static StreakWeek BeforeNewDay(engine::DayOfWeek today, int previousDays);
    // Returns the week of a streak that missed yesterday. On a Monday it begins with that Sunday.
    static StreakWeek AfterMissedDay(engine::DayOfWeek today, int streakDays, bool isTodayWon = false);

    // Places count from 0 at the left.
    engine::DayOfWeek DayAt(int place) const;
    int PlaceOf(engine::DayOfWeek day) const;
    StreakDayStatus GetDayStatus(engine::DayOfWeek day) const;

private:
    void AddPreviousStreakDays(int lastPlace, int days);
};

inline constexpr int DaysInWeek = 7;

}  // namespace streaks
