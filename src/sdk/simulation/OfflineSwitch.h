/*
 * Flips the simulation's offline state in a tick whose key presses include F9; several presses
 * within one tick count as one, so they do not undo each other.
 */
#pragma once

#include <algorithm>

#include "engine/app/Input.h"
#include "engine/container/Container.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// F9 takes the outside services offline and back.
class OfflineSwitch final : public engine::ITickable {
public:
    OfflineSwitch(Simulation& simulation, const engine::Input& input)
        : _simulation(simulation), _input(input) {}

    void Tick() override {
        const bool isPressed = std::ranges::count(_input.Keys(), engine::Key::F9, &engine::KeyPress::key) > 0;
        if (isPressed) _simulation.SetOffline(!_simulation.IsOffline());
    }

private:
    // Both references must outlive this object.
    Simulation& _simulation;
    const engine::Input& _input;
};

}  // namespace sdk
