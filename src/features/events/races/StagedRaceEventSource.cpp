/*
 * Answers the questions of the event schedule for one kind of race: whether a race is wanted, when
 * its windows lie and how to create it. The answers come from the settings and storage of the
 * kind.
 */
#include "features/events/races/StagedRaceEventSource.h"

#include "core/features/IFeaturesActivator.h"
#include "features/events/EventsFeatureActivator.h"
#include "features/events/races/StagedRaceKind.h"

namespace races {

bool StagedRaceEventSource::IsEventNeeded(const core::IReadOnlyEventsContainer& events) const {
    return !events.HasEvent(_kind.EventName());
}

bool StagedRaceEventSource::IsEventEnabled() const {
    return _features.IsActive<events::EventsFeatureActivator>() && _kind.Settings().Enabled;
}

StagedRaceEventSource::EventConfig StagedRaceEventSource::GetEventConfig() const {
    return {_kind.Settings().StartingDays, _kind.Settings().DurationHours};
}

// A window in which a race has run does not come again, even if that race ended early.
bool StagedRaceEventSource::IsValidEventTime(engine::DateTime start, engine::DateTime end) const {
    const engine::DateTime lastEnd = _kind.Storage().LastEventTime;
    // If the last race ended on day 10, the window from day 8 to 10 is refused and one from day 12
    // to 14 accepted. A window that ends before day 10 is accepted too.
    return start > lastEnd || lastEnd > end;
}

core::EventClass StagedRaceEventSource::GetEventType() const {
    return _kind.EventType();
}

std::shared_ptr<core::IEvent> StagedRaceEventSource::CreateEvent(engine::DateTime start,
                                                                 engine::DateTime end) const {
    return _kind.CreateEvent(start, end);
}

}  // namespace races
