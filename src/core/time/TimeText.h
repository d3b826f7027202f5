#pragma once

#include <cstdint>
#include <string>

namespace core {

// Returns a time such as "07:42". From an hour on it shows hours and minutes, or with `isSmartThree` hours,
// minutes and seconds. `showThree` always shows all three.
std::string GetTime(std::int64_t seconds, bool showThree = false, bool isSmartThree = false);

}  // namespace core
