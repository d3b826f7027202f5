#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "meta/features/IFeatureActivator.h"

namespace data {
class IDatabase;
}
namespace meta {
class FeaturesActivationSettings;
}
namespace statistics {
class IStatisticsManager;
}

namespace events {

class EventsStorage;

// Opens competitions, races and postcards after a few wins.
class EventsFeatureActivator final : public meta::FeatureActivator<EventsFeatureActivator> {
public:
    EventsFeatureActivator(statistics::IStatisticsManager& statistics,
                           data::IConfigProvider<meta::FeaturesActivationSettings>& activation,
                           data::IDatabase& database);

    meta::LayoutPlacement LayoutPlacement() const override { return meta::LayoutPlacement::MainScreen; }
    int Priority() const override { return LevelsToOpen(); }
    int LevelsToOpen() const;
    bool IsActive() const override;
    bool CanActivate() const override;
    void Activate() override;

private:
    statistics::IStatisticsManager& _statistics;
    data::IConfigProvider<meta::FeaturesActivationSettings>& _activation;
    EventsStorage& _storage;
};

}  // namespace events
