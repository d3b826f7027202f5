#pragma once

#include <concepts>
#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

#include "engine/base/DateTime.h"

namespace engine {

// One value to be put into a text: a whole number, another number, a text, a boolean or a date.
class FormatValue {
public:
    template <std::integral T>
        requires(!std::same_as<T, bool> && !std::same_as<T, char>)
    FormatValue(T value) : _value(static_cast<std::int64_t>(value)) {}
    FormatValue(double value) : _value(value) {}
    FormatValue(float value) : _value(value) {}
    template <std::same_as<bool> T>
    FormatValue(T value) : _value(value) {}
    FormatValue(std::string value) : _value(std::move(value)) {}
    FormatValue(std::string_view value) : _value(std::string(value)) {}
    FormatValue(const char* value) : _value(std::string(value)) {}
    FormatValue(DateTime value) : _value(value) {}

    // Without a format this returns the shortest text. Numbers take "D2", "F5", "N0" (grouped thousands) and
    // patterns such as "#0", "000" and "0.#"; dates take the patterns of `DateTime`.
    std::string ToText(std::string_view format = {}) const;

private:
    std::variant<std::int64_t, double, float, bool, std::string, DateTime> _value;
};

class FormatError : public std::invalid_argument {
public:
    using std::invalid_argument::invalid_argument;
};

// Replaces "{index[,alignment][:format]}" by the arguments; "{{" and "}}" stand for braces. A missing
// argument or an open brace throws `FormatError`.
std::string FormatText(std::string_view pattern, const std::vector<FormatValue>& arguments);

// Day, month and year as people of this language write them ("en-GB": 05/03/2024).
std::string ShortDateText(const DateTime& date, const std::string& languageTag);

}  // namespace engine
