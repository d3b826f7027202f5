/*
 * Connects the level statistics switch to its stored value and to analytics, and decides whether
 * the player gets to see it. Construct only keeps the services and subscribes; ReInit binds the
 * value and sets the visibility, so it has to run after Construct.
 */
#include "meta/settings/SettingToggles.h"

#include "core/features/FeaturesActivationSettings.h"
#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/scene/Node.h"
#include "meta/result/comparison/LevelStatisticsSettings.h"
#include "meta/result/comparison/LevelStatisticsStorage.h"

namespace meta {

void LevelsStatisticsToggle::Construct(data::IDatabase& database, analytics::AnalyticEvents& events,
                                       data::IConfigProvider<result::LevelStatisticsSettings>& settings,
                                       data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                                       statistics::IStatisticsManager& statistics) {
    _database = &database;
    _settings = &settings;
    _activation = &activation;
    _statistics = &statistics;
    // The handler keeps a reference to events, which therefore has to outlive the subscription.
    Toggled.Subscribe(this,
                      [&events](bool value) { events.GetEvent<ChangeLevelStatisticsEvent>().Send(value); });
}

void LevelsStatisticsToggle::ReInit() {
    GetNode().SetActive(IsEnabled());
    SetToggleData(&_database->Get<result::LevelStatisticsStorage>().Enabled);
}

// The configuration can turn the feature off for everyone. Otherwise, once MechanicShown is set
// the switch stays available, and the activation rule with the number of finished levels no longer
// matters.
bool LevelsStatisticsToggle::IsEnabled() const {
    if (!_settings->Get().Enabled()) return false;
    if (_database->Get<result::LevelStatisticsStorage>().MechanicShown) return true;
    return _activation->Get().IsListedAndOpen(
        "players_percent", _statistics->Get<statistics::ILevelStatistics>()->FinishedCount());
}

}  // namespace meta
