#pragma once

namespace events {

// Runs the timed events of the game: battles, competitions, races.
class IEventMachineRunner {
public:
    virtual ~IEventMachineRunner() = default;
    // Once, when the game is loaded.
    virtual void Init() = 0;
    // Asks at once whether new events begin, instead of at the next minute.
    virtual void AggregateEvents() = 0;
};

}  // namespace events
