/*
 * Turns the days and duration of an event's settings into at most one proposed event per call.
 * GetEvents asks the subclass whether an event is needed, lets WindowToPropose find the window and
 * has CreateEvent build the event. The stored `TutorialEventStarted` flag decides between the
 * weekly window and today's. GetTutorialEventData reports the weekly start even while today's
 * window is proposed, so that sources can be compared by their regular schedule.
 */
#include "features/events/schedule/TimedEventSource.h"

#include "core/time/TimeProvider.h"
#include "features/events/EventsStorage.h"

namespace events {

using core::EventList;

TimedEventSource::TimedEventSource(core::ITimeProvider& timeProvider, data::IDatabase& database)
    : _timeProvider(timeProvider), _eventsStorage(database.Get<EventsStorage>()) {}

EventList TimedEventSource::GetEvents(const core::IReadOnlyEventsContainer& events) {
    const auto window = IsEventNeeded(events) ? WindowToPropose() : std::nullopt;
    const auto event = window ? CreateEvent(window->Start, window->End) : nullptr;
    return event ? EventList{event} : EventList();
}

std::optional<EventWindow> TimedEventSource::WindowToPropose() {
    const auto weekly = TryGetNextEventData();
    if (!weekly) return std::nullopt;
    const engine::DateTime now = _timeProvider.Now();
    // With 24 teaser hours a start 30 hours away is held back and one 20 hours away is proposed. A
    // window that has begun gives a negative difference and passes too.
    if (!IsTutorialEvent() || _eventsStorage.TutorialEventStarted) {
        return (weekly->Start - now).TotalHours() > GetTeaserHours() ? std::nullopt : weekly;
    }
    const auto today = EventWindow::FromMidnight(now, 0, GetEventConfig().DurationHours);
    return today && today->End >= now ? today : std::nullopt;
}

std::optional<TutorialEventData> TimedEventSource::GetTutorialEventData() {
    const auto weekly = IsTutorialEvent() ? TryGetNextEventData() : std::nullopt;
    if (!weekly) return std::nullopt;
    return TutorialEventData{GetEventType(), weekly->Start};
}

std::optional<EventWindow> TimedEventSource::TryGetNextEventData() {
    if (!IsEventEnabled()) return std::nullopt;
    const EventConfig config = GetEventConfig();
    return TryGetNextEventData(config.StartingDays, config.DurationHours);
}

std::optional<EventWindow> TimedEventSource::TryGetNextEventData(
    const std::vector<engine::DayOfWeek>& startingDays, int durationHours) const {
    const engine::DateTime now = _timeProvider.Now();
    std::optional<EventWindow> best;
    for (const engine::DayOfWeek day : startingDays) {
        const auto window = EventWindow::InWeekOf(now, day, durationHours);
        // The days may come in any order. On a Wednesday, with Monday and Friday listed and 72
        // hours each, Monday's window runs until Thursday 00:00 and wins. With 24 hours it is over
        // and Friday's is taken.
        if (!window || now >= window->End || (best && window->Start > best->Start)) continue;
        if (IsValidEventTime(window->Start, window->End)) best = window;
    }
    return best;
}

}  // namespace events
