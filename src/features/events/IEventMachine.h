#pragma once

#include <string>
#include <vector>

namespace events {

enum class EventState { None, Preparation, Active, Completed, Ended };

// Something that goes on for some time, besides the levels.
class IEvent {
public:
    virtual ~IEvent() = default;
    virtual std::string Name() const = 0;
    virtual EventState State() const = 0;
};

// Holds all of them.
class IEventMachine {
public:
    virtual ~IEventMachine() = default;
    virtual std::vector<IEvent*> GetAllEvents() const = 0;
};

}  // namespace events
