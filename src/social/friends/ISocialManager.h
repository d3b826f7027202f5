#pragma once

#include <memory>
#include <string>

#include "engine/async/Task.h"

namespace social {

class RemoteUser;

// Finds other players by the codes that they give to their friends.
class ISocialManager {
public:
    virtual ~ISocialManager() = default;
    // False as long as nobody could sign in.
    virtual bool Enabled() const = 0;
    // The player's own code; empty before there is one.
    virtual std::string SocialID() const = 0;
    virtual engine::Task<> CreateSocialID() = 0;
    // None when nobody has the code.
    virtual engine::Task<std::shared_ptr<RemoteUser>> FindBySocialID(std::string id) = 0;
    // At once and for both. Ends with the friend, or none.
    virtual engine::Task<std::shared_ptr<RemoteUser>> AddFriendBySocialID(std::string id) = 0;
};

}  // namespace social
