/*
 * Holds the localized names of months and weekdays. The `Fields` methods pair each stored name
 * with its member, and the lookups turn a month number, a date, a day count or a weekday into the
 * matching entry or text.
 */
#pragma once

#include <vector>

#include "engine/base/DateTime.h"
#include "engine/base/Owner.h"
#include "ui/localization/LocalizedString.h"

namespace core {

// How a month is called, alone and behind a day: "March", "5 March".
class MonthSettings {
public:
    // The names in quotes belong to the stored data, so renaming one here alone would part it from
    // that data.
    static void Fields(auto& f) {
        f("_monthKey", &MonthSettings::_monthKey);
        f("_dayOfMonthKey", &MonthSettings::_dayOfMonthKey);
    }

    // The key getters give the identifier of a text, while `Month` and `DayOfMonth` give the text
    // object itself, ready to be formatted.
    const std::string& MonthKey() const { return _monthKey.Key(); }
    const std::string& DayOfMonthKey() const { return _dayOfMonthKey.Key(); }
    const ui::LocalizedString& Month() const { return _monthKey; }
    const ui::LocalizedString& DayOfMonth() const { return _dayOfMonthKey; }

private:
    ui::LocalizedString _monthKey;
    ui::LocalizedString _dayOfMonthKey;
};

struct DayOfWeekLocalization {
    engine::DayOfWeek _dayOfWeek = engine::DayOfWeek::Sunday;
    ui::LocalizedString _localizedName;
    ui::LocalizedString _shortName;

    static void Fields(auto& f) {
        f("_dayOfWeek", &DayOfWeekLocalization::_dayOfWeek);
        f("_localizedName", &DayOfWeekLocalization::_localizedName);
        f("_shortName", &DayOfWeekLocalization::_shortName);
    }
};

// The words of the calendar: assets/settings/TimeConfig.xml.
class TimeConfig final : public engine::Owner {
public:
    static void Fields(auto& f) {
        f("_months", &TimeConfig::_months);
        f("_days", &TimeConfig::_days);
    }

    // The month runs from 1 to 12. Returns null for any other number.
    const MonthSettings* GetMonth(int month) const;
    // Uses only the month of the date, so the same month of different years gives the same entry.
    const MonthSettings* GetMonth(const engine::DateTime& date) const { return GetMonth(date.Month()); }
    const MonthSettings* GetMonthFromDay(std::int64_t globalDay) const;
    std::string GetDay(engine::DayOfWeek day) const;
    std::string GetShortDay(engine::DayOfWeek day) const;

private:
    std::vector<MonthSettings> _months;  // January first
    // Found by `_dayOfWeek`, so unlike the months these may stand in any order.
    std::vector<DayOfWeekLocalization> _days;
};

}  // namespace core
