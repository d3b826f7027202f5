#pragma once

#include "features/events/ICompetitive.h"
#include "features/events/IEventMachine.h"
#include "features/events/IEventMachineRunner.h"
#include "ui/activities/SelfControlledActivity.h"

namespace provisional {

// Every day is like the other, until there are events.
class NoTimedEvents final : public events::IEventMachineRunner, public events::IEventMachine {
public:
    void Init() override {}
    void AggregateEvents() override {}
    std::vector<events::IEvent*> GetAllEvents() const override { return {}; }
};

class NoCompetition final : public events::ICompetitive {
public:
    events::ICompetition* CurrentCompetition() const override { return nullptr; }
};

}  // namespace provisional

namespace events {

// Has no view yet, so nothing opens.
class UnlockEventsDialog final : public ui::SelfControlledDialog {};

}  // namespace events
