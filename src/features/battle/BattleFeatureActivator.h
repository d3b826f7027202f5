/*
 * Declares the rule for when battles may open and when they count as open. CanActivate gives the
 * condition, Activate makes the opening last, and IsActive answers from the state of the moment.
 * Its own members are all references, so what they refer to must outlive the activator.
 */
#pragma once

#include "core/features/LevelGatedActivator.h"
#include "data/settings/BaseDataRemoteConfig.h"

namespace analytics {
class AnalyticEvents;
}
namespace core {
class IReadOnlyEventsContainer;
}
namespace data {
class IDatabase;
}

namespace battle {

class BattleSettings;
class BattleStorage;

// Opens battles after some wins. A week that has begun keeps them open, whatever the settings say.
class BattleFeatureActivator final : public core::LevelGatedActivator<BattleFeatureActivator> {
public:
    BattleFeatureActivator(data::IConfigProvider<BattleSettings>& settings,
                           data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                           core::IReadOnlyEventsContainer& events, statistics::IStatisticsManager& statistics,
                           data::IDatabase& database, analytics::AnalyticEvents& analytics);

    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::MainScreen; }
    bool IsActive() const override;
    bool CanActivate() const override;
    void Activate() override;

private:
    // The provider is kept and not the settings, so each check asks it for them afresh.
    data::IConfigProvider<BattleSettings>& _settings;
    core::IReadOnlyEventsContainer& _events;
    // Fetched from the database by type in the constructor and not owned here.
    BattleStorage& _storage;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace battle
