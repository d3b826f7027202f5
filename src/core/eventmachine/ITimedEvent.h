#pragma once

#include "core/eventmachine/IEvent.h"
#include "engine/base/DateTime.h"
#include "engine/base/Numbers.h"

namespace core {

// An event that is active from its start time until just before its end time.
class ITimedEvent : public virtual IEvent {
public:
    virtual engine::DateTime StartTime() const = 0;
    virtual engine::DateTime EndTime() const = 0;
    // Returns the length of the event as the analytics are told it.
    int RoundedHours() const {
        return engine::ToInt(engine::AddHalfAndTruncate((EndTime() - StartTime()).TotalHours()));
    }
};

}  // namespace core
