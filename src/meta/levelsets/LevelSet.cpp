/*
 * Answers for one level set from its statistics, unlocker, storage and settings, and keeps its
 * level in progress. That level is stored as a serialized string, and a string that is not empty
 * takes precedence over the path. GetCurrentLevel checks what it reads back, and otherwise asks
 * the provider for the next level.
 */
#include "meta/levelsets/LevelSet.h"

#include "engine/base/Log.h"
#include "game/level/LevelSetLevelComponent.h"
#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/LevelSetEvents.h"
#include "meta/levelsets/LevelSetsStorage.h"
#include "meta/levelsets/levels/LevelSetsLevelProvider.h"
#include "meta/levelsets/progress/LevelSetUnlocker.h"
#include "model/saving/LevelSerializer.h"

namespace levelsets {

LevelSet::LevelSet(LevelSetEvents& events, ILevelSetStatistics& statistics, LevelSetUnlocker& unlocker,
                   ILevelSetLevelProvider& levels, data::IConfigProvider<LevelSetsSettings>& settings,
                   model::ILevelSerializer& serializer, data::IDatabase& database)
    : _events(events),
      _statistics(statistics),
      _unlocker(unlocker),
      _levels(levels),
      _settings(settings),
      _serializer(serializer),
      _storage(database.Get<LevelSetsStorage>().GetFor(events.ID())) {}

const std::string& LevelSet::ID() const {
    return _events.ID();
}

bool LevelSet::IsUnlocked() const {
    return _unlocker.IsUnlocked();
}

bool LevelSet::IsCompleted() const {
    // Without settings a set is never completed. The count is compared afresh: 50 wins complete a
    // set of 50, but not once the settings say 60.
    return Settings() && _statistics.FinishedCount() >= Settings()->LevelsCount;
}

bool LevelSet::IsNew() const {
    return IsUnlocked() && _storage.IsNew.Value();
}

void LevelSet::SetNew(bool isNew) {
    _storage.IsNew.SetValue(isNew);
}

std::int64_t LevelSet::StartedCount() const {
    return _statistics.StartedCount({ID()});
}

bool LevelSet::HasActiveLevel() const {
    return !_storage.LevelState.Value().empty();
}

std::shared_ptr<model::LevelInfo> LevelSet::GetCurrentLevel() {
    if (HasActiveLevel()) {
        const std::shared_ptr<model::LevelInfo> level = _serializer.Deserialize(_storage.LevelState.Value());
        const game::LevelSetLevelComponent* mark = level ? game::IsFromLevelSet(*level) : nullptr;
        // The level must be readable, valid and marked with this set's id, so that a level of
        // another mode or set is not resumed here.
        if (mark && mark->ID == ID() && level->IsValid()) return level;
        engine::LogError("the saved level of the set " + ID() + " is dropped");
        // Deleting the state makes HasActiveLevel false, so the next call does not stumble over it
        // again.
        SaveLevel(nullptr);
    }
    // The number of finished levels is the position on the path: after 3 it asks for 3.
    return _levels.Get(_statistics.FinishedCount());
}

void LevelSet::SaveLevel(const model::LevelInfo* level) {
    if (!level) return _storage.LevelState.DeleteValue();
    _storage.LevelState.SetValue(_serializer.Serialize(level));
}

}  // namespace levelsets
