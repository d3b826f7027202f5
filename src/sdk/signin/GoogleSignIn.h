#pragma once

#include <string>

#include "engine/async/Completion.h"

namespace sdk {

struct GoogleSignInConfiguration {
    std::string WebClientId;
    bool UseGameSignIn = false;
    bool RequestEmail = false;
    bool RequestIdToken = false;
};

struct GoogleSignInUser {
    std::string UserId;
    std::string Email;
    std::string DisplayName;
    std::string GivenName;
    std::string FamilyName;
    std::string ImageUrl;
    std::string IdToken;  // never logged
};

class IGoogleSignIn {
public:
    virtual ~IGoogleSignIn() = default;
    virtual GoogleSignInConfiguration& Configuration() = 0;
    // The result is cancelled when the player changes their mind; other failures throw.
    virtual engine::Completion<GoogleSignInUser> SignIn() = 0;
    // This may also be called when no user is signed in, and before any configuration.
    virtual void SignOut() = 0;
};

}  // namespace sdk
