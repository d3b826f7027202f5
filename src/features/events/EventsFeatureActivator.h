#pragma once

#include "data/settings/BaseDataRemoteConfig.h"
#include "meta/features/LevelGatedActivator.h"

namespace data {
class IDatabase;
}

namespace events {

class EventsStorage;

// Opens competitions, races and postcards after a few wins.
class EventsFeatureActivator final : public meta::LevelGatedActivator<EventsFeatureActivator> {
public:
    EventsFeatureActivator(statistics::IStatisticsManager& statistics,
                           data::IConfigProvider<meta::FeaturesActivationSettings>& activation,
                           data::IDatabase& database);

    meta::LayoutPlacement LayoutPlacement() const override { return meta::LayoutPlacement::MainScreen; }
    bool IsActive() const override;
    bool CanActivate() const override;
    void Activate() override;

private:
    EventsStorage& _storage;
};

}  // namespace events
