#pragma once

#include <memory>
#include <optional>

#include "engine/async/Task.h"
#include "engine/base/Event.h"
#include "sdk/firebase/FirebaseAuth.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

struct Account;

// Accepts the tokens that the simulated providers issue, and no others.
class SimulatedFirebaseAuth final : public IFirebaseAuth, public engine::Owner {
public:
    explicit SimulatedFirebaseAuth(Simulation& simulation);

    // The same person stays the same user, whenever and wherever they sign in.
    static std::string UserIdOf(const std::string& provider, const std::string& accountId);

    const FirebaseUser* CurrentUser() const override { return _user ? &*_user : nullptr; }
    engine::Completion<FirebaseUser> SignInWithCredentialAsync(Credential credential) override;
    void SignOut() override;
    void SubscribeToStateChanged(engine::Owner* subscriber, std::function<void()> handler) override;
    void UnsubscribeFromStateChanged(const engine::Owner* subscriber) override;

private:
    engine::Task<FirebaseUser> SignIn(Credential credential);
    engine::Task<> NotifyLater();
    static FirebaseUser UserOf(const std::string& provider, const Account& account);

    Simulation& _simulation;
    std::optional<FirebaseUser> _user;
    engine::Event<> _stateChanged;
};

}  // namespace sdk
