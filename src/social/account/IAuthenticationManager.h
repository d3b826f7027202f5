#pragma once

namespace social {

// The player's account.
class IAuthenticationManager {
public:
    virtual ~IAuthenticationManager() = default;
    virtual bool IsAuthenticated() const = 0;
};

}  // namespace social
