/*
 * Picks the next level for a difficulty and pattern, first from the downloaded set and then from
 * the game's resources, and gives it the day and the lives. Each group has its own stored
 * counters, which decide the index to load and move on once a text is found. The loader reads the
 * same counter to know where downloads begin, so dealing a level also shifts what is fetched next.
 */
#include "meta/daily/levels/DailyLevelsData.h"

#include <fmt/format.h>

#include "core/utils/RandomManager.h"
#include "data/settings/LivesSettings.h"
#include "data/storage/IStorage.h"
#include "engine/data/Resources.h"
#include "game/level/DailyLevelComponent.h"
#include "meta/daily/levels/DailyLevelsLoader.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/LevelLivesComponent.h"

namespace daily {

using model::LevelInfo;

DailyLevelsData::DailyLevelsData(core::IRandomManager& random,
                                 data::IConfigProvider<DailyLevelsSettings>& settings,
                                 data::IConfigProvider<data::LivesSettings>& lives, data::IStorage& storage,
                                 const DailyLevelInfosConfig& config, DailyLevelsLoader& loader,
                                 const engine::Resources& resources)
    : _random(random),
      _settings(settings),
      _lives(lives),
      _storage(storage),
      _config(config),
      _loader(loader),
      _resources(resources) {}

std::shared_ptr<LevelInfo> DailyLevelsData::GetLevelInfo(model::ComplexityType difficulty,
                                                         model::PatternType pattern, std::int64_t day) {
    std::shared_ptr<LevelInfo> level;
    if (const data::ComplexityItem* set = _settings.Get().GetSettings(difficulty)) {
        level = Take({difficulty, set->version, pattern}, set->count, Source::Downloaded);
    }
    // This also runs when a downloaded set exists but its level is not on the device or cannot be
    // played. The built-in version gives other keys, so the place in the downloaded set is kept.
    if (!level && _config.AmountLevelsMap.contains(difficulty)) {
        level = Take({difficulty, BuiltInVersion, pattern}, _config.AmountLevelsMap.at(difficulty),
                     Source::BuiltIn);
    }
    if (!level) return nullptr;
    game::SetDay(*level, day);
    model::SetLives(*level, _lives.Get()[difficulty]);
    return level;
}

// The counters skip a level that cannot be played, but wait for one that has not been downloaded yet.
std::shared_ptr<LevelInfo> DailyLevelsData::Take(const LevelsGroup& group, int amountLevels, Source source) {
    const DailyLevelsKeys keys(group);
    const int taken = _loader.TakenCount(group);
    const int index = GetRandomIndex(taken, _storage.GetData<int>(keys.LastIndex), amountLevels);
    const std::optional<std::string> text = LoadLevel(group, index, source);
    if (!text) return nullptr;
    // Both counters are saved before the text is parsed; otherwise a broken level would be chosen
    // again on each call.
    _storage.SetData<int>(keys.Index, taken + 1);
    _storage.SetData<int>(keys.LastIndex, index);

    std::shared_ptr<LevelInfo> level = model::LevelFactory::FromJson(*text, index, group.Difficulty);
    if (!level || !level->IsValid()) return nullptr;
    level->Definition()->version = group.Version;
    return level;
}

// With 5 levels, taken 0 to 4 gives the indices 0 to 4, and from 5 on the index is drawn. If 4 was
// last and 4 is drawn again, (4 + 1) % 5 gives 0. A group with a single level can only repeat it.
int DailyLevelsData::GetRandomIndex(int taken, int lastIndex, int amountLevels) {
    if (taken < amountLevels) return taken;
    // An empty group has nothing to draw from and would make the remainder below divide by zero;
    // -1 is an index that no level has.
    if (amountLevels < 1) return -1;
    const int index = _random.Range(0, amountLevels);
    return index == lastIndex ? (index + 1) % amountLevels : index;
}

std::optional<std::string> DailyLevelsData::LoadLevel(const LevelsGroup& group, int index,
                                                      Source source) const {
    if (source == Source::Downloaded) return _loader.LoadLevel(group, index);
    return _resources.Text(
        fmt::format("Levels/Daily/{}/{}/{}", group.DifficultyName(), group.PatternName(), index));
}

}  // namespace daily
