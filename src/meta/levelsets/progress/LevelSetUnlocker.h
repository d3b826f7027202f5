#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "meta/levelsets/LevelSetEvents.h"
#include "meta/levelsets/LevelSetsSettings.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IDatabase;
}
namespace statistics {
class ILevelStatistics;
class IStatisticsManager;
}  // namespace statistics

namespace levelsets {

class LevelSetStorage;

// Opens a set at the first occasion and marks it as new. No set has to be earned.
class LevelSetUnlocker final : public core::IAppLoadedListener,
                               public data::IRemoteStorageSyncListener,
                               public engine::Owner {
public:
    LevelSetUnlocker(LevelSetEvents& events, statistics::IStatisticsManager& statistics,
                     analytics::AnalyticEvents& analytics, data::IDatabase& database,
                     data::IConfigProvider<LevelSetsSettings>& settings);

    const std::string& ID() const { return _events.ID(); }
    // Asking unlocks the set, so this always returns true.
    bool IsUnlocked();

    void OnAppLoaded() override { TryUnlock(false); }
    void OnRemoteStorageSynced() override { TryUnlock(true); }

private:
    void TryUnlock(bool isSilent);
    void Unlock(bool isSilent);

    LevelSetEvents& _events;
    statistics::ILevelStatistics& _totals;
    analytics::AnalyticEvents& _analytics;
    LevelSetStorage& _storage;
    data::IConfigProvider<LevelSetsSettings>& _settings;
};

}  // namespace levelsets
