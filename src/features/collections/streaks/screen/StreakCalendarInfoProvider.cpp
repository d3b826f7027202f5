/*
 * Turns the history of streaks into what the calendar asks for: its range of months and a mask of
 * marked days for each. The converter works in global day numbers, so a streak that crosses the
 * edge of a month is simply cut to it.
 */
#include "features/collections/streaks/screen/StreakCalendarInfoProvider.h"

#include <algorithm>

#include "core/time/TimeProvider.h"
#include "features/collections/streaks/IStreakService.h"

namespace streaks {

std::int32_t StreakMonthBitmapConverter::GetBitMapForMonth(std::span<const StreakData> history,
                                                           const engine::DateTime& date) {
    const std::int64_t first = engine::ToGlobalDay(date) - (date.Day() - 1);
    const std::int64_t last = first + engine::DateTime::DaysInMonth(date.Year(), date.Month()) - 1;
    // From the first streak that ends in this month or later up to the first that starts after it.
    const auto begin = std::ranges::lower_bound(history, first, {}, &StreakData::GlobalEndDay);
    const auto end = std::ranges::upper_bound(history, last, {}, &StreakData::GlobalStartDay);
    BitMap days;
    for (auto streak = begin; streak < end; ++streak) {
        const std::int64_t until = std::min(streak->GlobalEndDay(), last);
        // A streak from the 28th of the previous month to the 3rd of this one sets bits 0 to 2.
        for (std::int64_t day = std::max(streak->GlobalStartDay(), first); day <= until; ++day) {
            days.SetBit(static_cast<int>(day - first));
        }
    }
    return days.Bits();
}

std::int64_t StreakCalendarInfoProvider::GetCurrentMonth() const {
    return engine::ToGlobalMonth(_timeProvider.Now());
}

std::int64_t StreakCalendarInfoProvider::GetMinMonth() const {
    const std::vector<StreakData>& history = _service.Streaks();
    // Without any streak the calendar has just the current month.
    return history.empty() ? GetCurrentMonth() : engine::ToGlobalMonth(history.front().StartDay());
}

BitMap StreakCalendarInfoProvider::GetMonthBitMap(std::int64_t month) const {
    return BitMap(
        StreakMonthBitmapConverter::GetBitMapForMonth(_service.Streaks(), engine::ToDateTimeMonth(month)));
}

}  // namespace streaks
