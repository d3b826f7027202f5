/*
 * Holds the level in play, backed by its serialized text in storage, and hands out levels from the
 * provider with their lives set. The stored text is read when the level is first asked for.
 * Replacing the level moves an unfinished predecessor to the history and then writes the new text.
 */
#include "data/levels/LevelInfosManager.h"

#include "data/levels/CoreLevelsProvider.h"
#include "data/levels/ILevelsHistoryService.h"
#include "data/settings/LivesSettings.h"
#include "data/storage/GenericStorage.h"
#include "model/LevelLivesComponent.h"
#include "model/LevelProgressCalculator.h"
#include "model/saving/LevelSerializer.h"

namespace data {

using model::ComplexityType;
using model::LevelInfo;

LevelInfosManager::LevelInfosManager(model::ILevelSerializer& serializer,
                                     IConfigProvider<LivesSettings>& lives,
                                     CoreLevelsProvider& levelsProvider, IDatabase& database,
                                     const engine::Lazy<ILevelsHistoryService>& history)
    : _serializer(serializer),
      _lives(lives),
      _levelsProvider(levelsProvider),
      _storage(database.Get<GenericStorage>()),
      _history(history) {}

std::shared_ptr<LevelInfo> LevelInfosManager::CurrentLevelInfo() {
    // A null result is not remembered, so the next call reads the stored text again.
    if (!_currentLevelInfo) _currentLevelInfo = _serializer.Deserialize(_storage.LevelState.Value());
    return _currentLevelInfo;
}

void LevelInfosManager::GenerateNewLevelInfoWithSave(ComplexityType difficulty) {
    UpdateCurrentLevelInfo(GetLevel(difficulty), true);
}

void LevelInfosManager::UpdateCurrentLevelInfo(const std::shared_ptr<LevelInfo>& level, bool updateHistory) {
    // Takes the old level from memory only: it is null until CurrentLevelInfo or an earlier update
    // has set one.
    const std::shared_ptr<LevelInfo> previous = std::exchange(_currentLevelInfo, level);
    // Passing the current level again just saves its progress; without the pointer check, each
    // such save would file it in the history.
    if (updateHistory && previous && previous != level &&
        model::LevelProgressCalculator::RemainingCells(*previous) > 0) {
        _history->AddLevelToHistory(*previous);
    }
    const std::string text = _serializer.Serialize(level.get());
    // A level that cannot be written must not wipe what was stored before.
    if (!level || !text.empty()) _storage.LevelState.SetValue(text);
}

std::shared_ptr<LevelInfo> LevelInfosManager::GetLevel(ComplexityType difficulty) {
    return WithLives(_levelsProvider.GetNext(difficulty));
}

std::shared_ptr<LevelInfo> LevelInfosManager::GetLevel(ComplexityType difficulty, int index,
                                                       const std::string& version) {
    return WithLives(_levelsProvider.Get(difficulty, index, version));
}

std::shared_ptr<LevelInfo> LevelInfosManager::WithLives(std::shared_ptr<LevelInfo> level) {
    // Lives follow the difficulty in the level itself, not the one asked for. Null passes through
    // to the caller.
    if (level) model::SetLives(*level, _lives.Get()[level->complexityType]);
    return level;
}

}  // namespace data
