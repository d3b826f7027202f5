#include "engine/base/Format.h"

#include <algorithm>
#include <cctype>
#include <cmath>
#include <fmt/format.h>
#include <memory>
#include <unicode/dtptngen.h>
#include <unicode/smpdtfmt.h>

#include "engine/base/Numbers.h"
#include "engine/base/Text.h"

namespace engine {

namespace {

// Returns the number after a format's letter, such as 2 for "D2".
int DigitsOf(std::string_view format, int absent) {
    return std::clamp(ParseInt(format.substr(1)).value_or(absent), 0, 99);
}

std::string WithThousandsApart(double value, int decimals) {
    const std::string text = FixedText(std::abs(value), decimals);
    const std::size_t point = std::min(text.find('.'), text.size());
    const std::string whole = ToStringWithDivision(ParseInt64(text.substr(0, point)).value_or(0));
    return (value < 0 ? "-" : "") + whole + text.substr(point);
}

// "#0.0#": a 0 always gives a digit, a # only where the number has one.
std::string ByPattern(double value, std::string_view pattern) {
    const std::size_t point = std::min(pattern.find('.'), pattern.size());
    const std::string_view decimals = pattern.substr(std::min(point + 1, pattern.size()));
    std::string text = FixedText(std::abs(value), static_cast<int>(decimals.size()));
    if (!decimals.empty()) {
        const std::size_t needed = decimals.find_last_of('0') + 1;  // 0 when there is none
        const std::size_t first = text.find('.') + 1;
        while (text.size() > first + needed && text.back() == '0') text.pop_back();
        if (text.back() == '.') text.pop_back();
    }
    const std::size_t digits = std::min(text.find('.'), text.size());
    const auto needed = static_cast<std::size_t>(std::ranges::count(pattern.substr(0, point), '0'));
    if (digits < needed) text.insert(0, needed - digits, '0');
    return (value < 0 ? "-" : "") + text;
}

std::string NumberText(double value, std::string_view format) {
    switch (format[0]) {
        case 'F':
        case 'f':
            return FixedText(value, DigitsOf(format, 2));
        case 'N':
        case 'n':
            return WithThousandsApart(value, DigitsOf(format, 2));
        case 'G':
        case 'g':
            return format == "G17" ? G17(value) : ShortText(value);
        case '0':
        case '#':
        case '.':
            return ByPattern(value, format);
        default:
            throw FormatError(fmt::format("unknown number format '{}'", format));
    }
}

// A placeholder: what stands between two braces.
struct Place {
    int index = 0;
    int alignment = 0;  // negative: to the left
    std::string_view format;
};

Place ParsePlace(std::string_view inner) {
    Place place;
    const std::size_t colon = inner.find(':');
    if (colon != std::string_view::npos) place.format = inner.substr(colon + 1);
    const std::string_view head = inner.substr(0, colon);
    const std::size_t comma = head.find(',');
    const auto index = ParseInt(head.substr(0, comma));
    const auto alignment = comma == std::string_view::npos ? 0 : ParseInt(head.substr(comma + 1));
    if (!index || *index < 0 || !alignment || std::abs(*alignment) > 1000) {
        throw FormatError(fmt::format("'{{{}}}' names no argument", inner));
    }
    place.index = *index;
    place.alignment = *alignment;
    return place;
}

std::string Aligned(std::string text, int alignment) {
    const int missing = std::abs(alignment) - Utf16Length(text);
    if (missing > 0) text.insert(alignment < 0 ? text.size() : 0, missing, ' ');
    return text;
}

}  // namespace

std::string FormatValue::ToText(std::string_view format) const {
    if (const auto* text = std::get_if<std::string>(&_value)) return *text;
    if (const auto* flag = std::get_if<bool>(&_value)) return engine::ToText(*flag);
    if (const auto* date = std::get_if<DateTime>(&_value)) {
        return date->ToText(format.empty() ? "MM/dd/yyyy HH:mm:ss" : format);
    }
    if (const auto* integer = std::get_if<std::int64_t>(&_value)) {
        if (format.empty()) return std::to_string(*integer);
        if (format[0] == 'D' || format[0] == 'd') return PaddedText(*integer, DigitsOf(format, 1));
        return NumberText(static_cast<double>(*integer), format);
    }
    if (const auto* number = std::get_if<float>(&_value)) {
        return format.empty() ? ShortText(*number) : NumberText(*number, format);
    }
    const double number = std::get<double>(_value);
    return format.empty() ? ShortText(number) : NumberText(number, format);
}

std::string FormatText(std::string_view pattern, const std::vector<FormatValue>& arguments) {
    std::string text;
    while (!pattern.empty()) {
        const std::size_t brace = std::min(pattern.find_first_of("{}"), pattern.size());
        text += pattern.substr(0, brace);
        pattern.remove_prefix(brace);
        if (pattern.empty()) break;
        if (pattern.size() > 1 && pattern[1] == pattern[0]) {
            text += pattern[0];
            pattern.remove_prefix(2);
            continue;
        }
        const std::size_t end = pattern.find('}');
        if (pattern[0] == '}' || end == std::string_view::npos) throw FormatError("a brace stands alone");
        const Place place = ParsePlace(pattern.substr(1, end - 1));
        if (place.index >= static_cast<int>(arguments.size())) {
            throw FormatError(fmt::format("there is no argument {}", place.index));
        }
        text += Aligned(arguments[place.index].ToText(place.format), place.alignment);
        pattern.remove_prefix(end + 1);
    }
    return text;
}

std::string ShortDateText(const DateTime& date, const std::string& languageTag) {
    UErrorCode status = U_ZERO_ERROR;
    const icu::Locale locale = icu::Locale::forLanguageTag(languageTag, status);
    const std::unique_ptr<icu::DateTimePatternGenerator> patterns(
        icu::DateTimePatternGenerator::createInstance(locale, status));
    if (U_FAILURE(status)) return date.ToText("MM/dd/yyyy");
    icu::SimpleDateFormat format(patterns->getBestPattern("yMMdd", status), locale, status);
    if (U_FAILURE(status)) return date.ToText("MM/dd/yyyy");
    format.adoptTimeZone(icu::TimeZone::getGMT()->clone());
    icu::UnicodeString text;
    format.format(static_cast<double>(date.WithKind(DateTimeKind::Utc).ToUnixMilliseconds()), text);
    std::string result;
    return text.toUTF8String(result);
}

}  // namespace engine
