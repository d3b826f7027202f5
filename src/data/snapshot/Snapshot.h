#pragma once

#include <optional>
#include <string_view>

#include "data/snapshot/SnapshotValue.h"

namespace data {

// The player's progress as one tree of named values, as it lies in the cloud. Every feature writes its part:
//
//     snapshot.WriteNested("Inventory", "Hints", 3);
//
// Names that begin with "!" tell about the snapshot itself. In a snapshot that comes from the cloud each
// whole number has 64 bits and each date is a timestamp, so that is what readers ask for.
class Snapshot {
public:
    Snapshot() : Data(SnapshotMap()) {}
    explicit Snapshot(std::optional<SnapshotMap> data) : Data(std::move(data)) {}

    // The data is absent if there was no document.
    std::optional<SnapshotMap> Data;
    bool IsValid() const { return Data.has_value(); }
    // Returns whether this is the save of another player than the one who has played on the device, or one
    // with which the support replaces his progress.
    bool IsForced() const { return HasMark("!ForceLoad"); }
    // Returns whether the progress on the device is that of the same player. The level that he has begun here
    // and the name that he has chosen here then outlast this snapshot.
    bool IsOfSamePlayer() const { return HasMark("!SamePlayer") && !IsForced(); }

    const SnapshotValue* Read(std::string_view key) const;
    Snapshot& Write(std::string_view key, SnapshotValue value);
    // Any value along the path that is not a map is replaced by one.
    Snapshot& WriteNested(std::string_view key1, std::string_view key2, SnapshotValue value);
    Snapshot& WriteNested(std::string_view key1, std::string_view key2, std::string_view key3,
                          SnapshotValue value);

    // Returns the value if it is there and of exactly this type, or else null.
    template <class T>
    const T* TryRead(std::string_view key) const {
        return Data ? TryRead<T>(*Data, key) : nullptr;
    }
    template <class T>
    const T* TryReadNested(std::string_view key1, std::string_view key2) const {
        const auto* map = TryRead<SnapshotMap>(key1);
        return map ? TryRead<T>(*map, key2) : nullptr;
    }
    template <class T>
    const T* TryReadNested(std::string_view key1, std::string_view key2, std::string_view key3) const {
        const auto* map = TryReadNested<SnapshotMap>(key1, key2);
        return map ? TryRead<T>(*map, key3) : nullptr;
    }
    template <class T>
    static const T* TryRead(const SnapshotMap& map, std::string_view key) {
        const auto found = map.find(key);
        return found == map.end() ? nullptr : found->second.template As<T>();
    }
    // Reads an integer of either width: one that was written with 32 bits has 64 once it was stored.
    static std::optional<std::int64_t> TryReadWhole(const SnapshotMap& map, std::string_view key);
    static void Write(SnapshotMap& map, std::string_view key, SnapshotValue value);

private:
    bool HasMark(std::string_view name) const;
    static SnapshotMap& MapIn(SnapshotMap& map, std::string_view key);
    SnapshotMap& Root();
};

// Returns the key under which a snapshot keeps a race or a level set: "ClimbRace" for "climb_race".
std::string Prettify(std::string_view id);

}  // namespace data
