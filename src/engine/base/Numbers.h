#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// Numbers in texts that are stored, parsed or sent: always with "." and never by the user's language.

// A decimal integer with an optional sign and spaces around it; none for anything else or out of range.
std::optional<std::int64_t> ParseInt64(std::string_view text);
std::optional<int> ParseInt(std::string_view text);
// The same with a decimal point and an exponent.
std::optional<double> ParseDouble(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);

// The shortest text that reads back as the same number: 20, 1.5.
std::string ShortText(double value);
std::string ShortText(float value);
// 17 significant digits, which keep every double exactly.
std::string G17(double value);
// The same into a text that is used again, for values that change in every frame.
void WriteG17(double value, std::string& text);
std::string FixedText(double value, int decimals);
// At least so many digits: 07.
std::string PaddedText(std::int64_t value, int digits);
// Thousands in groups of three with a space between: 1 234 567.
std::string ToStringWithDivision(std::int64_t value);
// "True" or "False".
std::string ToText(bool value);

// Each way to a whole number has its name, since other places rely on the very same one. A number that is not
// finite gives 0, one beyond the range the nearest bound.
std::int64_t RoundHalfToEven(double value);
std::int64_t RoundHalfAwayFromZero(double value);
std::int64_t AddHalfAndTruncate(double value);
std::int64_t Truncate(double value);
int ToInt(std::int64_t value);  // to the nearest that fits

// The forms that game rules name.
int RoundToInt(float value);  // halves to even
int RoundToNearestFive(int value);

}  // namespace engine
