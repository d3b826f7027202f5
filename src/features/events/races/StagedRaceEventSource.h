#pragma once

#include "features/events/schedule/TimedEventSource.h"

namespace meta {
class IFeaturesActivator;
}

namespace races {

class StagedRaceKind;

// Proposes one race for each window of its schedule, from the moment that the window begins.
class StagedRaceEventSource : public events::TimedEventSource {
public:
    StagedRaceEventSource(const StagedRaceKind& kind, core::ITimeProvider& timeProvider,
                          meta::IFeaturesActivator& features, data::IDatabase& database)
        : TimedEventSource(timeProvider, database), _kind(kind), _features(features) {}

private:
    bool IsEventNeeded(const events::IReadOnlyEventsContainer& events) const override;
    bool IsEventEnabled() const override;
    int GetTeaserHours() const override { return 0; }
    bool IsTutorialEvent() const override { return true; }
    EventConfig GetEventConfig() const override;
    bool IsValidEventTime(engine::DateTime start, engine::DateTime end) const override;
    events::EventClass GetEventType() const override;
    std::shared_ptr<events::IEvent> CreateEvent(engine::DateTime start, engine::DateTime end) const override;

    const StagedRaceKind& _kind;
    meta::IFeaturesActivator& _features;
};

}  // namespace races
