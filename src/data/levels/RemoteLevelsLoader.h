#pragma once

#include <map>
#include <string>

#include "data/settings/LevelsSettings.h"
#include "engine/async/Task.h"

namespace engine {
class HttpClient;
}

namespace data {

class IRemoteConfigsManager;

// The base of the loaders that keep sets of levels on the device as the settings name them.
class RemoteLevelsLoader : public engine::Owner {
public:
    // Fetches what is missing. It runs after every change of the settings.
    virtual void Download() = 0;

protected:
    RemoteLevelsLoader(IRemoteConfigsManager& rcManager, engine::HttpClient& http);

    // Works like `LevelFiles::LoadLevels`.
    engine::Task<std::map<int, std::string>> LoadLevels(std::string folder, std::string remoteFolder,
                                                        int start, int amount, int max);
    // Deletes the sets of each difficulty but the one that is named for it. Deletes nothing if `keep` is
    // null.
    static void RemoveDirectories(const std::string& folder, const ComplexityItems* keep);

    IRemoteConfigsManager& RcManager;

private:
    engine::HttpClient& _http;
};

}  // namespace data
