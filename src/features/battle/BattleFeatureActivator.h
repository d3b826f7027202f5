#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "meta/features/IFeatureActivator.h"

namespace analytics {
class AnalyticEvents;
}

namespace data {
class IDatabase;
}

namespace events {
class IReadOnlyEventsContainer;
}

namespace meta {
class FeaturesActivationSettings;
}

namespace statistics {
class IStatisticsManager;
}

namespace battle {

class BattleSettings;
class BattleStorage;

// Opens battles after some wins. A week that has begun keeps them open, whatever the settings say.
class BattleFeatureActivator final : public meta::FeatureActivator<BattleFeatureActivator> {
public:
    BattleFeatureActivator(data::IConfigProvider<BattleSettings>& settings,
                           data::IConfigProvider<meta::FeaturesActivationSettings>& activation,
                           events::IReadOnlyEventsContainer& events,
                           statistics::IStatisticsManager& statistics, data::IDatabase& database,
                           analytics::AnalyticEvents& analytics);

    meta::LayoutPlacement LayoutPlacement() const override { return meta::LayoutPlacement::MainScreen; }
    int Priority() const override { return LevelsToOpen(); }
    int LevelsToOpen() const;
    bool IsActive() const override;
    bool CanActivate() const override;
    void Activate() override;

private:
    data::IConfigProvider<BattleSettings>& _settings;
    data::IConfigProvider<meta::FeaturesActivationSettings>& _activation;
    events::IReadOnlyEventsContainer& _events;
    statistics::IStatisticsManager& _statistics;
    BattleStorage& _storage;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace battle
