/*
 * Turns lengths of time into short texts. Each span formatter picks its units by the size of the
 * span and hands them to `Join`, which gets each number from `GetValueFromSpan` and each unit's
 * name from the text provider. The millisecond formatter goes its own way and fills a pattern.
 */
#include "core/time/TimeFormatters.h"

#include <stdexcept>

#include "engine/base/Format.h"
#include "engine/base/Numbers.h"

namespace core {

using namespace engine;

int GetValueFromSpan(TimeSpan span, KeyTimeMeasures measure, bool total) {
    switch (measure) {
        case KeyTimeMeasures::Days:
            // No larger unit exists here, so `total` makes no difference.
            return span.Days();
        case KeyTimeMeasures::Hours:
            // A span of 1 day and 2 hours gives 26 with `total` and 2 without. The cast drops the
            // started hour.
            return total ? static_cast<int>(span.TotalHours()) : span.Hours();
        case KeyTimeMeasures::Minutes:
            return total ? static_cast<int>(span.TotalMinutes()) : span.Minutes();
        case KeyTimeMeasures::Seconds:
            return total ? static_cast<int>(span.TotalSeconds()) : span.Seconds();
    }
    // Reached only with a value outside the enum.
    throw std::out_of_range("keyTimeMeasures");
}

std::string TimeFormatterBase::Join(TimeSpan span, std::initializer_list<Value> values) const {
    std::string text;
    for (const auto& [measure, total] : values) {
        const int value = GetValueFromSpan(span, measure, total);
        // An empty text marks the first value. With the units "h" and "m", 4 hours and 5 minutes
        // become "4h 05m".
        text += text.empty() ? std::to_string(value) : " " + PaddedText(value, 2);
        text += _texts.TextMeasure(measure);
    }
    return text;
}

using enum KeyTimeMeasures;

std::string FormatterTimeOneValue::FormatTime(TimeSpan span) const {
    // Tested from the largest unit down, so anything under a minute ends up in seconds.
    const KeyTimeMeasures measure = span.Days() >= 1      ? Days
                                    : span.Hours() >= 1   ? Hours
                                    : span.Minutes() >= 1 ? Minutes
                                                          : Seconds;
    return Join(span, {{measure, _total}});
}

std::string FormatterTimerHourMinutes::FormatTime(TimeSpan span) const {
    if (span.Hours() < 1) return Join(span, {{Minutes, true}});
    return Join(span, {{Hours, true}, {Minutes, false}});
}

std::string FormatterTimerTwoValues::FormatTime(TimeSpan span) const {
    // Days must be tested first, because `Hours` leaves out full days and would be 0 for exactly 2
    // days.
    if (span.Days() >= 1) return Join(span, {{Days, true}, {Hours, false}});
    if (span.Hours() < 1) return Join(span, {{Minutes, true}, {Seconds, false}});
    return Join(span, {{Hours, true}, {Minutes, false}});
}

std::string FormatterTimerThreeValue::FormatTime(TimeSpan span) const {
    if (span.Days() < 1) return Join(span, {{Hours, true}, {Minutes, false}, {Seconds, false}});
    return Join(span, {{Days, true}, {Hours, false}, {Minutes, false}});
}

std::string FormatterMsRoundSec::Format(std::int64_t milliseconds) const {
    // Dividing as a float keeps the fraction: 1500 gives 1.5.
    return FormatText(_pattern, {static_cast<float>(milliseconds) / 1000});
}

}  // namespace core
