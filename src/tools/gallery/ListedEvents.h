#pragma once

#include <algorithm>

#include "features/events/IEventMachine.h"

namespace events {

// A list of events without runners, for the gallery and for tests of code that only reads events.
class ListedEvents : public IReadOnlyEventsContainer {
public:
    std::vector<IEvent*> GetAllEvents() const override { return Listed; }

    std::vector<IEvent*> Listed;

private:
    IEvent* FindEvent(const EventTest& test) const override {
        const auto found = std::ranges::find_if(Listed, [&](const IEvent* event) { return test(*event); });
        return found == Listed.end() ? nullptr : *found;
    }
};

}  // namespace events
