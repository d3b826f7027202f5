#pragma once

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "meta/daily/DailyStorage.h"
#include "meta/features/FeaturesActivationSettings.h"
#include "meta/features/IFeatureActivator.h"

namespace daily {

// Opens the daily puzzle for good once enough levels are won.
class DailyLevelsFeatureActivator final : public meta::FeatureActivator<DailyLevelsFeatureActivator> {
public:
    DailyLevelsFeatureActivator(statistics::IStatisticsManager& statistics,
                                data::IConfigProvider<meta::FeaturesActivationSettings>& activation,
                                data::IDatabase& database)
        : _statistics(statistics), _activation(activation), _storage(database.Get<DailyStorage>()) {}

    meta::LayoutPlacement LayoutPlacement() const override { return meta::LayoutPlacement::MainScreen; }
    int Priority() const override { return LevelsToOpen(); }
    bool IsActive() const override { return _storage.IsUnlocked; }
    bool CanActivate() const override {
        return _statistics.Get<statistics::ILevelStatistics>()->FinishedCount() >= LevelsToOpen();
    }
    void Activate() override { _storage.IsUnlocked.SetValue(true); }

private:
    int LevelsToOpen() const { return _activation.Get().GetLevelsToOpen("daily"); }

    statistics::IStatisticsManager& _statistics;
    data::IConfigProvider<meta::FeaturesActivationSettings>& _activation;
    DailyStorage& _storage;
};

}  // namespace daily
