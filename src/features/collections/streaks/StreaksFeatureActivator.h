#pragma once

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "features/collections/streaks/StreaksSettings.h"
#include "features/collections/streaks/record/StreaksStorage.h"
#include "meta/features/FeaturesActivationSettings.h"
#include "meta/features/IFeatureActivator.h"

namespace streaks {

// Opens the streaks once enough levels are won. Switching them off on the server erases nothing.
class StreaksFeatureActivator final : public meta::FeatureActivator<StreaksFeatureActivator> {
public:
    StreaksFeatureActivator(statistics::IStatisticsManager& statistics,
                            data::IConfigProvider<meta::FeaturesActivationSettings>& activation,
                            data::IConfigProvider<StreaksSettings>& settings, data::IDatabase& database)
        : _statistics(statistics),
          _activation(activation),
          _settings(settings),
          _storage(database.Get<StreaksStorage>()) {}

    meta::LayoutPlacement LayoutPlacement() const override { return meta::LayoutPlacement::MainScreen; }
    int Priority() const override { return LevelsToOpen(); }
    bool IsActive() const override { return _storage.Unlocked && _settings.Get().Enabled; }
    bool CanActivate() const override {
        return _settings.Get().Enabled &&
               _statistics.Get<statistics::ILevelStatistics>()->FinishedCount() >= LevelsToOpen();
    }
    void Activate() override {
        if (!_storage.Unlocked) _storage.Unlocked.SetValue(true);
    }

private:
    int LevelsToOpen() const { return _activation.Get().GetLevelsToOpen("daily_streak"); }

    statistics::IStatisticsManager& _statistics;
    data::IConfigProvider<meta::FeaturesActivationSettings>& _activation;
    data::IConfigProvider<StreaksSettings>& _settings;
    StreaksStorage& _storage;
};

}  // namespace streaks
