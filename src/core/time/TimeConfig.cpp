/*
 * Looks up the words for months and weekdays. Months are found by position and weekdays by search,
 * and a miss gives null or an empty text rather than an error.
 */
#include "core/time/TimeConfig.h"

#include <algorithm>

#include "engine/base/DateTimeExtensions.h"

namespace core {

const MonthSettings* TimeConfig::GetMonth(int month) const {
    const bool isThere = month >= 1 && month <= static_cast<int>(_months.size());
    // The list counts from 0, so month 3 reads index 2.
    return isThere ? &_months[static_cast<std::size_t>(month - 1)] : nullptr;
}

const MonthSettings* TimeConfig::GetMonthFromDay(std::int64_t globalDay) const {
    return GetMonth(engine::ToDateTimeFromGlobalDay(globalDay));
}

std::string TimeConfig::GetDay(engine::DayOfWeek day) const {
    // If a day is listed twice, the first entry counts.
    const auto found = std::ranges::find(_days, day, &DayOfWeekLocalization::_dayOfWeek);
    return found == _days.end() ? std::string() : found->_localizedName.Value();
}

std::string TimeConfig::GetShortDay(engine::DayOfWeek day) const {
    const auto found = std::ranges::find(_days, day, &DayOfWeekLocalization::_dayOfWeek);
    return found == _days.end() ? std::string() : found->_shortName.Value();
}

}  // namespace core
