#pragma once

#include <string>

#include "data/storage/IDatabase.h"
#include "data/storage/ValueData.h"

namespace social {

// What the device remembers about the player's friends.
class SocialStorage final : public data::ISaveSource {
public:
    explicit SocialStorage(data::IStorage& storage)
        : ID(storage, "social_id"),
          SocialVisited(storage, "social_screen_visited"),
          PendingFriends(storage, "social_pending_friends"),
          FriendsDocumentCache(storage, "social_friends_document_cache", "{}"),
          ShowNewFriendRequestMessage(storage, "social_show_new_friend_request_message"),
          UpdateLeaderboard(storage, "social_update_leaderboard", true),
          FriendsLeaderboards(storage, "social_friends_leaderboard_cache", "{}"),
          ShowFriendsOrderChangedMessage(storage, "social_show_friend_order_changed_message") {
        data::ValueData<bool> obsolete(storage, "social_tutorial_shown");
        if (obsolete.HasValue()) obsolete.DeleteValue();
    }

    data::ValueData<std::string> ID;  // the code of the account that is signed in
    data::ValueData<bool> SocialVisited;
    data::ValueData<std::string> PendingFriends;  // codes that are still to be added, joined by ';'
    data::ValueData<std::string> FriendsDocumentCache;
    data::ValueData<bool> ShowNewFriendRequestMessage;
    data::ValueData<bool> UpdateLeaderboard;  // false while a change waits to be seen
    data::ValueData<std::string> FriendsLeaderboards;
    data::ValueData<bool> ShowFriendsOrderChangedMessage;
};

}  // namespace social
