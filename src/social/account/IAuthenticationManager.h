#pragma once

#include <string>

#include "core/loading/Loadable.h"
#include "engine/base/Event.h"
#include "social/account/login/ProviderClass.h"

namespace social {

// The player's account. Once it has loaded, it knows whether the player is still signed in.
class IAuthenticationManager : public core::IAsyncLoadable {
public:
    // This is raised after every sign-in and sign-out.
    engine::Event<> SignInChanged;

    // Returns whether signing in is possible at all.
    virtual bool IsAuthenticationAvailable() const = 0;
    virtual bool IsAuthenticated() const = 0;
    // Returns the player's id in the cloud, or an empty text while he is not signed in.
    virtual std::string UserID() const = 0;
    // Returns the player's id at the service with which he signed in.
    virtual std::string ProviderUserID() const = 0;

    // These log a failure and return false. The first uses the provider that was used last.
    virtual engine::Task<bool> SignIn() = 0;
    virtual engine::Task<bool> SignIn(signin::ProviderClass provider) = 0;
    virtual engine::Task<bool> SignOut() = 0;
};

}  // namespace social
