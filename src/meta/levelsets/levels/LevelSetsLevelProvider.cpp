/*
 * Prepares playable levels for one set and keeps its downloads going. Get looks up the set's
 * settings, loads the level from the downloads or else from the pack, asks for more downloads, and
 * then adds what a level of a set needs. Downloads are also requested when the remote config
 * values change. They start at the set's count of started levels, so the statistics decide how far
 * ahead they reach.
 */
#include "meta/levelsets/levels/LevelSetsLevelProvider.h"

#include "data/settings/IRemoteConfigsManager.h"
#include "engine/base/Log.h"
#include "engine/base/Numbers.h"
#include "engine/data/Files.h"
#include "engine/data/RunFolder.h"
#include "game/level/LevelSetLevelComponent.h"
#include "meta/levelsets/ILevelSetStatistics.h"
#include "meta/levelsets/LevelSetsConfig.h"
#include "model/LevelLivesComponent.h"

namespace levelsets {

using model::LevelInfo;

LevelSetsLevelProvider::LevelSetsLevelProvider(const LevelSetConfigData& config,
                                               ILevelSetStatistics& statistics,
                                               data::IRemoteConfigsManager& rcManager,
                                               data::IConfigProvider<LevelSetsSettings>& settings,
                                               const engine::Resources& resources,
                                               const engine::RunFolder& folder, engine::HttpClient& http)
    : _id(config.ID),
      _statistics(statistics),
      _rcManager(rcManager),
      _settings(settings),
      _local(config.LevelsResourcesPath, config.LevelsCount, resources),
      _remote(engine::MakeOwned<RemoteLevelProvider>(engine::JoinPath({folder.Data(), config.LevelsSavePath}),
                                                     http)) {
    // The callback uses the settings, the statistics and _remote, so the subscription waits until
    // all fields have been built.
    rcManager.SubscribeToValuesChangedEvent(this, [this] { DownloadMoreLevels(); }, true);
}

std::shared_ptr<LevelInfo> LevelSetsLevelProvider::Get(std::int64_t index) {
    const LevelSetSettings* set = _settings.Get().TryGetSettings(_id);
    if (!set) return nullptr;
    std::shared_ptr<LevelInfo> level = Load(set->URL, engine::ToInt(index));
    // This comes before the check for null on purpose of order: even when no level was found, the
    // download is requested, and a later call may find it. The level returned now does not depend
    // on it.
    DownloadMoreLevels();
    if (!level || !level->IsValid()) return nullptr;

    // The providers create each level as Easy, and this replaces that value.
    level->complexityType = model::ComplexityType::Master;
    level->AddComponent(std::make_shared<game::LevelSetLevelComponent>(_id));
    model::SetLives(*level, set->LivesPerLevel);
    return level;
}

// The pack is tried only when the remote provider returns null. An exception from either of them
// is logged and ends in null, so a level that cannot be read does not reach the caller as an
// error.
std::shared_ptr<LevelInfo> LevelSetsLevelProvider::Load(const std::string& url, int index) const {
    try {
        const std::shared_ptr<LevelInfo> downloaded = _remote->Get(url, index);
        return downloaded ? downloaded : _local.Get(index);
    } catch (const std::exception& error) {
        engine::LogException(error, "a level of the set " + _id);
        return nullptr;
    }
}

void LevelSetsLevelProvider::DownloadMoreLevels() {
    const LevelSetSettings* set = _settings.Get().TryGetSettings(_id);
    if (!set || set->URL.empty()) return;
    // StartedCount includes the level in progress, so it is the index of the one after it. With 7
    // started, a cache count of 5 and 10 levels in the set, the range from 7 to 11 is cut to 7, 8
    // and 9. A negative LevelsCount is treated as 0, which leaves nothing to fetch.
    _remote->Download(set->URL, engine::ToInt(_statistics.StartedCount()), _rcManager.LevelsCacheCount(),
                      std::max(set->LevelsCount, 0));
}

}  // namespace levelsets
