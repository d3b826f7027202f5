#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "meta/features/LevelGatedActivator.h"

namespace analytics {
class AnalyticEvents;
}

namespace data {
class IDatabase;
}

namespace events {
class IReadOnlyEventsContainer;
}

namespace battle {

class BattleSettings;
class BattleStorage;

// Opens battles after some wins. A week that has begun keeps them open, whatever the settings say.
class BattleFeatureActivator final : public meta::LevelGatedActivator<BattleFeatureActivator> {
public:
    BattleFeatureActivator(data::IConfigProvider<BattleSettings>& settings,
                           data::IConfigProvider<meta::FeaturesActivationSettings>& activation,
                           events::IReadOnlyEventsContainer& events,
                           statistics::IStatisticsManager& statistics, data::IDatabase& database,
                           analytics::AnalyticEvents& analytics);

    meta::LayoutPlacement LayoutPlacement() const override { return meta::LayoutPlacement::MainScreen; }
    bool IsActive() const override;
    bool CanActivate() const override;
    void Activate() override;

private:
    data::IConfigProvider<BattleSettings>& _settings;
    events::IReadOnlyEventsContainer& _events;
    BattleStorage& _storage;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace battle
