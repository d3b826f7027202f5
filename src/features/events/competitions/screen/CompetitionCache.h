#pragma once

#include <cstdint>
#include <string>
#include <vector>

#include "data/storage/ValueContainers.h"

namespace events {

// Remembers the standings that the player saw last, from which the tracks move on at his next visit.
class CompetitionCache final {
public:
    explicit CompetitionCache(data::IValueContainer<std::string>& text) : _text(text) {}

    // A damaged text is logged, and everybody starts from 0.
    void Load();
    void Save() const;

    // These return 0 for somebody who was never seen.
    int GetPoints(std::string_view id) const;
    int GetPlace(std::string_view id) const;
    void SaveEntry(const std::string& id, std::int64_t points, int place);

private:
    struct CacheEntry {
        std::string Key;
        std::int64_t Points = 0;
        int Place = 0;

        static void Fields(auto& f) {
            f("_key", &CacheEntry::Key);
            f("_value", &CacheEntry::Points);
            f("_place", &CacheEntry::Place);
        }
    };
    struct JsonWrapper {
        std::vector<CacheEntry> Value;

        static void Fields(auto& f) { f("_value", &JsonWrapper::Value); }
    };

    CacheEntry Find(std::string_view id) const;

    data::IValueContainer<std::string>& _text;
    std::vector<CacheEntry> _entries;
};

}  // namespace events
