#pragma once

#include "meta/daily/DailyStorage.h"
#include "meta/features/LevelGatedActivator.h"

namespace daily {

// Opens the daily puzzle for good once enough levels are won.
class DailyLevelsFeatureActivator final : public meta::LevelGatedActivator<DailyLevelsFeatureActivator> {
public:
    DailyLevelsFeatureActivator(statistics::IStatisticsManager& statistics,
                                data::IConfigProvider<meta::FeaturesActivationSettings>& activation,
                                data::IDatabase& database)
        : LevelGatedActivator("daily", statistics, activation), _storage(database.Get<DailyStorage>()) {}

    meta::LayoutPlacement LayoutPlacement() const override { return meta::LayoutPlacement::MainScreen; }
    bool IsActive() const override { return _storage.IsUnlocked; }
    bool CanActivate() const override { return HasEnoughLevels(); }
    void Activate() override { _storage.IsUnlocked.SetValue(true); }

private:
    DailyStorage& _storage;
};

}  // namespace daily
