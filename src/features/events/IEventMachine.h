#pragma once

#include <algorithm>
#include <string>
#include <vector>

#include "engine/base/Event.h"

namespace events {

enum class EventState { None, Preparation, Active, Completed, Ended };

// Something that goes on for some time, besides the levels.
class IEvent {
public:
    virtual ~IEvent() = default;
    virtual std::string Name() const = 0;
    virtual EventState State() const = 0;
};

// One that may be the first event of a new player, who learns from it what events are.
class ITutorialEvent {
public:
    virtual ~ITutorialEvent() = default;
};

// Holds all of them.
class IEventMachine {
public:
    virtual ~IEventMachine() = default;
    engine::Event<> EventsChanged;  // one began or ended
    virtual std::vector<IEvent*> GetAllEvents() const = 0;
    template <class T>
    bool HasEvent() const {
        return std::ranges::any_of(GetAllEvents(),
                                   [](const IEvent* event) { return dynamic_cast<const T*>(event); });
    }
    bool HasEvent(std::string_view name) const {
        return std::ranges::any_of(GetAllEvents(),
                                   [&](const IEvent* event) { return event->Name() == name; });
    }
};

}  // namespace events
