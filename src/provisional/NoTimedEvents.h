#pragma once

#include "features/events/IEventMachineRunner.h"

namespace provisional {

// Every day is like the other, until there are events.
class NoTimedEvents final : public events::IEventMachineRunner {
public:
    void Init() override {}
};

}  // namespace provisional
