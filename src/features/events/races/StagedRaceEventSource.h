/*
 * Declares the schedule source that the climb and the dive share. The base class works out the
 * windows and calls the private overrides, which take what differs between the races from a
 * StagedRaceKind.
 */
#pragma once

#include "features/events/schedule/TimedEventSource.h"

namespace core {
class IFeaturesActivator;
}

namespace races {

class StagedRaceKind;

// Proposes one race for each window of its schedule, from the moment that the window begins.
class StagedRaceEventSource : public events::TimedEventSource {
public:
    StagedRaceEventSource(const StagedRaceKind& kind, core::ITimeProvider& timeProvider,
                          core::IFeaturesActivator& features, data::IDatabase& database)
        : TimedEventSource(timeProvider, database), _kind(kind), _features(features) {}

private:
    bool IsEventNeeded(const core::IReadOnlyEventsContainer& events) const override;
    bool IsEventEnabled() const override;
    int GetTeaserHours() const override { return 0; }
    bool IsTutorialEvent() const override { return true; }
    EventConfig GetEventConfig() const override;
    bool IsValidEventTime(engine::DateTime start, engine::DateTime end) const override;
    core::EventClass GetEventType() const override;
    std::shared_ptr<core::IEvent> CreateEvent(engine::DateTime start, engine::DateTime end) const override;

    // The kind and the activator are held by reference and must outlive the source. The time
    // provider and the database go to the base class alone.
    const StagedRaceKind& _kind;
    core::IFeaturesActivator& _features;
};

}  // namespace races
