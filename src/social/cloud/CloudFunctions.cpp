/*
 * Calls server functions by name for a signed-in player. Call starts CallAsync under this object
 * and drops its result; CallAsync logs an exception from the call and returns false instead of
 * passing it on.
 */
#include "social/cloud/CloudFunctions.h"

#include "data/firebase/IFirebaseManager.h"
#include "engine/async/Combine.h"
#include "engine/base/Log.h"
#include "sdk/cloud/CloudFunctions.h"
#include "social/account/IAuthenticationManager.h"

namespace social {

using namespace engine;

namespace {

constexpr const char* FunctionsRegion = "europe-west3";

}  // namespace

Task<> CloudFunctions::LoadAsync() {
    co_await _firebase.Load();
}

void CloudFunctions::Call(std::string name) {
    Start(WithoutResult(CallAsync(std::move(name))));
}

Task<bool> CloudFunctions::CallAsync(std::string name) {
    // Nothing is sent or logged in these cases, so false can also mean that the function was never
    // called.
    if (!_firebase.IsActive() || !_authentication.IsAuthenticated() || !_load.IsCompleted()) co_return false;
    const Completion<> call = _client.Call(FunctionsRegion, name);
    try {
        co_await call.Wait();
        co_return true;
    } catch (const std::exception& error) {
        LogException(error, name);
        co_return false;
    }
}

}  // namespace social
