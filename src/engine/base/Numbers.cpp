/*
 * Converts numbers to text and back and rounds them, independent of the user's language. The
 * parsers share one template that accepts a text only as a whole. The rounding functions first
 * round as a double and then pass through `ToInt64`, which keeps the result in range; `ToInt`
 * narrows further to int.
 */
#include "engine/base/Numbers.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <fmt/format.h>
#include <limits>

namespace engine {

namespace {

// `from_chars` accepts neither leading spaces nor a plus, so both go first. The plus stays before
// a minus, so that "+-5" is still refused. A text of spaces alone becomes empty and fails to
// parse.
std::string_view WithoutSpacesAndPlus(std::string_view text) {
    constexpr std::string_view Spaces = " \t\n\v\f\r";
    text.remove_prefix(std::min(text.find_first_not_of(Spaces), text.size()));
    text = text.substr(0, text.find_last_not_of(Spaces) + 1);
    const bool hasPlus = text.size() > 1 && text[0] == '+' && text[1] != '-';
    return hasPlus ? text.substr(1) : text;
}

template <class T>
std::optional<T> Parse(std::string_view text) {
    text = WithoutSpacesAndPlus(text);
    T value{};
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
    // The number must reach the end of the text: "12a" gives nothing.
    const bool isWhole = error == std::errc() && end == text.data() + text.size();
    return isWhole ? std::optional(value) : std::nullopt;
}

std::int64_t ToInt64(double whole) {
    constexpr double Limit = 0x1p63;
    if (!std::isfinite(whole)) return 0;
    // 2^63 is exact as a double while the largest int64 is not, hence `>=` here. -2^63 itself fits
    // and passes on to the cast.
    if (whole >= Limit) return std::numeric_limits<std::int64_t>::max();
    if (whole < -Limit) return std::numeric_limits<std::int64_t>::min();
    return static_cast<std::int64_t>(whole);
}

}  // namespace

std::optional<std::int64_t> ParseInt64(std::string_view text) {
    return Parse<std::int64_t>(text);
}
std::optional<int> ParseInt(std::string_view text) {
    return Parse<int>(text);
}
std::optional<double> ParseDouble(std::string_view text) {
    return Parse<double>(text);
}
std::optional<float> ParseFloat(std::string_view text) {
    return Parse<float>(text);
}

std::string ShortText(double value) {
    return fmt::format("{}", value);
}
std::string ShortText(float value) {
    return fmt::format("{}", value);
}
std::string G17(double value) {
    return fmt::format("{:.17G}", value);
}
std::string FixedText(double value, int decimals) {
    return fmt::format("{:.{}f}", value, decimals);
}
std::string PaddedText(std::int64_t value, int digits) {
    // The width counts the minus sign, so negative numbers get one more: -7 with two digits
    // becomes "-07".
    return fmt::format("{:0{}}", value, value < 0 ? digits + 1 : digits);
}

std::string ToStringWithDivision(std::int64_t value) {
    std::string text = fmt::format("{}", value);
    const int firstDigit = value < 0 ? 1 : 0;
    // Goes from the right so that earlier insertions do not shift later places: 1234567 gets
    // spaces at 4 and then 1. Stopping at `firstDigit` keeps "-123 456" from getting a space after
    // its sign.
    for (int i = static_cast<int>(text.size()) - 3; i > firstDigit; i -= 3) text.insert(i, 1, ' ');
    return text;
}

std::string ToText(bool value) {
    return value ? "True" : "False";
}

// The processor rounds halves to even unless told otherwise, and nobody here tells it.
std::int64_t RoundHalfToEven(double value) {
    return ToInt64(std::nearbyint(value));
}
std::int64_t RoundHalfAwayFromZero(double value) {
    return ToInt64(std::round(value));
}
std::int64_t AddHalfAndTruncate(double value) {
    // Differs from the others below zero: -2.7 becomes -2.2 and then -2.
    return ToInt64(std::trunc(value + 0.5));
}
std::int64_t Truncate(double value) {
    return ToInt64(std::trunc(value));
}

int ToInt(std::int64_t value) {
    using Limits = std::numeric_limits<int>;
    return static_cast<int>(std::clamp<std::int64_t>(value, Limits::min(), Limits::max()));
}

int RoundToInt(float value) {
    return ToInt(RoundHalfToEven(value));
}
int RoundToNearestFive(int value) {
    // 12 gives 2.4, 2 and then 10; 13 gives 2.6, 3 and then 15.
    return ToInt(RoundHalfAwayFromZero(value / 5.0) * 5);
}

}  // namespace engine
