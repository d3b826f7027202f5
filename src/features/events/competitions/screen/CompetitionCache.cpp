/*
 * Keeps the last seen points and places by competitor id and stores them as one JSON text. Lookups
 * and SaveEntry work on the list in memory; only Load and Save touch the text, so a change is not
 * stored until Save runs.
 */
#include "features/events/competitions/screen/CompetitionCache.h"

#include <algorithm>

#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/data/json/RecordJson.h"

namespace events {

void CompetitionCache::Load() try {
    _entries = engine::RecordFromJson<JsonWrapper>(_text.Value()).Value;
} catch (const std::exception& error) {
    engine::LogException(error, "the standings that were seen last are forgotten");
    _entries.clear();
}

void CompetitionCache::Save() const {
    _text.SetValue(engine::RecordToJson(JsonWrapper{_entries}));
}

CompetitionCache::CacheEntry CompetitionCache::Find(std::string_view id) const {
    const auto found = std::ranges::find(_entries, id, &CacheEntry::Key);
    return found == _entries.end() ? CacheEntry() : *found;
}

int CompetitionCache::GetPoints(std::string_view id) const {
    return engine::ToInt(Find(id).Points);
}

int CompetitionCache::GetPlace(std::string_view id) const {
    return Find(id).Place;
}

// A known id is overwritten, not added again: after 40 points at place 2, saving 70 at place 1
// leaves only the second pair.
void CompetitionCache::SaveEntry(const std::string& id, std::int64_t points, int place) {
    const auto found = std::ranges::find(_entries, id, &CacheEntry::Key);
    (found == _entries.end() ? _entries.emplace_back() : *found) = {id, points, place};
}

}  // namespace events
