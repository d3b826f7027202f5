#include "data/snapshot/SnapshotHistory.h"

#include <stdexcept>

#include "engine/base/Numbers.h"

namespace data {

void WriteHistory(Snapshot& snapshot, std::string_view key, const std::vector<std::string>& texts) {
    if (!texts.empty()) snapshot.WriteNested("Progression", key, SnapshotList(texts.begin(), texts.end()));
}

std::optional<std::vector<std::string>> ReadHistory(const Snapshot& snapshot, std::string_view key) {
    const auto* list = snapshot.TryReadNested<SnapshotList>("Progression", key);
    if (!list) return std::nullopt;
    std::vector<std::string> texts;
    for (const SnapshotValue& entry : *list) {
        const auto* text = entry.As<std::string>();
        if (!text)
            throw std::invalid_argument("an entry of " + std::string(key) + " in the cloud save is no text");
        texts.push_back(*text);
    }
    return texts;
}

NumberAndDay NumberAndDay::Parse(std::string_view text) {
    if (const std::size_t gap = text.find('_'); gap != std::string_view::npos) {
        const auto number = engine::ParseInt(text.substr(0, gap));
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
