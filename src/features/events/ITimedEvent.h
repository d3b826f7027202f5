#pragma once

#include "engine/base/DateTime.h"
#include "features/events/ICompetitive.h"
#include "features/events/IEvent.h"

namespace events {

// An event that is active from its start time until just before its end time.
class ITimedEvent : public virtual IEvent {
public:
    virtual engine::DateTime StartTime() const = 0;
    virtual engine::DateTime EndTime() const = 0;
};

// The time in which a competition runs.
class CompetitionEvent : public ITimedEvent {
public:
    virtual CompetitionType Type() const = 0;
};

}  // namespace events
