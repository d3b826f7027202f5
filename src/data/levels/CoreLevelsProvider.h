#pragma once

#include <memory>

#include "core/loading/AsyncLoadOperation.h"
#include "data/levels/CoreLevelData.h"

namespace model {
class LevelInfo;
}

namespace data {

class IRemoteConfigsManager;
class IStorage;
class LevelsSettings;
class LocalCoreLevelsProvider;
class RemoteCoreLevelsProvider;
template <class T>
class IConfigProvider;

// Deals the classic levels of each difficulty in their order, from a downloaded set where there is one, else
// from those that come with the game. No level repeats while its set lasts.
class CoreLevelsProvider final : public engine::Owner, public core::IAsyncLoadable {
public:
    CoreLevelsProvider(LocalCoreLevelsProvider& local, RemoteCoreLevelsProvider& remote,
                       IConfigProvider<LevelsSettings>& settings, IRemoteConfigsManager& rcManager,
                       IStorage& storage);

    // Once this has run, levels are downloaded ahead after each change of the settings.
    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }

    // Returns the next level and moves past it. Returns null if there is no level.
    std::shared_ptr<model::LevelInfo> GetNext(model::ComplexityType difficulty);
    // Returns the level with this index, or a substitute for it, or null.
    std::shared_ptr<model::LevelInfo> Get(model::ComplexityType difficulty, int index,
                                          const std::string& version);

    // Returns the index of the next level in the current set.
    int GetIndex(model::ComplexityType difficulty);
    void SetIndex(model::ComplexityType difficulty, int index);

    struct VersionInfo {
        std::string version;
        int count;
    };
    VersionInfo GetVersionInfo(model::ComplexityType difficulty);
    int GetLevelsCount(model::ComplexityType difficulty) { return GetVersionInfo(difficulty).count; }

    void DownloadRemoteLevels();
    void DownloadRemoteLevels(model::ComplexityType difficulty);

private:
    engine::Task<> LoadAsync();
    int IndexOf(model::ComplexityType difficulty, const std::string& version);
    void Advance(model::ComplexityType difficulty, const std::string& version, int index);
    std::shared_ptr<model::LevelInfo> GetNextRemote(model::ComplexityType difficulty);
    std::shared_ptr<model::LevelInfo> GetNextLocal(model::ComplexityType difficulty);

    LocalCoreLevelsProvider& _local;
    RemoteCoreLevelsProvider& _remote;
    IConfigProvider<LevelsSettings>& _settings;
    IRemoteConfigsManager& _rcManager;
    IStorage& _storage;
    core::AsyncLoadOperation _load{*this, "CoreLevelsProvider.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace data
