/*
 * Stores the texts of an event's history in a snapshot and walks through them again, with a pair
 * of conversions for entries that hold a number and a day. A reader passed to VisitHistory may
 * throw, as Parse does, to reject one entry without ending the walk.
 */
#include "data/snapshot/SnapshotHistory.h"

#include <stdexcept>

#include "engine/base/Log.h"
#include "engine/base/Numbers.h"

namespace data {

void WriteHistory(Snapshot& snapshot, std::string_view key, const std::vector<std::string>& texts) {
    if (!texts.empty()) snapshot.WriteNested("Progression", key, SnapshotList(texts.begin(), texts.end()));
}

bool VisitHistory(const Snapshot& snapshot, std::string_view key,
                  const std::function<void(const std::string&)>& read) {
    const auto* list = snapshot.TryReadNested<SnapshotList>("Progression", key);
    if (!list) return false;
    std::size_t damaged = 0;
    for (const SnapshotValue& entry : *list) {
        try {
            if (!entry.As<std::string>()) throw std::invalid_argument("it is no text");
            read(*entry.As<std::string>());
        } catch (const std::exception& error) {
            if (damaged++ == 0)
                engine::LogException(error,
                                     "an entry of " + std::string(key) + " in the cloud save is left out");
        }
    }
    // An empty list is tested apart, since 0 < 0 would report it as wholly damaged. With 2 of 3
    // entries damaged the result is still true.
    return list->empty() || damaged < list->size();
}

NumberAndDay NumberAndDay::Parse(std::string_view text) {
    if (const std::size_t gap = text.find('_'); gap != std::string_view::npos) {
        const auto number = engine::ParseInt(text.substr(0, gap));
        // The cut to the pattern's ten characters drops whatever follows the day, so
        // "2_06_05_2024_x" reads as 2 and 06_05_2024.
        const auto day =
            engine::DateTime::FromText(text.substr(gap + 1, SnapshotDayPattern.size()), SnapshotDayPattern);
        if (number && day) return {*number, *day};
    }
    throw std::invalid_argument("\"" + std::string(text) + "\" in the cloud save is no number with a day");
}

std::string NumberAndDay::ToText() const {
    return std::to_string(Number) + "_" + Day.ToText(SnapshotDayPattern);
}

}  // namespace data
