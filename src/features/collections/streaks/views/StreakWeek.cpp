/*
 * Works out which days of a week to tick and where the line over them runs. Both factories choose
 * the first day and a line of no length, then let AddPreviousStreakDays stretch it backwards.
 */
#include "features/collections/streaks/views/StreakWeek.h"

#include <utility>

namespace streaks {

using engine::DayOfWeek;

StreakWeek StreakWeek::BeforeNewDay(DayOfWeek today, int previousDays) {
    StreakWeek week{.LineStart = today, .LineEnd = today};
    // On a Thursday, place 3, with 2 previous days, this ticks Wednesday and Tuesday. On a Monday
    // it starts at -1 and ticks nothing.
    week.AddPreviousStreakDays(week.PlaceOf(today) - 1, previousDays);
    return week;
}

StreakWeek StreakWeek::AfterMissedDay(DayOfWeek today, int streakDays, bool isTodayWon) {
    // On a Monday the week has to begin a day earlier, or yesterday would have no place to the
    // left of today.
    StreakWeek week{.FirstDay = today == DayOfWeek::Monday ? DayOfWeek::Sunday : DayOfWeek::Monday};
    const int missedPlace = week.PlaceOf(today) - 1;
    const DayOfWeek yesterday = week.DayAt(missedPlace);
    week.Statuses = {{today, isTodayWon ? StreakDayStatus::PreviousCompleted : StreakDayStatus::Current},
                     {yesterday, StreakDayStatus::Missed}};
    week.LineStart = week.LineEnd = yesterday;
    week.AddPreviousStreakDays(missedPlace - 1, streakDays);
    return week;
}

// Ticks the days from this place back, as far as the streak and the week reach.
void StreakWeek::AddPreviousStreakDays(int lastPlace, int days) {
    for (int place = lastPlace; place >= 0 && lastPlace - place < days; --place) {
        Statuses[DayAt(place)] = StreakDayStatus::PreviousCompleted;
        LineStart = DayAt(place);
        LineEnd = DayAt(lastPlace);
    }
}

DayOfWeek StreakWeek::DayAt(int place) const {
    // The remainder wraps past the end of the enum: with Sunday as 0 and Monday as 1, place 6
    // gives 7 % 7 = 0, a Sunday.
    return static_cast<DayOfWeek>((std::to_underlying(FirstDay) + place) % DaysInWeek);
}

int StreakWeek::PlaceOf(DayOfWeek day) const {
    // Adding 7 keeps the difference from going negative: 0 - 1 + 7 = 6 for that Sunday.
    return (std::to_underlying(day) - std::to_underlying(FirstDay) + DaysInWeek) % DaysInWeek;
}

StreakDayStatus StreakWeek::GetDayStatus(DayOfWeek day) const {
    const auto found = Statuses.find(day);
    return found == Statuses.end() ? StreakDayStatus::None : found->second;
}

}  // namespace streaks
