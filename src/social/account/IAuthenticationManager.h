#pragma once

#include <string>

#include "core/loading/Loadable.h"
#include "engine/base/Event.h"
#include "social/account/login/ProviderClass.h"

namespace social {

// The player's account. Once it has loaded, it knows whether the player is still signed in.
class IAuthenticationManager : public core::IAsyncLoadable {
public:
    // After every sign-in and sign-out.
    engine::Event<> SignInChanged;

    // Whether one can sign in at all.
    virtual bool IsAuthenticationAvailable() const = 0;
    virtual bool IsAuthenticated() const = 0;
    // Names the player in the cloud; empty while he is not signed in.
    virtual std::string UserID() const = 0;
    // Names him at the service with which he signed in.
    virtual std::string ProviderUserID() const = 0;

    // These log a failure and answer false. The first uses the provider that was used last.
    virtual engine::Task<bool> SignIn() = 0;
    virtual engine::Task<bool> SignIn(signin::ProviderClass provider) = 0;
    virtual engine::Task<bool> SignOut() = 0;
};

}  // namespace social
