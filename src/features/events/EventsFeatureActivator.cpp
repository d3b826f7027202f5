/*
 * Keeps the unlock in a stored flag that Activate sets and IsActive reads. The level check takes
 * part in CanActivate alone, so a later rise of the limit leaves opened events open.
 */
#include "features/events/EventsFeatureActivator.h"

#include "features/events/EventsStorage.h"

namespace events {

EventsFeatureActivator::EventsFeatureActivator(
    statistics::IStatisticsManager& statistics,
    data::IConfigProvider<core::FeaturesActivationSettings>& activation, data::IDatabase& database)
    : LevelGatedActivator("events", statistics, activation), _storage(database.Get<EventsStorage>()) {}

bool EventsFeatureActivator::IsActive() const {
    return _storage.Unlocked;
}

bool EventsFeatureActivator::CanActivate() const {
    return HasEnoughLevels();
}

void EventsFeatureActivator::Activate() {
    _storage.Unlocked.SetValue(true);
}

}  // namespace events
