/*
 * Keeps the texts of the social analytics events in one place. In three of the classes callers
 * pick a named method, which passes its fixed text to a private Send, and that builds the event;
 * only the name of the sign-in service comes from the caller. The friend count differs, as its
 * Send is public and takes the number itself.
 */
#pragma once

#include <string>

#include "services/analytics/AnalyticEvent.h"

namespace social {

// Reports what the friends screen shows, and with which service the player signs in there.
class SocialScreenEvents final : public analytics::AnalyticEvent {
public:
    explicit SocialScreenEvents(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void SignIn(const std::string& service) const { Send("save_progress", service); }
    void NoLoginState() const { Send("state", "no_login"); }
    void NoInternetState() const { Send("state", "no_internet"); }
    void NoFriendsState() const { Send("state", "no_friends"); }
    void CommonState() const { Send("state", "common"); }

private:
    void Send(const char* key, const std::string& value) const;
};

// Reports one action at a time as the value of the social key: FriendAdded gives mechanics,
// social, new_friend.
class FriendsEvents final : public analytics::AnalyticEvent {
public:
    explicit FriendsEvents(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Visit() const { Send("open_other_profile"); }
    void Share() const { Send("send_link"); }
    void FriendAdded() const { Send("new_friend"); }
    void FriendDeleted() const { Send("delete_friend"); }

private:
    void Send(const char* action) const;
};

// Reports what the player is told about his friends.
class SocialMessagesEvents final : public analytics::AnalyticEvent {
public:
    explicit SocialMessagesEvents(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void LeaderboardChanged() const { Send("friend_ahead"); }
    void Tutorial() const { Send("add_friends"); }

private:
    // The message becomes a key of the event, so a new text adds a key and not a value.
    void Send(const char* message) const;
};

// Sets a property of the user instead of reporting an event.
class FriendsCountUserProperty final : public analytics::AnalyticEvent {
public:
    explicit FriendsCountUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(int count) const;
};

}  // namespace social
