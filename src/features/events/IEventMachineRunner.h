#pragma once

namespace events {

// Runs the timed events of the game: battles, competitions, races.
class IEventMachineRunner {
public:
    virtual ~IEventMachineRunner() = default;
    // Once, when the game is loaded.
    virtual void Init() = 0;
};

}  // namespace events
