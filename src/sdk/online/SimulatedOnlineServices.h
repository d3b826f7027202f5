/*
 * Lets the simulation decide how the initialization ends, and holds it by reference, so the
 * simulation must outlive this object.
 */
#pragma once

#include "engine/async/Task.h"
#include "sdk/online/OnlineServices.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

class SimulatedOnlineServices final : public IOnlineServices, public engine::Owner {
public:
    explicit SimulatedOnlineServices(Simulation& simulation) : _simulation(simulation) {}
    engine::Completion<> Initialize(std::string environmentName) override;

private:
    engine::Task<> InitializeAsync(std::string environmentName);

    Simulation& _simulation;
};

}  // namespace sdk
