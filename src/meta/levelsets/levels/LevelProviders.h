#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/async/Task.h"
#include "engine/base/Owner.h"

namespace engine {
class HttpClient;
class Resources;
}  // namespace engine
namespace model {
class LevelInfo;
}

namespace levelsets {

// The levels of a set that come with the game.
class LocalLevelProvider final {
public:
    LocalLevelProvider(std::string folder, int count, const engine::Resources& resources)
        : _folder(std::move(folder)), _count(count), _resources(resources) {}

    // Beyond the end of the pack this returns any of its levels. Without a pack it returns null.
    std::shared_ptr<model::LevelInfo> Get(int index) const;

private:
    const std::string _folder;
    const int _count;
    const engine::Resources& _resources;
};

// The downloaded levels of a set. The end of the address is their version, and each version has its own
// folder.
class RemoteLevelProvider final : public engine::Owner {
public:
    RemoteLevelProvider(std::string savePath, engine::HttpClient& http)
        : _savePath(std::move(savePath)), _http(http) {}

    // Returns null for a level that has not been downloaded.
    std::shared_ptr<model::LevelInfo> Get(const std::string& url, int index) const;
    // Fetches in the background what is missing of `count` levels, but none from the index `max` on.
    void Download(const std::string& url, int from, int count, int max) {
        Start(DownloadAsync(url, from, count, max));
    }

private:
    std::string LoadFromCache(const std::string& url, int index) const;
    engine::Task<> DownloadAsync(std::string url, int from, int count, int max);
    std::string FolderOf(const std::string& url) const;

    const std::string _savePath;
    engine::HttpClient& _http;
    std::map<int, std::string> _unsaved;  // what could not be written, by index
};

}  // namespace levelsets
