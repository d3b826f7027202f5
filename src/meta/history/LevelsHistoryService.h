#pragma once

#include "core/lifecycle/AppListeners.h"
#include "data/levels/ILevelsHistoryService.h"
#include "data/snapshot/IRemoteStorageSyncListener.h"
#include "game/play/ICasualtyStateProvider.h"
#include "meta/history/LevelsHistoryStorage.h"

namespace core {
class IFeaturesActivator;
class ITimeProvider;
}  // namespace core
namespace data {
class CoreLevelsProvider;
}
namespace statistics {
class ICoreLevelStatistics;
class ILevelStatistics;
class IStatisticsManager;
}  // namespace statistics

namespace meta {

// Keeps one entry for each classic level that was started, is not won and is not in progress. If the number
// of entries disagrees with the statistics, the statistics win.
class LevelsHistoryService final : public data::ILevelsHistoryService,
                                   public core::IAppLoadedListener,
                                   public data::IRemoteStorageSyncListener,
                                   public game::ICasualtyStateProvider {
public:
    // A damaged count must not make the list endless, so no difficulty is filled beyond this.
    static constexpr int MostEntries = 2000;

    LevelsHistoryService(core::IFeaturesActivator& features, statistics::IStatisticsManager& statistics,
                         core::ITimeProvider& time, data::CoreLevelsProvider& levelsProvider,
                         data::IDatabase& database, LevelsHistoryDataStorage& entries);

    bool Available() const override;
    int StartedLevels() const override;
    int FinishedLevels() const override;
    int NewLevelsCount() const { return _storage.NotifiedLevelsCount.Value(); }
    const LevelsHistoryList& Levels() const { return _entries.Load(); }

    void AddLevelToHistory(const model::LevelInfo& level) override;
    void RemoveLevelFromHistory(const model::LevelInfo& level) override;
    void CompleteHistoryLevel(const model::LevelInfo& level) override { _entries.Remove(level); }
    void ClearNotifications() { _storage.NotifiedLevelsCount.SetValue(0); }

    void OnAppLoaded() override { FillHistoryLevels(); }
    void OnRemoteStorageSynced() override { FillHistoryLevels(); }
    std::string GetCasualtyState() override;

private:
    void FillHistoryLevels();
    // The result is negative if the list has too many entries of the difficulty.
    int CountMissing(const LevelsHistoryList& list, model::ComplexityType difficulty) const;
    void AddUndated(LevelsHistoryList& list, model::ComplexityType difficulty, int count) const;
    void AddNotifications(int count);

    core::IFeaturesActivator& _features;
    statistics::ICoreLevelStatistics& _classic;
    core::ITimeProvider& _time;
    statistics::ILevelStatistics& _totals;
    data::CoreLevelsProvider& _levelsProvider;
    LevelsHistoryStorage& _storage;
    LevelsHistoryDataStorage& _entries;
};

}  // namespace meta
