/*
 * Gives the loaders of level sets their shared parts: a restart of the download when settings
 * change, access to the HTTP client and the removal of outdated sets.
 */
#include "data/levels/RemoteLevelsLoader.h"

#include "data/levels/LevelFiles.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"

namespace data {

using namespace engine;

RemoteLevelsLoader::RemoteLevelsLoader(IRemoteConfigsManager& rcManager, HttpClient& http)
    : RcManager(rcManager), _http(http) {
    // Download is pure virtual in this class, so the handler must not run until the constructor of
    // the derived class has finished.
    rcManager.SubscribeToValuesChangedEvent(this, [this] { Download(); }, false);
}

Task<std::map<int, std::string>> RemoteLevelsLoader::LoadLevels(std::string folder, std::string remoteFolder,
                                                                int start, int amount, int max) {
    return LevelFiles::LoadLevels(_http, std::move(folder), std::move(remoteFolder), start, amount, max);
}

void RemoteLevelsLoader::RemoveDirectories(const std::string& folder, const ComplexityItems* keep) {
    if (!keep) return;
    try {
        for (const model::ComplexityType difficulty : EnumExtensions<model::ComplexityType>::EnumsArray()) {
            const auto item = keep->find(difficulty);
            // A difficulty that `keep` does not list has no version to spare, so its sets are all
            // deleted.
            const std::string version = item == keep->end() ? "" : item->second.version;
            const std::string sets =
                JoinPath({folder, EnumExtensions<model::ComplexityType>::ToString(difficulty)});
            for (const std::string& name : ListFolders(sets)) {
                if (name != version) DeleteFolder(JoinPath({sets, name}));
            }
        }
    } catch (const FileError& error) {
        // The try block surrounds both loops, so the first failure also ends the cleaning for the
        // remaining difficulties. The caller is not told.
        LogException(error, "old sets of levels stay on the device");
    }
}

}  // namespace data
