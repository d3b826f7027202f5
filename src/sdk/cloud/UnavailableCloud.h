/*
 * Takes the place of a cloud behind the same interfaces and needs only the simulation. The object
 * is itself the owner to which its requests are tied, and it keeps no documents, subscriptions or
 * user.
 */
#pragma once

#include "engine/async/Task.h"
#include "sdk/cloud/CloudFunctions.h"
#include "sdk/cloud/Firestore.h"
#include "sdk/simulation/Simulation.h"

namespace sdk {

// A cloud that cannot be reached: every request ends with "Unavailable", and listeners hear nothing.
class UnavailableCloud final : public IFirestore, public IFirebaseFunctions, public engine::Owner {
public:
    explicit UnavailableCloud(Simulation& simulation) : _simulation(simulation) {}

    engine::Completion<std::optional<CloudDocument>> Get(std::string path) override;
    engine::Completion<> Commit(std::vector<CloudWrite> writes) override;
    engine::Completion<std::vector<CloudDocument>> Run(CloudQuery query) override;
    engine::Completion<> RunTransaction(std::function<void(ICloudTransaction&)> function) override;
    void Listen(engine::Owner* subscriber, std::string path, Listener listener) override;
    void StopListening(const engine::Owner* subscriber, std::string_view path) override;
    engine::Completion<> Call(std::string region, std::string name) override;

private:
    // The request methods differ only in T and in the call and subject that they pass here.
    template <class T>
    engine::Task<T> Refuse(std::string call, std::string about);

    // This is not owned and must outlive the requests that still wait on it.
    Simulation& _simulation;
};

}  // namespace sdk
