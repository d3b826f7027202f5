/*
 * Ties the daily puzzle to a level gate: the inherited level check says when it may open, and a
 * flag in DailyStorage records that it has. IsActive reads that flag alone, so a later change in
 * the level requirement does not close a puzzle that is already open.
 */
#pragma once

#include "core/features/LevelGatedActivator.h"
#include "meta/daily/DailyStorage.h"

namespace daily {

// Opens the daily puzzle for good once enough levels are won.
class DailyLevelsFeatureActivator final : public core::LevelGatedActivator<DailyLevelsFeatureActivator> {
public:
    DailyLevelsFeatureActivator(statistics::IStatisticsManager& statistics,
                                data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                                data::IDatabase& database)
        : LevelGatedActivator("daily", statistics, activation), _storage(database.Get<DailyStorage>()) {}

    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::MainScreen; }
    bool IsActive() const override { return _storage.IsUnlocked; }
    bool CanActivate() const override { return HasEnoughLevels(); }
    void Activate() override { _storage.IsUnlocked.SetValue(true); }

private:
    DailyStorage& _storage;
};

}  // namespace daily
