#pragma once

#include <functional>
#include <string>

#include "engine/async/Completion.h"

namespace sdk {

enum class AppleCredentialState { Revoked, Authorized, NotFound, Transferred };

struct AppleIdCredential {
    std::string User;
    std::string IdentityToken;  // neither is ever logged
    std::string AuthorizationCode;
};

// Sign in with Apple. Refused on this platform: every request fails.
class IAppleAuth {
public:
    virtual ~IAppleAuth() = default;
    virtual void SetCredentialsRevokedCallback(std::function<void(const std::string&)> callback) = 0;
    virtual engine::Completion<AppleCredentialState> GetCredentialState(std::string user) = 0;
    virtual engine::Completion<AppleIdCredential> LoginWithAppleId(std::string nonce) = 0;
};

}  // namespace sdk
