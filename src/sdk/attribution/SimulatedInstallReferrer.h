#pragma once

#include "engine/async/Task.h"
#include "sdk/attribution/InstallReferrer.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// Simulates an organic visit of the store, unless "installReferrer.connect" is told to answer {"referrer":
// "…"}.
class SimulatedInstallReferrer final : public IInstallReferrer, public engine::Owner {
public:
    explicit SimulatedInstallReferrer(Simulation& simulation) : _simulation(simulation) {}
    engine::Completion<int> StartConnection() override;
    std::optional<std::string> GetInstallReferrer() const override { return _referrer; }

private:
    engine::Task<int> Connect();

    Simulation& _simulation;
    std::optional<std::string> _referrer;
};

}  // namespace sdk
