#pragma once

#include <memory>
#include <optional>
#include <string>

#include "core/loading/Loadable.h"
#include "engine/async/Task.h"

namespace social {

class FriendsDocumentModel;
class RemoteUser;

// Gives the player a code, finds others by theirs, and keeps the lists of friends. A failure of the cloud is
// logged, and the result is then empty.
class ISocialManager : public core::IAsyncLoadable {
public:
    // Returns false until the manager has loaded, and where signing in is not possible.
    virtual bool Enabled() const = 0;
    // Returns the player's own code, or an empty text before there is one.
    virtual std::string SocialID() const = 0;
    // Makes sure that a signed-in player has a code, if the cloud allows it.
    virtual engine::Task<> CreateSocialID() = 0;
    // The result holds a null pointer if no player has the code, and is empty if the cloud failed.
    virtual engine::Task<std::optional<std::shared_ptr<RemoteUser>>> FindBySocialID(std::string id) = 0;
    // Returns the player's lists, which follow the cloud until the account changes.
    virtual engine::Task<std::shared_ptr<FriendsDocumentModel>> GetFriends() = 0;
    // Adds the friends whose invitations had to wait.
    virtual engine::Task<> AddPendingFriends() = 0;
    // Returns the player who was asked. If that player had asked first, the two become friends and the result
    // is null.
    virtual engine::Task<std::shared_ptr<RemoteUser>> SendFriendRequestBySocialID(std::string id) = 0;
    // Makes the two players friends at once, and returns the new friend. Without an account or an answer from
    // the cloud the code waits for `AddPendingFriends`.
    virtual engine::Task<std::shared_ptr<RemoteUser>> AddFriendBySocialID(std::string id) = 0;
    // Ends the friendship for both players, or takes back a request. Returns false if the cloud failed.
    virtual engine::Task<bool> DeleteFriendBySocialID(std::string id) = 0;
    // Returns an invitation, or an empty text.
    virtual engine::Task<std::string> GenerateFriendsLink() = 0;
};

}  // namespace social
