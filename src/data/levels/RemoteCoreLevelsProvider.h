#pragma once

#include <map>

#include "data/levels/CoreLevelData.h"
#include "engine/async/Task.h"

namespace engine {
class HttpClient;
class RunFolder;
}  // namespace engine

namespace data {

// The classic levels that are downloaded ahead of need: Levels/Expert/7/42.json in the game's folder. What
// cannot be written there is kept for the rest of the run.
class RemoteCoreLevelsProvider final : public engine::Owner {
public:
    RemoteCoreLevelsProvider(const engine::RunFolder& folder, engine::HttpClient& http);

    // Returns "7" for "https://levels.example/expert/7", "0" for no address.
    static std::string VersionFromUrl(const std::string& address);

    // Reads a level that is on the device already. It never downloads.
    CoreLevelData Get(const std::string& address, const CoreLevelKey& key) const;
    CoreLevelData GetByVersion(const std::string& version, const CoreLevelKey& key) const;

    // Fetches up to `count` levels in the background, from this one on and none from `max` on.
    void Download(const std::string& address, const CoreLevelKey& from, int count, int max);

private:
    engine::Task<> DownloadAsync(std::string address, CoreLevelKey from, int count, int max);
    // Throws if the version is not a valid folder name.
    std::string GetSaveFolder(const std::string& version, model::ComplexityType difficulty) const;

    std::string _rootFolder;
    engine::HttpClient& _http;
    std::map<std::pair<std::string, CoreLevelKey>, std::string> _failedToSave;  // by version and level
};

}  // namespace data
