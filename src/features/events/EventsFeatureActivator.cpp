#include "features/events/EventsFeatureActivator.h"

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "features/events/EventsStorage.h"
#include "meta/features/FeaturesActivationSettings.h"

namespace events {

EventsFeatureActivator::EventsFeatureActivator(
    statistics::IStatisticsManager& statistics,
    data::IConfigProvider<meta::FeaturesActivationSettings>& activation, data::IDatabase& database)
    : _statistics(statistics), _activation(activation), _storage(database.Get<EventsStorage>()) {}

int EventsFeatureActivator::LevelsToOpen() const {
    return _activation.Get().GetLevelsToOpen("events");
}

bool EventsFeatureActivator::IsActive() const {
    return _storage.Unlocked;
}

bool EventsFeatureActivator::CanActivate() const {
    return _statistics.Get<statistics::ILevelStatistics>()->FinishedCount() >= LevelsToOpen();
}

void EventsFeatureActivator::Activate() {
    _storage.Unlocked.SetValue(true);
}

}  // namespace events
