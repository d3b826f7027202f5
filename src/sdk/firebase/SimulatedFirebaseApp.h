#pragma once

#include "engine/async/Task.h"
#include "sdk/firebase/FirebaseApp.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// "firebase.checkDependencies" may be told to answer with the name of any status.
class SimulatedFirebaseApp final : public IFirebaseApp, public engine::Owner {
public:
    explicit SimulatedFirebaseApp(Simulation& simulation) : _simulation(simulation) {}
    engine::Completion<DependencyStatus> CheckAndFixDependenciesAsync() override;

private:
    engine::Task<DependencyStatus> Check();

    Simulation& _simulation;
};

}  // namespace sdk
