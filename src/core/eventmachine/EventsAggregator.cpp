/*
 * Gathers the events that the sources propose into one list, which the filters then change in turn
 * before the machine takes it.
 */
#include "core/eventmachine/EventsAggregator.h"

#include <algorithm>

#include "engine/base/Log.h"

namespace core {

void EventsAggregator::AddSource(IEventSource& source) {
    if (std::ranges::count(_sources, &source) == 0) _sources.push_back(&source);
}

void EventsAggregator::AddFilter(IEventFilter& filter) {
    if (std::ranges::count(_filters, &filter) == 0) _filters.push_back(&filter);
}

void EventsAggregator::AggregateEvents(SourceTest isAsked) {
    EventList events = Collect(isAsked);
    if (events.empty()) return;
    Filter(events);
    // `AddEvents` saves and raises `EventsChanged` even for an empty list, so it is not called
    // when the filters leave nothing.
    if (!events.empty()) _machine.AddEvents(events);
}

EventList EventsAggregator::Collect(SourceTest isAsked) const {
    EventList events;
    // The loop walks a copy, so a source may add or remove sources while it is asked. One that is
    // removed during the pass is still asked.
    for (IEventSource* source : std::vector(_sources)) {
        if (!isAsked(*source)) continue;
        try {
            std::ranges::move(source->GetEvents(_machine), std::back_inserter(events));
        } catch (...) {
            engine::LogException(std::current_exception(), "a source of events failed");
        }
    }
    std::erase(events, nullptr);
    return events;
}

void EventsAggregator::Filter(EventList& events) const {
    for (IEventFilter* filter : std::vector(_filters)) {
        try {
            // The filters share one list: if one throws halfway, its changes so far stay and the
            // next continues from them.
            filter->Filter(_machine, events);
        } catch (...) {
            engine::LogException(std::current_exception(), "a filter of events failed");
        }
    }
}

}  // namespace core
