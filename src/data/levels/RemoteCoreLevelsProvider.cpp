/*
 * Serves downloaded levels from the device and fetches more in the background. The last part of
 * the address is the version, which names the folder below the difficulty, so a new address never
 * mixes with older sets. Texts that the download hands back are kept in memory, where reading
 * looks after it has tried the folder.
 */
#include "data/levels/RemoteCoreLevelsProvider.h"

#include "data/levels/LevelFiles.h"
#include "engine/base/EnumExtensions.h"
#include "engine/data/Files.h"
#include "engine/data/RunFolder.h"
#include "engine/data/http/HttpClient.h"

namespace data {

using namespace engine;

RemoteCoreLevelsProvider::RemoteCoreLevelsProvider(const RunFolder& folder, HttpClient& http)
    : _rootFolder(JoinPath({folder.Data(), "Levels"})), _http(http) {}

std::string RemoteCoreLevelsProvider::VersionFromUrl(const std::string& address) {
    // Without a slash, rfind gives npos, and npos + 1 wraps to 0, so the whole address becomes the
    // version.
    return address.empty() ? "0" : address.substr(address.rfind('/') + 1);
}

std::string RemoteCoreLevelsProvider::GetSaveFolder(const std::string& version,
                                                    model::ComplexityType difficulty) const {
    const std::string& name = EnumExtensions<model::ComplexityType>::ToString(difficulty);
    return JoinName(JoinPath({_rootFolder, name}), version);
}

CoreLevelData RemoteCoreLevelsProvider::Get(const std::string& address, const CoreLevelKey& key) const {
    // Needed because VersionFromUrl turns an empty address into "0", which would otherwise be
    // looked up like a real version.
    if (address.empty()) return {};
    return GetByVersion(VersionFromUrl(address), key);
}

CoreLevelData RemoteCoreLevelsProvider::GetByVersion(const std::string& version,
                                                     const CoreLevelKey& key) const {
    std::optional<std::string> text = LevelFiles::Read(GetSaveFolder(version, key.difficulty), key.index);
    // Only a missing file leads to the copy in memory; a file that exists but is empty ends as
    // empty data below.
    if (!text) {
        const auto kept = _failedToSave.find({version, key});
        if (kept != _failedToSave.end()) text = kept->second;
    }
    if (!text || text->empty()) return {};
    return {std::move(*text), key.difficulty, version, key.index};
}

void RemoteCoreLevelsProvider::Download(const std::string& address, const CoreLevelKey& from, int count,
                                        int max) {
    Start(DownloadAsync(address, from, count, max));
}

// The address and the key are taken by value because the coroutine can still be running after
// Download has returned and its caller's arguments are gone.
Task<> RemoteCoreLevelsProvider::DownloadAsync(std::string address, CoreLevelKey from, int count, int max) {
    const std::string version = VersionFromUrl(address);
    const std::string folder = GetSaveFolder(version, from.difficulty);
    for (auto& [index, text] :
         co_await LevelFiles::LoadLevels(_http, folder, address, from.index, count, max)) {
        // A later download of the same version and index replaces the text kept before.
        _failedToSave.insert_or_assign({version, {from.difficulty, index}}, text);
    }
}

}  // namespace data
