/*
 * Keeps the history in two forms, the stored text and a parsed list. Changes to single streaks go
 * through the list and are then written as text; `Save` and `SetSerializedData` replace the text
 * and drop the list, which the next access parses again.
 */
#include "features/collections/streaks/record/StreaksDataStorage.h"

#include <algorithm>

#include "features/collections/streaks/record/StreakDataSerializer.h"
#include "features/collections/streaks/record/StreaksStorage.h"

namespace streaks {

StreaksDataStorage::StreaksDataStorage(const IStreakDataSerializer& serializer, data::IDatabase& database)
    : _serializer(serializer), _storage(database.Get<StreaksStorage>()) {}

void StreaksDataStorage::Save(const std::vector<StreakData>& history) {
    SetSerializedData(_serializer.Serialize(history));
}

void StreaksDataStorage::Add(const StreakData& streak) {
    Cache().push_back(streak);
    StoreCache();
}

void StreaksDataStorage::Remove(const StreakData& streak) {
    // Takes out the first equal streak; if there is none, the list stays as it is.
    if (const auto found = std::ranges::find(Cache(), streak); found != Cache().end()) Cache().erase(found);
    StoreCache();
}

void StreaksDataStorage::UpdateLast(const StreakData& streak) {
    if (Cache().empty()) return Add(streak);
    Cache().back() = streak;
    StoreCache();
}

std::string StreaksDataStorage::GetSerializedData() const {
    return _storage.Streaks;
}

void StreaksDataStorage::SetSerializedData(const std::string& text) {
    _storage.Streaks.SetValue(text);
    _cache.reset();
}

std::vector<StreakData>& StreaksDataStorage::Cache() {
    // After an unreadable text the list is empty, but the text itself stays until the next change
    // overwrites it.
    if (!_cache) _cache = _serializer.Deserialize(GetSerializedData()).value_or(std::vector<StreakData>());
    return *_cache;
}

// The list is kept and not parsed again, so it may briefly hold a streak that `Deserialize` would
// reject.
void StreaksDataStorage::StoreCache() {
    _storage.Streaks.SetValue(_serializer.Serialize(Cache()));
}

}  // namespace streaks
