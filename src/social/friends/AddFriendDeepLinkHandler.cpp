/*
 * Claims invitation links, starts the friend request and queues the inviter until
 * `ProcessAddedFriend` takes him out.
 */
#include "social/friends/AddFriendDeepLinkHandler.h"

#include <algorithm>

#include "social/friends/ISocialManager.h"
#include "social/friends/SocialIDGenerator.h"

namespace social {

bool AddFriendDeepLinkHandler::Handle(const core::DeepLink& link) {
    const std::vector<std::string> purpose = link.Get("deep_link_value");
    if (purpose.empty() || purpose.front() != "addFriend") return false;
    const std::vector<std::string> inviter = link.Get("deep_link_sub1");
    // An unusable invitation still counts as handled, but starts and queues nothing.
    if (inviter.empty() || !SocialIDGenerator::IsCode(inviter.front()) || !_socialManager.Enabled())
        return true;
    Start(AddFriend(inviter.front()));
    // The inviter is queued before the event, so a subscriber already finds him through
    // `TryGetAddedFriend`. Nothing here waits for the request to end.
    _addedFriends.push_back(inviter.front());
    FriendAdded.Raise(inviter.front());
    return true;
}

engine::Task<> AddFriendDeepLinkHandler::AddFriend(std::string socialID) {
    co_await _socialManager.AddFriendBySocialID(std::move(socialID));
}

std::optional<std::string> AddFriendDeepLinkHandler::TryGetAddedFriend() const {
    return _addedFriends.empty() ? std::nullopt : std::optional(_addedFriends.front());
}

void AddFriendDeepLinkHandler::ProcessAddedFriend(const std::string& socialID) {
    // Only the first match goes. An inviter whose link was handled twice is queued twice and needs
    // two calls.
    const auto found = std::ranges::find(_addedFriends, socialID);
    if (found != _addedFriends.end()) _addedFriends.erase(found);
}

}  // namespace social
