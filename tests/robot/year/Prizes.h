#pragma once

#include <map>
#include <string>

namespace robot {
class Robot;
}

namespace robot::year {

// Hints, lives and all-notes, under these three names.
using Items = std::map<std::string, int>;
inline constexpr const char* Hints = "hints";
inline constexpr const char* Lives = "lives";
inline constexpr const char* AllNotes = "all-notes";

// Reads the prize that the open dialog shows.
Items ReadPrize(Robot& robot);
// Reads the digits of an element's text as one number, so "+1,200" is 1200.
int ReadCount(Robot& robot, const std::string& element);

}  // namespace robot::year
