#include "data/levels/CoreLevelsProvider.h"

#include <algorithm>
#include <fmt/format.h>

#include "data/levels/LevelFiles.h"
#include "data/levels/LocalCoreLevelsProvider.h"
#include "data/levels/RemoteCoreLevelsProvider.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "data/settings/LevelsSettings.h"
#include "data/storage/IStorage.h"
#include "engine/base/Log.h"
#include "model/ComplexityNames.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/LevelInfo.h"

namespace data {

using namespace engine;
using model::ComplexityType;
using model::LevelInfo;

namespace {

constexpr int LastIndex = 1'000'000'000;

// These return the storage keys for the set of the last level and for the index of a set's next level.
std::string VersionKey(ComplexityType difficulty) {
    return fmt::format("current_{}_level_version", model::LowerName(difficulty));
}
std::string IndexKey(ComplexityType difficulty, const std::string& version) {
    return fmt::format("{}_{}_index_level_db", model::LowerName(difficulty), version);
}

std::shared_ptr<LevelInfo> DataToLevel(const CoreLevelData& data) {
    if (!data.IsValid()) return nullptr;
    auto level = model::LevelFactory::FromJson(data.level, data.index, data.difficulty);
    if (!level || !level->IsValid()) return nullptr;
    level->Definition()->version = data.version;
    return level;
}

template <class Get>
std::shared_ptr<LevelInfo> OrNone(const Get& get) {
    try {
        return get();
    } catch (...) {
        LogException(std::current_exception(), "there is no level");
        return nullptr;
    }
}

const ComplexityItem* FindItem(const LevelsSettings& settings, ComplexityType difficulty) {
    const auto found = settings.complexityItems.find(difficulty);
    const bool isRemote =
        found != settings.complexityItems.end() && found->second.version != LocalCoreLevelsProvider::Version;
    return isRemote ? &found->second : nullptr;
}

}  // namespace

CoreLevelsProvider::CoreLevelsProvider(LocalCoreLevelsProvider& local, RemoteCoreLevelsProvider& remote,
                                       IConfigProvider<LevelsSettings>& settings,
                                       IRemoteConfigsManager& rcManager, IStorage& storage)
    : _local(local), _remote(remote), _settings(settings), _rcManager(rcManager), _storage(storage) {}

Task<> CoreLevelsProvider::LoadAsync() {
    co_await _rcManager.Load();
    _rcManager.SubscribeToValuesChangedEvent(this, [this] { DownloadRemoteLevels(); }, true);
}

// A player who comes from another set goes on at the index that he had there, unless the settings want a new
// start.
int CoreLevelsProvider::IndexOf(ComplexityType difficulty, const std::string& version) {
    // A damaged index would name no level and so never advance.
    const auto stored = [&](const std::string& set) {
        return std::clamp(_storage.GetData<int>(IndexKey(difficulty, set)), 0, LastIndex);
    };
    const int index = stored(version);
    const std::string last = _storage.GetData<std::string>(VersionKey(difficulty));
    if (last.empty() || last == version || _settings.Get().resetProgressOnVersionChange) return index;
    return std::max(index, stored(last));
}

void CoreLevelsProvider::Advance(ComplexityType difficulty, const std::string& version, int index) {
    _storage.SetData<std::string>(VersionKey(difficulty), version);
    _storage.SetData<int>(IndexKey(difficulty, version), index + 1);
}

std::shared_ptr<LevelInfo> CoreLevelsProvider::GetNext(ComplexityType difficulty) {
    return OrNone([&] {
        auto level = GetNextRemote(difficulty);
        return level ? level : GetNextLocal(difficulty);
    });
}

std::shared_ptr<LevelInfo> CoreLevelsProvider::GetNextRemote(ComplexityType difficulty) {
    const ComplexityItem* item = FindItem(_settings.Get(), difficulty);
    if (!item) return nullptr;
    const int index = IndexOf(difficulty, item->version);
    auto level = DataToLevel(_remote.Get(item->url, {difficulty, index}));
    if (!level) return nullptr;
    Advance(difficulty, item->version, index);
    DownloadRemoteLevels(difficulty);
    return level;
}

std::shared_ptr<LevelInfo> CoreLevelsProvider::GetNextLocal(ComplexityType difficulty) {
    const int index = IndexOf(difficulty, LocalCoreLevelsProvider::Version);
    auto level = DataToLevel(_local.Get(difficulty, index));
    if (level) Advance(difficulty, LocalCoreLevelsProvider::Version, index);
    return level;
}

std::shared_ptr<LevelInfo> CoreLevelsProvider::Get(ComplexityType difficulty, int index,
                                                   const std::string& version) {
    if (version.empty()) return nullptr;
    return OrNone([&] {
        LevelFiles::CheckVersion(version);
        CoreLevelData data;
        if (version != LocalCoreLevelsProvider::Version)
            data = _remote.GetByVersion(version, {difficulty, index});
        return DataToLevel(data.IsValid() ? data : _local.Get(difficulty, index));
    });
}

CoreLevelsProvider::VersionInfo CoreLevelsProvider::GetVersionInfo(ComplexityType difficulty) {
    const ComplexityItems& items = _settings.Get().complexityItems;
    if (const auto item = items.find(difficulty); item != items.end()) {
        return {item->second.version, item->second.count};
    }
    return {LocalCoreLevelsProvider::Version, _local.GetLevelsCount(difficulty)};
}

int CoreLevelsProvider::GetIndex(ComplexityType difficulty) {
    return IndexOf(difficulty, GetVersionInfo(difficulty).version);
}

void CoreLevelsProvider::SetIndex(ComplexityType difficulty, int index) {
    _storage.SetData<int>(IndexKey(difficulty, GetVersionInfo(difficulty).version), index);
    DownloadRemoteLevels(difficulty);
}

void CoreLevelsProvider::DownloadRemoteLevels() {
    for (const ComplexityType difficulty : EnumExtensions<ComplexityType>::EnumsArray()) {
        DownloadRemoteLevels(difficulty);
    }
}

void CoreLevelsProvider::DownloadRemoteLevels(ComplexityType difficulty) {
    const ComplexityItem* item = FindItem(_settings.Get(), difficulty);
    if (!item) return;
    const CoreLevelKey next = {difficulty, IndexOf(difficulty, item->version)};
    _remote.Download(item->url, next, _rcManager.LevelsCacheCount(), item->count);
}

}  // namespace data
