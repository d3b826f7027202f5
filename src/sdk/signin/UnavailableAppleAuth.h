/*
 * Stands in for Apple's sign-in by failing its requests; it hands out no credential that could be
 * revoked, so the callback is dropped.
 */
#pragma once

#include "engine/async/Task.h"
#include "sdk/signin/AppleAuth.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

class UnavailableAppleAuth final : public IAppleAuth, public engine::Owner {
public:
    explicit UnavailableAppleAuth(Simulation& simulation) : _simulation(simulation) {}
    void SetCredentialsRevokedCallback(std::function<void(const std::string&)>) override {}
    engine::Completion<AppleCredentialState> GetCredentialState(std::string user) override;
    engine::Completion<AppleIdCredential> LoginWithAppleId(std::string nonce) override;

private:
    // Defined in the .cpp file, so only the code there can use it.
    template <class T>
    engine::Task<T> Refuse(std::string call);

    Simulation& _simulation;
};

}  // namespace sdk
