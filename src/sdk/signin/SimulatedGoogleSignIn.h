#pragma once

#include "engine/async/Task.h"
#include "sdk/panels/ServicePanels.h"
#include "sdk/signin/GoogleSignIn.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

class SimulatedGoogleSignIn final : public IGoogleSignIn, public engine::Owner {
public:
    SimulatedGoogleSignIn(Simulation& simulation, IServicePanels& panels)
        : _simulation(simulation), _panels(panels) {}

    GoogleSignInConfiguration& Configuration() override { return _configuration; }
    engine::Completion<GoogleSignInUser> SignIn() override;
    void SignOut() override { _simulation.Record("google.signOut"); }

private:
    engine::Task<GoogleSignInUser> SignInAsync();

    Simulation& _simulation;
    IServicePanels& _panels;
    GoogleSignInConfiguration _configuration;
};

}  // namespace sdk
