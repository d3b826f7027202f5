#pragma once

#include "engine/base/DateTime.h"
#include "features/events/ICompetitive.h"
#include "features/events/IEventMachine.h"

namespace events {

// An event with a beginning that is known before.
class ITimedEvent : public IEvent {
public:
    virtual engine::DateTime StartTime() const = 0;
};

// The time in which a competition runs.
class CompetitionEvent : public ITimedEvent {
public:
    virtual CompetitionType Type() const = 0;
};

}  // namespace events
