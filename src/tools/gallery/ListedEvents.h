#pragma once

#include <algorithm>

#include "features/events/IEventMachine.h"

namespace events {

// Events that nobody runs, for the gallery and for tests of those who only look at them.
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
