#pragma once

#include "features/events/IEventMachine.h"
#include "features/events/IEventMachineRunner.h"

namespace provisional {

// Every day is like the other, until there are events.
class NoTimedEvents final : public events::IEventMachineRunner, public events::IEventMachine {
public:
    void Init() override {}
    void AggregateEvents() override {}
    std::vector<events::IEvent*> GetAllEvents() const override { return {}; }
};

}  // namespace provisional
