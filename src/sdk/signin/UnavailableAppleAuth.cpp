/*
 * Refuses both requests through one coroutine, which asks the simulation first, so that the call
 * is recorded and the AppleError comes only after the answer's delay.
 */
#include "sdk/signin/UnavailableAppleAuth.h"

#include "engine/async/Combine.h"

namespace sdk {

using namespace engine;

template <class T>
Task<T> UnavailableAppleAuth::Refuse(std::string call) {
    // The answer itself is dropped: no prepared one can make the request succeed.
    co_await _simulation.Ask(std::move(call));
    throw AppleError(1000, "Sign in with Apple is not offered on this platform");
}

Completion<AppleCredentialState> UnavailableAppleAuth::GetCredentialState(std::string) {
    return Share(*this, Refuse<AppleCredentialState>("apple.getCredentialState"));
}
Completion<AppleIdCredential> UnavailableAppleAuth::LoginWithAppleId(std::string) {
    return Share(*this, Refuse<AppleIdCredential>("apple.login"));
}

}  // namespace sdk
