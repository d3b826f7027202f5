#pragma once

#include <cstdint>
#include <string>

#include "engine/base/DateTime.h"

// Lengths of time as texts with units, in as many words as there is room for.
namespace core {

enum class KeyTimeMeasures { Days, Hours, Minutes, Seconds };

// Names the units: "4h" for 4 and "h".
class IProviderTextTime {
public:
    virtual ~IProviderTextTime() = default;
    virtual std::string TextMeasure(KeyTimeMeasures measure) const = 0;
};

class ITimeFormatter {
public:
    virtual ~ITimeFormatter() = default;
    virtual std::string FormatTime(engine::TimeSpan span) const = 0;
};

// Returns the part of the span in this unit, as a clock shows it, or with `total` the whole span in full
// units.
int GetValueFromSpan(engine::TimeSpan span, KeyTimeMeasures measure, bool total);

class TimeFormatterBase : public ITimeFormatter {
protected:
    struct Value {
        KeyTimeMeasures measure;
        bool total;
    };

    explicit TimeFormatterBase(const IProviderTextTime& texts) : _texts(texts) {}
    // Joins the values with spaces. All but the first have two digits.
    std::string Join(engine::TimeSpan span, std::initializer_list<Value> values) const;

private:
    const IProviderTextTime& _texts;
};

// Writes a time always in the same unit.
class FormatterOneValueType final : public TimeFormatterBase {
public:
    FormatterOneValueType(const IProviderTextTime& texts, KeyTimeMeasures measure, bool total)
        : TimeFormatterBase(texts), _value{measure, total} {}
    std::string FormatTime(engine::TimeSpan span) const override { return Join(span, {_value}); }

private:
    Value _value;
};

// Writes a time in the largest unit of which it has at least one.
class FormatterTimeOneValue final : public TimeFormatterBase {
public:
    FormatterTimeOneValue(const IProviderTextTime& texts, bool total)
        : TimeFormatterBase(texts), _total(total) {}
    std::string FormatTime(engine::TimeSpan span) const override;

private:
    bool _total;
};

// Writes "3h 07m", or minutes alone.
class FormatterTimerHourMinutes final : public TimeFormatterBase {
public:
    explicit FormatterTimerHourMinutes(const IProviderTextTime& texts) : TimeFormatterBase(texts) {}
    std::string FormatTime(engine::TimeSpan span) const override;
};

// Writes the two largest units: "2d 04h", "4h 18m" or "18m 05s".
class FormatterTimerTwoValues final : public TimeFormatterBase {
public:
    explicit FormatterTimerTwoValues(const IProviderTextTime& texts) : TimeFormatterBase(texts) {}
    std::string FormatTime(engine::TimeSpan span) const override;
};

// Writes "2d 04h 18m" or "4h 18m 05s".
class FormatterTimerThreeValue final : public TimeFormatterBase {
public:
    explicit FormatterTimerThreeValue(const IProviderTextTime& texts) : TimeFormatterBase(texts) {}
    std::string FormatTime(engine::TimeSpan span) const override;
};

class IFormatterMs {
public:
    virtual ~IFormatterMs() = default;
    virtual std::string Format(std::int64_t milliseconds) const = 0;
};

// Writes whole seconds.
class FormatterMsBase final : public IFormatterMs {
public:
    std::string Format(std::int64_t milliseconds) const override {
        return std::to_string(milliseconds / 1000);
    }
};

// Writes seconds with their fraction in the place of {0}.
class FormatterMsRoundSec final : public IFormatterMs {
public:
    explicit FormatterMsRoundSec(std::string pattern) : _pattern(std::move(pattern)) {}
    std::string Format(std::int64_t milliseconds) const override;

private:
    std::string _pattern;
};

// Writes whole seconds in steps: 10, 15, 20.
class FormatterMsRoundWithValue final : public IFormatterMs {
public:
    explicit FormatterMsRoundWithValue(std::int64_t step) : _step(step) {}
    std::string Format(std::int64_t milliseconds) const override {
        return std::to_string(milliseconds / 1000 / _step * _step);
    }

private:
    std::int64_t _step;
};

}  // namespace core
