#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

namespace engine {

// Numbers in texts that are stored, parsed or sent: always with "." and never by the user's language.

// Parses a decimal integer with an optional sign and spaces around it. Returns nothing for any other text and
// for a number out of range.
std::optional<std::int64_t> ParseInt64(std::string_view text);
std::optional<int> ParseInt(std::string_view text);
// Parses a number that may also have a decimal point and an exponent.
std::optional<double> ParseDouble(std::string_view text);
std::optional<float> ParseFloat(std::string_view text);

// Returns the shortest text that reads back as the same number: 20, 1.5.
std::string ShortText(double value);
std::string ShortText(float value);
// Writes 17 significant digits, which keep every double exactly.
std::string G17(double value);
std::string FixedText(double value, int decimals);
// Pads the number with zeros to at least so many digits: 07.
std::string PaddedText(std::int64_t value, int digits);
// Writes thousands in groups of three with a space between: 1 234 567.
std::string ToStringWithDivision(std::int64_t value);
// Returns "True" or "False".
std::string ToText(bool value);

// Each way of rounding has its own name, since callers depend on the exact one. A number that is not finite
// gives 0, one beyond the range the nearest bound.
std::int64_t RoundHalfToEven(double value);
std::int64_t RoundHalfAwayFromZero(double value);
std::int64_t AddHalfAndTruncate(double value);
std::int64_t Truncate(double value);
int ToInt(std::int64_t value);  // to the nearest that fits

// These are the roundings that the game's rules use.
int RoundToInt(float value);  // halves to even
int RoundToNearestFive(int value);

}  // namespace engine
