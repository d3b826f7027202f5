#pragma once

#include <memory>
#include <string>

#include "core/loading/Loadable.h"
#include "engine/async/Task.h"

namespace social {

class FriendsDocumentModel;
class RemoteUser;

// Gives the player a code, finds others by theirs, and keeps the lists of friends. A failure of the cloud is
// logged, and the answer is then none.
class ISocialManager : public core::IAsyncLoadable {
public:
    // False until it has loaded, and where nobody can sign in.
    virtual bool Enabled() const = 0;
    // The player's own code; empty before there is one.
    virtual std::string SocialID() const = 0;
    // Makes sure that a signed-in player has a code, if the cloud allows it.
    virtual engine::Task<> CreateSocialID() = 0;
    // None when nobody has the code.
    virtual engine::Task<std::shared_ptr<RemoteUser>> FindBySocialID(std::string id) = 0;
    // The player's lists, which follow the cloud until the account changes.
    virtual engine::Task<std::shared_ptr<FriendsDocumentModel>> GetFriends() = 0;
    // Adds those whose invitations had to wait.
    virtual engine::Task<> AddPendingFriends() = 0;
    // Ends with the player who was asked. If that one had asked first, they become friends and it gives none.
    virtual engine::Task<std::shared_ptr<RemoteUser>> SendFriendRequestBySocialID(std::string id) = 0;
    // Works at once and for both, and ends with the new friend. Without an account or an answer from the
    // cloud the code waits for `AddPendingFriends`.
    virtual engine::Task<std::shared_ptr<RemoteUser>> AddFriendBySocialID(std::string id) = 0;
    // Works for both, and also takes back a request.
    virtual engine::Task<> DeleteFriendBySocialID(std::string id) = 0;
    // Returns an invitation, or an empty text.
    virtual engine::Task<std::string> GenerateFriendsLink() = 0;
};

}  // namespace social
