#pragma once

#include "core/eventmachine/IEventMachine.h"

namespace core {

// Decides when a feature wants a new event.
class IEventSource {
public:
    virtual ~IEventSource() = default;
    // Returns the events to add, usually none. A source does not see what others propose in the same round.
    virtual EventList GetEvents(const IReadOnlyEventsContainer& events) = 0;
};

// Rejects proposed events before they reach the machine.
class IEventFilter {
public:
    virtual ~IEventFilter() = default;
    virtual void Filter(const IReadOnlyEventsContainer& eventsContainer, EventList& events) = 0;
};

// Says which sources are to be asked.
using SourceTest = bool (*)(const IEventSource& source);

template <class T>
bool IsSourceOfClass(const IEventSource& source) {
    return dynamic_cast<const T*>(&source) != nullptr;
}

}  // namespace core
