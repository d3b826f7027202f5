#pragma once

#include <string>

#include "engine/base/Event.h"

namespace social {

// The player's account.
class IAuthenticationManager {
public:
    virtual ~IAuthenticationManager() = default;

    // After every sign-in and sign-out.
    engine::Event<> SignInChanged;

    // Whether one can sign in at all.
    virtual bool IsAuthenticationAvailable() const = 0;
    virtual bool IsAuthenticated() const = 0;
    // Names the player in the cloud; empty while he is not signed in.
    virtual std::string UserID() const = 0;
};

}  // namespace social
