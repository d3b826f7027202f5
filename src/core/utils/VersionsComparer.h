#pragma once

#include <string_view>

namespace core {

// Compares versions such as "1.4.29". A part that is no whole number throws `std::invalid_argument`.
class VersionsComparer {
public:
    static bool IsVersion(std::string_view text);
    // Returns -1, 0 or 1. "1.2" comes before "1.2.0", and an empty version before all others.
    static int Compare(std::string_view a, std::string_view b);
    static bool IsSmaller(std::string_view a, std::string_view b) { return Compare(a, b) < 0; }
    static bool IsGreater(std::string_view a, std::string_view b) { return Compare(a, b) > 0; }
    static bool IsSameVersion(std::string_view a, std::string_view b) { return a == b; }
    // Only the first `parts` numbers count.
    static bool IsSameVersion(std::string_view a, std::string_view b, int parts);
};

}  // namespace core
