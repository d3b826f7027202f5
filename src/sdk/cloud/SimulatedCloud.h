#pragma once

#include "engine/async/SerialWork.h"
#include "sdk/cloud/CloudFile.h"
#include "sdk/cloud/CloudFunctions.h"
#include "sdk/cloud/CloudRules.h"
#include "sdk/cloud/Firestore.h"

namespace sdk {

class IFirebaseAuth;
class Simulation;

// Simulates the cloud and its one function, "deleteUserData", on a file that several running games may share.
// A request counts as that of the user who was signed in when it was made.
//
// Answers can be prepared for "firestore.get", "firestore.commit", "firestore.query",
// "firestore.transaction", "firestore.listen" and "functions.call".
class SimulatedCloud final : public IFirestore, public IFirebaseFunctions, public engine::Owner {
public:
    SimulatedCloud(std::string file, Simulation& simulation, const IFirebaseAuth& auth);

    // Lets a cloud that has never been populated begin with the documents of assets/services/cloud.json. That
    // happens at the first request.
    void Populate() { _shouldPopulate = true; }

    engine::Completion<std::optional<CloudDocument>> Get(std::string path) override;
    engine::Completion<> Commit(std::vector<CloudWrite> writes) override;
    engine::Completion<std::vector<CloudDocument>> Run(CloudQuery query) override;
    engine::Completion<> RunTransaction(std::function<void(ICloudTransaction&)> function) override;
    bool HasPendingWrites() const override;
    void Listen(engine::Owner* subscriber, std::string path, Listener listener) override;
    void StopListening(const engine::Owner* subscriber, std::string_view path) override;
    engine::Completion<> Call(std::string region, std::string name) override;

private:
    struct Subscription {
        engine::Ref<engine::Owner> subscriber;
        std::string path;
        engine::CancellationSource stop;
    };

    std::string UserId() const;
    engine::Completion<> AddPending(engine::Task<> write);
    // Takes as long as the prepared answer says, and throws if that is an error.
    engine::Task<> Travel(std::string call, std::string about);
    template <class Work>
    engine::Completion<std::invoke_result_t<Work&, CloudFile&>> Visit(CloudFile::Access access, Work work);
    template <class Work>
    engine::Task<std::invoke_result_t<Work&, CloudFile&>> Request(std::string call, std::string about,
                                                                  CloudFile::Access access, Work work);
    engine::Task<> Transact(std::function<void(ICloudTransaction&)> function, CloudRules rules);
    engine::Task<> Watch(std::string path, Listener listener, engine::CancellationToken stop);

    const std::string _file;
    Simulation& _simulation;
    const IFirebaseAuth& _auth;
    engine::SerialWork _visits;  // so that no write overtakes an earlier one
    bool _shouldPopulate = false;
    std::vector<engine::Completion<>> _writes;
    std::vector<Subscription> _subscriptions;
};

}  // namespace sdk
