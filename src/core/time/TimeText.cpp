/*
 * Writes seconds as a clock text of two or three parts, with negative times read as zero.
 */
#include "core/time/TimeText.h"

#include <algorithm>
#include <fmt/format.h>

namespace core {

std::string GetTime(std::int64_t seconds, bool showThree, bool isSmartThree) {
    seconds = std::max<std::int64_t>(seconds, 0);
    const std::int64_t hours = seconds / 3600;
    const std::int64_t minutes = seconds / 60 % 60;
    if (showThree || (isSmartThree && hours > 0)) {
        return fmt::format("{:02}:{:02}:{:02}", hours, minutes, seconds % 60);
    }
    // 3725 seconds give "01:02" here and "01:02:05" above, while 462 give "07:42".
    return hours > 0 ? fmt::format("{:02}:{:02}", hours, minutes)
                     : fmt::format("{:02}:{:02}", minutes, seconds % 60);
}

}  // namespace core
