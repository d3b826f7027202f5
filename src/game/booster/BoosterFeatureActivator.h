#pragma once

#include "core/features/LevelGatedActivator.h"

namespace data {
class IDatabase;
class IInternetManager;
}  // namespace data

namespace game {

class BoosterSettings;
class BoosterStorage;

// The player has the booster anyway, so this feature is never stored as open, and it takes its turn in the
// queue anew at every start. As it asks for no levels, it goes first: that keeps the aid that writes all
// notes out of a newcomer's first level.
class BoosterFeatureActivator final : public core::LevelGatedActivator<BoosterFeatureActivator> {
public:
    BoosterFeatureActivator(data::IConfigProvider<BoosterSettings>& settings,
                            data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                            data::IInternetManager& internet, statistics::IStatisticsManager& statistics,
                            data::IDatabase& database);

    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::ChoiceComplexity; }
    bool IsActive() const override;
    bool CanActivate() const override;
    void Activate() override;

private:
    data::IConfigProvider<BoosterSettings>& _settings;
    data::IInternetManager& _internet;
    BoosterStorage& _storage;
};

}  // namespace game
