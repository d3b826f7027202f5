/*
 * Decides whether boosters are open to the player. CanActivate checks the conditions for opening
 * them, Activate stores that they are open, and IsActive reads that flag together with the
 * setting.
 */
#include "meta/booster/BoosterFeatureActivator.h"

#include "data/internet/IInternetManager.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "meta/booster/BoosterSettings.h"
#include "meta/booster/BoosterStorage.h"
#include "meta/features/FeaturesActivationSettings.h"

namespace meta {

BoosterFeatureActivator::BoosterFeatureActivator(
    data::IConfigProvider<BoosterSettings>& settings,
    data::IConfigProvider<FeaturesActivationSettings>& activation, data::IInternetManager& internet,
    statistics::IStatisticsManager& statistics, data::IDatabase& database)
    : _settings(settings),
      _activation(activation),
      _internet(internet),
      _statistics(statistics),
      _storage(database.Get<BoosterStorage>()) {}

int BoosterFeatureActivator::Priority() const {
    return _activation.Get().GetLevelsToOpen("booster_points");
}

// Switching the setting off closes the feature but keeps the flag, so switching it on again needs
// no new activation. Neither the network nor the level count matters any more.
bool BoosterFeatureActivator::IsActive() const {
    return _settings.Get().Enabled && _storage.Unlocked;
}

// The priority is also the number of levels needed: with 5, the fifth finished level is enough.
bool BoosterFeatureActivator::CanActivate() const {
    return _settings.Get().Enabled && _internet.IsActive() &&
           _statistics.Get<statistics::ILevelStatistics>()->FinishedCount() >= Priority();
}

void BoosterFeatureActivator::Activate() {
    _storage.Unlocked.SetValue(true);
}

}  // namespace meta
