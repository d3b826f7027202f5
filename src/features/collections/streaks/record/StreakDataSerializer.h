#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "features/collections/streaks/StreakData.h"

namespace streaks {

// Turns the history into the text that is stored and uploaded, and back: [{"_startDay":5,"_endDay":7}].
class IStreakDataSerializer {
public:
    virtual ~IStreakDataSerializer() = default;
    virtual std::string Serialize(const std::vector<StreakData>& history) const = 0;
    // The empty text is an empty history. For a text that cannot be read, or whose days are out of order or
    // outside the calendar, this logs an error and returns nothing.
    virtual std::optional<std::vector<StreakData>> Deserialize(std::string_view text) const = 0;
};

class StreakDataSerializer final : public IStreakDataSerializer {
public:
    std::string Serialize(const std::vector<StreakData>& history) const override;
    std::optional<std::vector<StreakData>> Deserialize(std::string_view text) const override;
};

}  // namespace streaks
