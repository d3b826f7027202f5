/*
 * Holds the configuration, which callers edit in place and SignIn reads anew for each user. No
 * signed-in user is kept here, so SignOut has no state to clear.
 */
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
    // Throws if "google.signOut" is told to answer with an {"error": …}.
    void SignOut() override;

private:
    engine::Task<GoogleSignInUser> SignInAsync();

    // Both references must outlive this object.
    Simulation& _simulation;
    IServicePanels& _panels;
    GoogleSignInConfiguration _configuration;
};

}  // namespace sdk
