#pragma once

#include <optional>

#include "core/loading/AsyncLoadOperation.h"
#include "data/levels/RemoteLevelsLoader.h"
#include "meta/daily/levels/DailyLevelsKeys.h"
#include "meta/daily/levels/DailyLevelsSettings.h"

namespace data {
class IStorage;
}
namespace engine {
class RunFolder;
}

namespace daily {

// Downloads the next few levels of every group ahead of need: DailyLevels/Hard/7/Central/12.json in the
// game's folder.
class DailyLevelsLoader final : public data::RemoteLevelsLoader, public core::IAsyncLoadable {
public:
    DailyLevelsLoader(data::IRemoteConfigsManager& rcManager, engine::HttpClient& http,
                      data::IConfigProvider<DailyLevelsSettings>& settings, data::IStorage& storage,
                      const engine::RunFolder& folder);

    // Deletes the sets that the settings no longer name, and begins to download.
    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }
    // Does nothing while downloads are running.
    void Download() override;

    // Returns the text of a level that is on the device.
    std::optional<std::string> LoadLevel(const LevelsGroup& group, int index) const;
    std::string GetFolder(const LevelsGroup& group) const;
    // Returns how many levels of the group have been dealt; downloads begin there.
    int TakenCount(const LevelsGroup& group) const;

private:
    // The last download of a group.
    struct State {
        int Index = 0;
        std::map<int, std::string> FailedToSave;
    };

    engine::Task<> LoadAsync();
    bool IsUpdate(const LevelsGroup& group, int index);
    engine::Task<> Run(LevelsGroup group, data::ComplexityItem item, int index);

    data::IConfigProvider<DailyLevelsSettings>& _settings;
    data::IStorage& _storage;
    std::string _folder;
    std::map<LevelsGroup, State> _lastState;
    int _countInProcess = 0;
    core::AsyncLoadOperation _load{*this, "DailyLevelsLoader.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace daily
