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
// from those that come with the game. None repeats while its set lasts.
class CoreLevelsProvider final : public engine::Owner, public core::IAsyncLoadable {
public:
    CoreLevelsProvider(LocalCoreLevelsProvider& local, RemoteCoreLevelsProvider& remote,
                       IConfigProvider<LevelsSettings>& settings, IRemoteConfigsManager& rcManager,
                       IStorage& storage);

    // From then on levels are downloaded ahead after each change of the settings.
    engine::Task<core::LoadingResult> Load() override { return _load.Await(); }

    // The next level, which the following call does not give again, or none.
    std::shared_ptr<model::LevelInfo> GetNext(model::ComplexityType difficulty);
    // A certain level, or the one that stands in for it, or none.
    std::shared_ptr<model::LevelInfo> Get(model::ComplexityType difficulty, int index,
                                          const std::string& version);

    // Which level comes next in the current set.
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
