#pragma once

#include <functional>
#include <string>

#include "engine/async/Completion.h"
#include "sdk/simulation/ServiceError.h"

namespace sdk {

enum class AppleCredentialState { Revoked, Authorized, NotFound, Transferred };

struct AppleError : ServiceError {
    using ServiceError::ServiceError;
    std::string Domain = "AuthorizationError";
    std::string Reason = "Unsupported";
};

// Without an identity token it is a credential of another kind, such as a stored password.
struct AppleIdCredential {
    std::string User;
    std::string IdentityToken;  // neither is ever logged
    std::string AuthorizationCode;
};

// Sign in with Apple. It is not available on this platform: every request fails with `AppleError`.
class IAppleAuth {
public:
    virtual ~IAppleAuth() = default;
    virtual void SetCredentialsRevokedCallback(std::function<void(const std::string&)> callback) = 0;
    virtual engine::Completion<AppleCredentialState> GetCredentialState(std::string user) = 0;
    virtual engine::Completion<AppleIdCredential> LoginWithAppleId(std::string nonce) = 0;
};

}  // namespace sdk
