/*
 * Keeps the state of one simulated Facebook login: a token, present exactly while a user is logged
 * in, and whether Init has finished. The two are independent, so a login that the constructor
 * restored already counts before Init is called.
 */
#pragma once

#include "engine/async/Task.h"
#include "sdk/panels/ServicePanels.h"
#include "sdk/signin/Facebook.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

struct Account;

// Remembers the login across runs. "facebook.refresh" may be told to answer "expired".
class SimulatedFacebook final : public IFacebook, public engine::Owner {
public:
    SimulatedFacebook(Simulation& simulation, IServicePanels& panels);

    engine::Completion<> Init() override;
    bool IsInitialized() const override { return _isInitialized; }
    bool IsLoggedIn() const override { return _token.has_value(); }
    // The pointer leads into `_token`: LogOut ends the object behind it and a new login overwrites
    // it, so copy what must last.
    const FacebookAccessToken* CurrentAccessToken() const override { return _token ? &*_token : nullptr; }
    engine::Completion<FacebookLoginResult> LogInWithReadPermissions(
        std::vector<std::string> permissions) override;
    engine::Completion<FacebookLoginResult> RefreshCurrentAccessToken() override;
    void LogOut() override;

private:
    engine::Task<> InitAsync();
    engine::Task<FacebookLoginResult> LogIn(std::vector<std::string> permissions);
    engine::Task<FacebookLoginResult> Refresh();
    FacebookAccessToken TokenOf(const Account& account, std::vector<std::string> permissions) const;

    Simulation& _simulation;
    IServicePanels& _panels;
    std::optional<FacebookAccessToken> _token;
    bool _isInitialized = false;
};

}  // namespace sdk
