#pragma once

#include <cstdint>

#include "meta/levelsets/LevelSetsSettings.h"
#include "meta/levelsets/levels/LevelProviders.h"

namespace data {
class IRemoteConfigsManager;
}
namespace engine {
class RunFolder;
}

namespace levelsets {

class ILevelSetStatistics;
struct LevelSetConfigData;

class ILevelSetLevelProvider {
public:
    virtual ~ILevelSetLevelProvider() = default;
    // Returns a new level that is ready to be played, or null. The first index is 0.
    virtual std::shared_ptr<model::LevelInfo> Get(std::int64_t index) = 0;
};

// Gives a set its levels: the downloaded one where there is one, else that of the game's own pack. It keeps
// the downloads a few levels ahead of the player.
class LevelSetsLevelProvider final : public ILevelSetLevelProvider, public engine::Owner {
public:
    LevelSetsLevelProvider(const LevelSetConfigData& config, ILevelSetStatistics& statistics,
                           data::IRemoteConfigsManager& rcManager,
                           data::IConfigProvider<LevelSetsSettings>& settings,
                           const engine::Resources& resources, const engine::RunFolder& folder,
                           engine::HttpClient& http);

    const std::string& ID() const { return _id; }
    std::shared_ptr<model::LevelInfo> Get(std::int64_t index) override;

private:
    std::shared_ptr<model::LevelInfo> Load(const std::string& url, int index) const;
    void DownloadMoreLevels();

    const std::string _id;
    ILevelSetStatistics& _statistics;
    data::IRemoteConfigsManager& _rcManager;
    data::IConfigProvider<LevelSetsSettings>& _settings;
    const LocalLevelProvider _local;
    const engine::Owned<RemoteLevelProvider> _remote;
};

}  // namespace levelsets
