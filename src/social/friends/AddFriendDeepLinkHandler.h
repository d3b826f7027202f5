#pragma once

#include <optional>
#include <string>
#include <vector>

#include "core/links/DeepLink.h"
#include "engine/async/Task.h"
#include "engine/base/Event.h"

namespace social {

class ISocialManager;

// Makes the player and whoever sent an invitation friends, and remembers whom to show then.
class AddFriendDeepLinkHandler final : public core::IDeepLinkHandler, public engine::Owner {
public:
    explicit AddFriendDeepLinkHandler(ISocialManager& socialManager) : _socialManager(socialManager) {}

    engine::Event<const std::string&> FriendAdded;

    bool Handle(const core::DeepLink& link) override;

    // Returns the first added friend who was not shown yet.
    std::optional<std::string> TryGetAddedFriend() const;
    // Marks this friend as shown.
    void ProcessAddedFriend(const std::string& socialID);

private:
    engine::Task<> AddFriend(std::string socialID);

    ISocialManager& _socialManager;
    std::vector<std::string> _addedFriends;
};

}  // namespace social
