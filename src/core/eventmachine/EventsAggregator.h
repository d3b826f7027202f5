#pragma once

#include "core/eventmachine/IEventSource.h"

namespace core {

// Asks the sources for new events, lets the filters reject some and gives the rest to the machine. A source
// or filter that throws is logged, and the others go on.
class EventsAggregator final {
public:
    explicit EventsAggregator(IEventMachine& machine) : _machine(machine) {}

    // Adding a source twice changes nothing.
    void AddSource(IEventSource& source);
    void RemoveSource(IEventSource& source) { std::erase(_sources, &source); }
    void AddFilter(IEventFilter& filter);
    void RemoveFilter(IEventFilter& filter) { std::erase(_filters, &filter); }

    void AggregateEvents(SourceTest isAsked = IsSourceOfClass<IEventSource>);

private:
    EventList Collect(SourceTest isAsked) const;
    void Filter(EventList& events) const;

    IEventMachine& _machine;
    std::vector<IEventSource*> _sources;
    std::vector<IEventFilter*> _filters;
};

}  // namespace core
