#pragma once

#include <string_view>

// Compares versions such as "1.10.2": whole numbers with dots between. Anything else throws
// `std::invalid_argument`.
namespace core::VersionsComparer {

// -1, 0 or 1. An empty text comes first, and "1.2" before "1.2.0".
int Compare(std::string_view a, std::string_view b);
inline bool IsSmaller(std::string_view a, std::string_view b) {
    return Compare(a, b) < 0;
}
inline bool IsGreater(std::string_view a, std::string_view b) {
    return Compare(a, b) > 0;
}

// Character by character.
inline bool IsSameVersion(std::string_view a, std::string_view b) {
    return a == b;
}
// The first parts are the same; false when there are fewer.
bool IsSameVersion(std::string_view a, std::string_view b, int parts);

}  // namespace core::VersionsComparer
