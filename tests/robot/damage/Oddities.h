#pragma once

#include <optional>
#include <string>
#include <vector>

// These functions damage single fields of a text. A text that is no JSON object or list is one field, with
// the name "".
namespace robot {

// The ways in which a field can be damaged. Those from `Negative` on keep its kind, so that only a check of
// the value itself can refuse them. They replace a number, also one that is written within a text, or a date.
enum class Oddity {
    Cut,
    Noise,
    Missing,
    Null,
    OtherKind,
    Emptied,
    Repeated,
    Negative,
    Zero,
    Thousand,
    LastDay,  // the last day of the calendar
    LargestInt,
    LastTick,
    LargestLong,
    SmallestInt,
};
std::vector<Oddity> AllOddities();

// Returns the names of all fields: "/Events/battle/Data/WinsCount", "/_saves/*/_day". The items of a list
// count as one field unless they have a "Name". A text that holds JSON is looked into.
std::vector<std::string> FieldsOf(const std::string& text);

// Returns the text with this oddity in every occurrence of the field, or nothing if that would change
// nothing.
std::optional<std::string> WithOddity(const std::string& text, const std::string& field, Oddity oddity);

}  // namespace robot
