#include "meta/settings/SettingToggles.h"

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "engine/scene/Node.h"
#include "game/result/comparison/LevelStatisticsSettings.h"
#include "game/result/comparison/LevelStatisticsStorage.h"
#include "meta/features/FeaturesActivationSettings.h"

namespace meta {

void LevelsStatisticsToggle::Construct(data::IDatabase& database, analytics::AnalyticEvents& events,
                                       data::IConfigProvider<game::LevelStatisticsSettings>& settings,
                                       data::IConfigProvider<FeaturesActivationSettings>& activation,
                                       statistics::IStatisticsManager& statistics) {
    _database = &database;
    _settings = &settings;
    _activation = &activation;
    _statistics = &statistics;
    Toggled.Subscribe(this,
                      [&events](bool value) { events.GetEvent<ChangeLevelStatisticsEvent>().Send(value); });
}

void LevelsStatisticsToggle::ReInit() {
    GetNode().SetActive(IsEnabled());
    SetToggleData(&_database->Get<game::LevelStatisticsStorage>().Enabled);
}

bool LevelsStatisticsToggle::IsEnabled() const {
    if (!_settings->Get().Enabled()) return false;
    if (_database->Get<game::LevelStatisticsStorage>().MechanicShown) return true;
    return _activation->Get().IsListedAndOpen(
        "players_percent", _statistics->Get<statistics::ILevelStatistics>()->FinishedCount());
}

}  // namespace meta
