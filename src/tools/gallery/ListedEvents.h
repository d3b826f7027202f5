#pragma once

#include <algorithm>

#include "core/eventmachine/IEventMachine.h"

namespace ui {

// A list of events without runners, for the gallery and for tests of code that only reads events.
class ListedEvents : public core::IReadOnlyEventsContainer {
public:
    std::vector<core::IEvent*> GetAllEvents() const override { return Listed; }

    std::vector<core::IEvent*> Listed;

private:
    core::IEvent* FindEvent(const EventTest& test) const override {
        const auto found =
            std::ranges::find_if(Listed, [&](const core::IEvent* event) { return test(*event); });
        return found == Listed.end() ? nullptr : *found;
    }
};

}  // namespace ui
