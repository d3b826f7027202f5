/*
 * Joins a stored unlock with a switch from the server. `Activate` writes the unlock, and nothing
 * here takes it back, while the switch is read again at each question. Streaks that were switched
 * off therefore return with their history once it is on.
 */
#pragma once

#include "core/features/LevelGatedActivator.h"
#include "features/collections/streaks/StreaksSettings.h"
#include "features/collections/streaks/record/StreaksStorage.h"

namespace streaks {

// Opens the streaks once enough levels are won. Switching them off on the server erases nothing.
class StreaksFeatureActivator final : public core::LevelGatedActivator<StreaksFeatureActivator> {
public:
    StreaksFeatureActivator(statistics::IStatisticsManager& statistics,
                            data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                            data::IConfigProvider<StreaksSettings>& settings, data::IDatabase& database)
        : LevelGatedActivator("daily_streak", statistics, activation),
          _settings(settings),
          _storage(database.Get<StreaksStorage>()) {}

    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::MainScreen; }
    // The number of levels is not asked again, so an unlock that came with a cloud history is
    // enough.
    bool IsActive() const override { return _storage.Unlocked && _settings.Get().Enabled; }
    bool CanActivate() const override { return _settings.Get().Enabled && HasEnoughLevels(); }
    void Activate() override {
        // Written the first time only; a repeated call changes nothing.
        if (!_storage.Unlocked) _storage.Unlocked.SetValue(true);
    }

private:
    data::IConfigProvider<StreaksSettings>& _settings;
    StreaksStorage& _storage;
};

}  // namespace streaks
