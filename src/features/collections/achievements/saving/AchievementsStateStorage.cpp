/*
 * Loads and saves the player's achievements as one stored text, with a parsed copy kept in memory.
 * Load fills that copy on its first use, and a successful Save drops it, so the next Load parses
 * the text that was just written.
 */
#include "features/collections/achievements/saving/AchievementsStateStorage.h"

#include "engine/base/Log.h"
#include "features/collections/achievements/saving/AchievementsStorage.h"
#include "features/collections/achievements/saving/IAchievementsSerializer.h"

namespace achievements {

AchievementsStateStorage::AchievementsStateStorage(const IAchievementsSerializer& serializer,
                                                   data::IDatabase& database)
    : _serializer(serializer), _storage(database.Get<AchievementsStorage>()) {}

bool AchievementsStateStorage::HasValue() const {
    return _storage.State.HasValue();
}

std::string AchievementsStateStorage::GetState() const {
    return _storage.State.Value();
}

AchievementsSaveState AchievementsStateStorage::Load() {
    // A text that cannot be read is cached as an empty state too, so it is parsed and logged once
    // and not at each Load.
    if (!_cache && HasValue()) _cache = Deserialize(GetState());
    return _cache.value_or(AchievementsSaveState());
}

AchievementsSaveState AchievementsStateStorage::Deserialize(std::string_view text) const {
    try {
        return _serializer.Deserialize(text).value_or(AchievementsSaveState());
    } catch (const std::exception& error) {
        engine::LogException(error, "the achievements cannot be read");
        return {};
    }
}

void AchievementsStateStorage::Save(const std::optional<AchievementsSaveState>& state) {
    try {
        if (state) {
            _storage.State.SetValue(_serializer.Serialize(*state));
        } else {
            _storage.State.DeleteValue();
        }
        // This comes after the write. If serializing throws, neither the stored text nor the cache
        // has changed, and both still agree.
        _cache.reset();
    } catch (const std::exception& error) {
        engine::LogException(error, "the achievements were not saved");
    }
}

}  // namespace achievements
