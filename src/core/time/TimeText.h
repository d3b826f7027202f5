#pragma once

#include <cstdint>
#include <string>

namespace core {

// "07:42". From an hour on hours and minutes, or all three: always with `showThree`, and then with
// `isSmartThree`.
std::string GetTime(std::int64_t seconds, bool showThree = false, bool isSmartThree = false);

}  // namespace core
