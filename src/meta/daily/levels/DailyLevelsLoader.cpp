/*
 * Keeps a stock of coming levels on the device for each downloadable difficulty and pattern.
 * Loading waits for the remote settings, removes outdated sets and starts one task per group, each
 * beginning at the number of levels already dealt. Results go to files, and texts that could not
 * be saved stay in memory, where LoadLevel looks second.
 */
#include "meta/daily/levels/DailyLevelsLoader.h"

#include <algorithm>

#include "data/levels/LevelFiles.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "data/storage/IStorage.h"
#include "engine/base/Log.h"
#include "engine/data/Files.h"
#include "engine/data/RunFolder.h"

namespace daily {

using namespace engine;

DailyLevelsLoader::DailyLevelsLoader(data::IRemoteConfigsManager& rcManager, HttpClient& http,
                                     data::IConfigProvider<DailyLevelsSettings>& settings,
                                     data::IStorage& storage, const RunFolder& folder)
    : RemoteLevelsLoader(rcManager, http),
      _settings(settings),
      _storage(storage),
      _folder(JoinPath({folder.Data(), "DailyLevels"})) {}

Task<> DailyLevelsLoader::LoadAsync() {
    // The settings must be loaded first, as they decide which folders are kept.
    co_await RcManager.Load();
    RemoveDirectories(_folder, &_settings.Get().ComplexityItems);
    Download();
}

void DailyLevelsLoader::Download() {
    // The check stands before the loop and not inside it, because each Run raises the count and
    // would otherwise block the groups after it.
    if (_countInProcess > 0) return;
    for (const auto& [difficulty, item] : _settings.Get().ComplexityItems) {
        for (const model::PatternType pattern : EnumExtensions<model::PatternType>::EnumsArray()) {
            const LevelsGroup group{difficulty, item.version, pattern};
            const int taken = TakenCount(group);
            if (IsUpdate(group, taken)) Start(Run(group, item, taken));
        }
    }
}

// A group is fetched once from each position. What could not be written stays for the rest of the run.
bool DailyLevelsLoader::IsUpdate(const LevelsGroup& group, int index) {
    // The position is recorded before the download ends, so a failed download is not tried again
    // until the group's counter moves or the game restarts.
    const auto [state, isNew] = _lastState.try_emplace(group);
    return std::exchange(state->second.Index, index) != index || isNew;
}

// The arguments are taken by value because the task outlives the loop variables in Download.
// Exceptions are caught so that the count always comes down again; if it stayed above 0, Download
// would do nothing from then on.
Task<> DailyLevelsLoader::Run(LevelsGroup group, data::ComplexityItem item, int index) {
    ++_countInProcess;
    try {
        const std::string address = item.url + "/" + ToLowerAscii(group.PatternName());
        auto unsaved =
            co_await LoadLevels(GetFolder(group), address, index, RcManager.LevelsCacheCount(), item.count);
        _lastState[group].FailedToSave.merge(unsaved);
    } catch (const std::exception& error) {
        LogException(error, "daily levels were not downloaded");
    }
    --_countInProcess;
}

std::optional<std::string> DailyLevelsLoader::LoadLevel(const LevelsGroup& group, int index) const {
    if (auto text = data::LevelFiles::Read(GetFolder(group), index)) return text;
    const auto state = _lastState.find(group);
    if (state == _lastState.end() || !state->second.FailedToSave.contains(index)) return std::nullopt;
    return state->second.FailedToSave.at(index);
}

std::string DailyLevelsLoader::GetFolder(const LevelsGroup& group) const {
    return JoinPath(
        {JoinName(JoinPath({_folder, group.DifficultyName()}), group.Version), group.PatternName()});
}

int DailyLevelsLoader::TakenCount(const LevelsGroup& group) const {
    // A damaged index would name no level and so never advance.
    return std::clamp(_storage.GetData<int>(DailyLevelsKeys(group).Index), 0, 1'000'000'000);
}

}  // namespace daily
