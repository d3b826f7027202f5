/*
 * Decides whether battles are open, and opens them. Activate sets a stored flag, which IsActive
 * later weighs together with the remote switch and the running week.
 */
#include "features/battle/BattleFeatureActivator.h"

#include "core/eventmachine/IEventMachine.h"
#include "features/battle/BattleAnalytics.h"
#include "features/battle/BattleSettings.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/week/BattleEvent.h"

namespace battle {

BattleFeatureActivator::BattleFeatureActivator(
    data::IConfigProvider<BattleSettings>& settings,
    data::IConfigProvider<core::FeaturesActivationSettings>& activation,
    core::IReadOnlyEventsContainer& events, statistics::IStatisticsManager& statistics,
    data::IDatabase& database, analytics::AnalyticEvents& analytics)
    : LevelGatedActivator("battle", statistics, activation),
      _settings(settings),
      _events(events),
      _storage(database.Get<BattleStorage>()),
      _analytics(analytics) {}

bool BattleFeatureActivator::IsActive() const {
    // Without a week both conditions count: turning the switch off closes battles again, although
    // Unlocked stays true.
    return _events.HasEvent<BattleEvent>() || (_settings.Get().Enabled && _storage.Unlocked);
}

bool BattleFeatureActivator::CanActivate() const {
    // Unlocked is not asked here, so the answer can still be true after the unlocking.
    return _settings.Get().Enabled && HasEnoughLevels();
}

void BattleFeatureActivator::Activate() {
    // The flag is stored, so the unlocking outlasts the session.
    _storage.Unlocked.SetValue(true);
    _analytics.GetEvent<BattleAnalyticsEvent>().Unlock();
}

}  // namespace battle
