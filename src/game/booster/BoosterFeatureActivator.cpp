/*
 * Decides when the booster feature may open and remembers that it has. CanActivate asks for the
 * setting, a connection and enough levels, and Activate then sets the Unlocked value.
 */
#include "game/booster/BoosterFeatureActivator.h"

#include "data/internet/IInternetManager.h"
#include "game/booster/BoosterSettings.h"
#include "game/booster/BoosterStorage.h"

namespace game {

BoosterFeatureActivator::BoosterFeatureActivator(
    data::IConfigProvider<BoosterSettings>& settings,
    data::IConfigProvider<core::FeaturesActivationSettings>& activation, data::IInternetManager& internet,
    statistics::IStatisticsManager& statistics, data::IDatabase& database)
    : LevelGatedActivator("booster_points", statistics, activation),
      _settings(settings),
      _internet(internet),
      _storage(database.Get<BoosterStorage>()) {}

// Needs no connection, but switching the setting off closes the feature again while Unlocked keeps
// its value.
bool BoosterFeatureActivator::IsActive() const {
    return _settings.Get().Enabled && _storage.Unlocked;
}

bool BoosterFeatureActivator::CanActivate() const {
    return _settings.Get().Enabled && _internet.IsActive() && HasEnoughLevels();
}

void BoosterFeatureActivator::Activate() {
    _storage.Unlocked.SetValue(true);
}

}  // namespace game
