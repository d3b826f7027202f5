/*
 * Finds the JSON text of a level and makes a LevelInfo of it. The local provider reads the game's
 * resources. The remote one reads the files of the address's version, then the texts it holds in
 * memory, which DownloadAsync puts there. Both finish in MakeLevel, where an empty text means that
 * there is no level.
 */
#include "meta/levelsets/levels/LevelProviders.h"

#include <fmt/format.h>

#include "data/levels/LevelFiles.h"
#include "data/levels/RemoteCoreLevelsProvider.h"
#include "engine/base/Random.h"
#include "engine/data/Files.h"
#include "engine/data/Resources.h"
#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/LevelInfo.h"

namespace levelsets {

using model::LevelInfo;

namespace {

std::string GetVersion(const std::string& url) {
    return data::RemoteCoreLevelsProvider::VersionFromUrl(url);
}

// Returns null for an empty text and also when the factory gives no level. Exceptions from the
// factory are left to the caller.
std::shared_ptr<LevelInfo> MakeLevel(const std::string& text, int index, std::string version) {
    if (text.empty()) return nullptr;
    std::shared_ptr<LevelInfo> level =
        model::LevelFactory::FromJson(text, index, model::ComplexityType::Easy);
    if (level) level->Definition()->version = std::move(version);
    return level;
}

}  // namespace

std::shared_ptr<LevelInfo> LocalLevelProvider::Get(int index) const {
    if (_folder.empty() || _count <= 0) return nullptr;
    // The index itself is replaced, so the file name and the level's own index agree. With a count
    // of 50, index 49 is used as it is, while 50 or 73 is drawn anew.
    if (index >= _count) index = engine::Random::Shared().Range(0, _count);
    return MakeLevel(_resources.Text(fmt::format("{}/{}", _folder, index)).value_or(""), index, "0");
}

std::shared_ptr<LevelInfo> RemoteLevelProvider::Get(const std::string& url, int index) const {
    return MakeLevel(LoadFromCache(url, index), index, GetVersion(url));
}

std::string RemoteLevelProvider::LoadFromCache(const std::string& url, int index) const {
    // The files come first, and the texts in memory are only for levels that have no readable
    // file.
    if (const std::optional<std::string> text = data::LevelFiles::Read(FolderOf(url), index)) return *text;
    const auto kept = _unsaved.find(index);
    return kept == _unsaved.end() ? "" : kept->second;
}

// The address is taken by value because the coroutine goes on after its caller has returned, when
// a reference could be dangling.
engine::Task<> RemoteLevelProvider::DownloadAsync(std::string url, int from, int count, int max) {
    for (auto& [index, text] :
         co_await data::LevelFiles::LoadLevels(_http, FolderOf(url), url, from, count, max)) {
        _unsaved[index] = std::move(text);
    }
}

// The version is part of the path, so levels saved under one version are not read for an address
// with another.
std::string RemoteLevelProvider::FolderOf(const std::string& url) const {
    return engine::JoinName(_savePath, GetVersion(url));
}

}  // namespace levelsets
