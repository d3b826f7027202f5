#include "features/battle/BattleFeatureActivator.h"

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "features/battle/BattleAnalytics.h"
#include "features/battle/BattleSettings.h"
#include "features/battle/BattleStorage.h"
#include "features/battle/week/BattleEvent.h"
#include "features/events/IEventMachine.h"
#include "meta/features/FeaturesActivationSettings.h"

namespace battle {

BattleFeatureActivator::BattleFeatureActivator(
    data::IConfigProvider<BattleSettings>& settings,
    data::IConfigProvider<meta::FeaturesActivationSettings>& activation,
    events::IReadOnlyEventsContainer& events, statistics::IStatisticsManager& statistics,
    data::IDatabase& database, analytics::AnalyticEvents& analytics)
    : _settings(settings),
      _activation(activation),
      _events(events),
      _statistics(statistics),
      _storage(database.Get<BattleStorage>()),
      _analytics(analytics) {}

int BattleFeatureActivator::LevelsToOpen() const {
    return _activation.Get().GetLevelsToOpen("battle");
}

bool BattleFeatureActivator::IsActive() const {
    return _events.HasEvent<BattleEvent>() || (_settings.Get().Enabled && _storage.Unlocked);
}

bool BattleFeatureActivator::CanActivate() const {
    return _settings.Get().Enabled &&
           _statistics.Get<statistics::ILevelStatistics>()->FinishedCount() >= LevelsToOpen();
}

void BattleFeatureActivator::Activate() {
    _storage.Unlocked.SetValue(true);
    _analytics.GetEvent<BattleAnalyticsEvent>().Unlock();
}

}  // namespace battle
