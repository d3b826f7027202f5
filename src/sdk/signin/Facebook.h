#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/async/Completion.h"
#include "engine/base/DateTime.h"
#include "engine/base/OrderedMap.h"

namespace sdk {

struct FacebookAccessToken {
    std::string UserId;
    std::string TokenString;  // never logged
    engine::DateTime ExpirationTime;
    std::string GraphDomain;
    std::vector<std::string> Permissions;
};

struct FacebookLoginResult {
    bool Cancelled = false;
    std::string Error;  // empty without one
    engine::OrderedMap<std::string, std::string> ErrorDictionary;
    std::optional<FacebookAccessToken> AccessToken;
    std::string AuthenticationToken;
};

class IFacebook {
public:
    virtual ~IFacebook() = default;

    virtual engine::Completion<> Init() = 0;
    virtual bool IsInitialized() const = 0;
    virtual bool IsLoggedIn() const = 0;
    // Returns null while no user is logged in.
    virtual const FacebookAccessToken* CurrentAccessToken() const = 0;

    virtual engine::Completion<FacebookLoginResult> LogInWithReadPermissions(
        std::vector<std::string> permissions) = 0;
    // Without a token in its result, the login is no longer valid.
    virtual engine::Completion<FacebookLoginResult> RefreshCurrentAccessToken() = 0;
    virtual void LogOut() = 0;
};

}  // namespace sdk
