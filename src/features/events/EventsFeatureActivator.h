/*
 * Declares the feature gate for events, which combines a level check from its base class with a
 * flag kept in EventsStorage.
 */
#pragma once

#include "core/features/LevelGatedActivator.h"
#include "data/settings/BaseDataRemoteConfig.h"

namespace data {
class IDatabase;
}

namespace events {

class EventsStorage;

// Opens competitions, races and postcards after a few wins.
class EventsFeatureActivator final : public core::LevelGatedActivator<EventsFeatureActivator> {
public:
    EventsFeatureActivator(statistics::IStatisticsManager& statistics,
                           data::IConfigProvider<core::FeaturesActivationSettings>& activation,
                           data::IDatabase& database);

    core::LayoutPlacement LayoutPlacement() const override { return core::LayoutPlacement::MainScreen; }
    bool IsActive() const override;
    bool CanActivate() const override;
    void Activate() override;

private:
    // Held by reference, as the database hands it out, so the storage has to outlive this object.
    EventsStorage& _storage;
};

}  // namespace events
