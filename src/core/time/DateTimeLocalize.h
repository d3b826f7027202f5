/*
 * Turns a date into its day and month by looking up the month's text in the time config and
 * putting the day's number into it.
 */
#pragma once

#include <string>

#include "core/time/TimeConfig.h"

namespace core {

// Writes dates as the player reads them.
class IDateTimeLocalize {
public:
    virtual ~IDateTimeLocalize() = default;
    virtual std::string DayOfMonth(const engine::DateTime& date) const = 0;  // "5 March"
};

class DateTimeLocalize final : public IDateTimeLocalize {
public:
    explicit DateTimeLocalize(const TimeConfig& timeConfig) : _timeConfig(timeConfig) {}

    std::string DayOfMonth(const engine::DateTime& date) const override {
        const MonthSettings* month = _timeConfig.GetMonth(date);
        // A month without an entry in the config gives an empty text.
        return month ? month->DayOfMonth().GetFormatted({date.Day()}) : std::string();
    }

private:
    const TimeConfig& _timeConfig;
};

}  // namespace core
