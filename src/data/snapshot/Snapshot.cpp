/*
 * Reads and writes a tree of named values. Writers go through Root and MapIn, which create the
 * missing levels, while readers get null for whatever is absent and change nothing.
 */
#include "data/snapshot/Snapshot.h"

#include <cctype>

namespace data {

// A mark that is missing or not a boolean counts as false.
bool Snapshot::HasMark(std::string_view name) const {
    const bool* mark = TryRead<bool>(name);
    return mark && *mark;
}

// The pointer leads into Data, so it must not be kept once Data is replaced.
const SnapshotValue* Snapshot::Read(std::string_view key) const {
    if (!Data) return nullptr;
    const auto found = Data->find(key);
    return found == Data->end() ? nullptr : &found->second;
}

std::optional<std::int64_t> Snapshot::TryReadWhole(const SnapshotMap& map, std::string_view key) {
    if (const auto* number = TryRead<std::int32_t>(map, key)) return *number;
    if (const auto* number = TryRead<std::int64_t>(map, key)) return *number;
    return std::nullopt;
}

void Snapshot::Write(SnapshotMap& map, std::string_view key, SnapshotValue value) {
    // A second write to the same key replaces the first.
    map.insert_or_assign(std::string(key), std::move(value));
}

Snapshot& Snapshot::Write(std::string_view key, SnapshotValue value) {
    Write(Root(), key, std::move(value));
    return *this;
}

Snapshot& Snapshot::WriteNested(std::string_view key1, std::string_view key2, SnapshotValue value) {
    Write(MapIn(Root(), key1), key2, std::move(value));
    return *this;
}

Snapshot& Snapshot::WriteNested(std::string_view key1, std::string_view key2, std::string_view key3,
                                SnapshotValue value) {
    Write(MapIn(MapIn(Root(), key1), key2), key3, std::move(value));
    return *this;
}

// Writing "Progression", "Points" to an empty tree first adds an empty map under "Progression" and
// returns it for the second key.
SnapshotMap& Snapshot::MapIn(SnapshotMap& map, std::string_view key) {
    auto found = map.find(key);
    if (found == map.end() || !found->second.As<SnapshotMap>()) {
        found = map.insert_or_assign(std::string(key), SnapshotMap()).first;
    }
    return *found->second.As<SnapshotMap>();
}

SnapshotMap& Snapshot::Root() {
    // Writing to a snapshot without data thus makes it valid.
    return Data ? *Data : Data.emplace();
}

std::string Prettify(std::string_view id) {
    std::string name;
    bool beginsWord = true;
    // Unsigned, because toupper is undefined for negative characters.
    for (const unsigned char letter : id) {
        const bool isGap = letter == ' ' || letter == '_';
        // Other letters keep their case, so "climbRace" and "climb_race" give the same key.
        if (!isGap) name += static_cast<char>(beginsWord ? std::toupper(letter) : letter);
        beginsWord = isGap;
    }
    return name;
}

}  // namespace data
