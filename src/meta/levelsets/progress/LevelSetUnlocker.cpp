/*
 * Opens a set once, either when a level is completed anywhere and the set has settings, or as soon
 * as `IsUnlocked` is called. The stored flag keeps the event and the analytics from being
 * repeated.
 */
#include "meta/levelsets/progress/LevelSetUnlocker.h"

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "meta/levelsets/LevelSetAnalytics.h"
#include "meta/levelsets/LevelSetsStorage.h"
#include "services/analytics/AnalyticEvent.h"

namespace levelsets {

LevelSetUnlocker::LevelSetUnlocker(LevelSetEvents& events, statistics::IStatisticsManager& statistics,
                                   analytics::AnalyticEvents& analytics, data::IDatabase& database,
                                   data::IConfigProvider<LevelSetsSettings>& settings)
    : _events(events),
      _totals(*statistics.Get<statistics::ILevelStatistics>()),
      _analytics(analytics),
      _storage(database.Get<LevelSetsStorage>().GetFor(events.ID())),
      _settings(settings) {
    if (!_storage.Unlocked.Value()) _totals.LevelCompleted.Subscribe(this, [this] { TryUnlock(false); });
}

bool LevelSetUnlocker::IsUnlocked() {
    // Asking is enough to unlock the set, whether or not it has settings.
    Unlock(false);
    return true;
}

void LevelSetUnlocker::TryUnlock(bool isSilent) {
    if (_settings.Get().TryGetSettings(ID())) Unlock(isSilent);
}

void LevelSetUnlocker::Unlock(bool isSilent) {
    _totals.LevelCompleted.Unsubscribe(this);
    if (_storage.Unlocked.Value()) return;
    // Set before the event, so a listener that calls `IsUnlocked` returns early and does not
    // unlock again.
    _storage.Unlocked.SetValue(true);
    _storage.IsNew.SetValue(true);
    if (!isSilent) _events.RaiseUnlocked();
    _analytics.GetEvent<LevelSetEvent>().Unlocked(ID());
}

}  // namespace levelsets
