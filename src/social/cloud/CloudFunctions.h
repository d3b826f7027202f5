#pragma once

#include "core/loading/AsyncLoadOperation.h"

namespace data {
class IFirebaseManager;
}
namespace sdk {
class IFirebaseFunctions;
}

namespace social {

class IAuthenticationManager;

// Runs code on the server, for the player who is signed in.
class ICloudFunctions {
public:
    virtual ~ICloudFunctions() = default;
    virtual void Call(std::string name) = 0;
    // Returns true if the function has run without an error. The server may take a minute or stay silent, so
    // the caller limits the wait.
    virtual engine::Task<bool> CallAsync(std::string name) = 0;
};

class CloudFunctions final : public engine::Owner, public ICloudFunctions, public core::IAsyncLoadable {
public:
    CloudFunctions(data::IFirebaseManager& firebase, const IAuthenticationManager& authentication,
                   sdk::IFirebaseFunctions& client)
        : _firebase(firebase), _authentication(authentication), _client(client) {}

    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }
    void Call(std::string name) override;
    engine::Task<bool> CallAsync(std::string name) override;

private:
    engine::Task<> LoadAsync();

    data::IFirebaseManager& _firebase;
    const IAuthenticationManager& _authentication;
    sdk::IFirebaseFunctions& _client;
    core::AsyncLoadOperation _load{*this, "CloudFunctions.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace social
