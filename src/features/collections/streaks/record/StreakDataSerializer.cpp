/*
 * Converts the history to a JSON array with one entry per streak, and back. Writing takes the list
 * as it is; reading checks it and rejects the whole text for one bad entry.
 */
#include "features/collections/streaks/record/StreakDataSerializer.h"

#include <stdexcept>

#include "engine/base/DateTimeExtensions.h"
#include "engine/base/Log.h"
#include "engine/base/Text.h"
#include "engine/data/json/Json.h"

namespace streaks {

using engine::Json;

namespace {

std::vector<StreakData> ReadHistory(const Json& json) {
    std::vector<StreakData> history;
    // Lets the first streak start on day 0, as any start must be greater than the previous end.
    std::int64_t previousEnd = -1;
    for (const Json& entry : json.Items()) {
        const auto start = entry.Get<std::int64_t>("_startDay");
        const auto end = entry.Get<std::int64_t>("_endDay");
        // After days 5 to 7 a start of 7 fails and 8 passes. Checking `end` against the calendar
        // is enough, as the start is neither negative nor later.
        if (start <= previousEnd || end < start || !engine::IsGlobalDay(end)) {
            throw std::out_of_range("the days are out of order or outside the calendar");
        }
        history.emplace_back(start, end);
        previousEnd = end;
    }
    return history;
}

}  // namespace

std::string StreakDataSerializer::Serialize(const std::vector<StreakData>& history) const {
    Json::Array entries;
    for (const StreakData& streak : history) {
        Json& entry = entries.emplace_back();
        entry["_startDay"] = streak.GlobalStartDay();
        entry["_endDay"] = streak.GlobalEndDay();
    }
    return Json(std::move(entries)).ToText();
}

std::optional<std::vector<StreakData>> StreakDataSerializer::Deserialize(std::string_view text) const {
    if (engine::Trim(text).empty()) return std::vector<StreakData>();
    try {
        return ReadHistory(Json::Parse(text));
    } catch (...) {
        engine::LogException(std::current_exception(), "the streaks cannot be read");
        // Differs from an empty list on purpose: a snapshot reader must be able to keep the
        // history of the device.
        return {};
    }
}

}  // namespace streaks
