#pragma once

#include <functional>
#include <optional>
#include <string>

#include "engine/base/Event.h"

namespace social {

// Something that a bubble tells the player about his friends.
struct SocialNotification {
    std::string Text;  // the key
    std::function<void()> OnShow;

    void Show() const {
        if (OnShow) OnShow();
    }
};

// Watches one thing about the friends of the account that is signed in.
class ISocialNotificationProvider {
public:
    virtual ~ISocialNotificationProvider() = default;

    engine::Event<const SocialNotification&> NotificationReceived;

    virtual void Enable() = 0;
    // Stops watching, and forgets all that is known about the account.
    virtual void Disable() = 0;
    // Returns whether the friends' button should carry a mark.
    virtual bool RequiresAttention() const = 0;
    // Returns the notification that has not been shown yet, if any.
    virtual std::optional<SocialNotification> GetNotification() = 0;
};

// The news of all providers. There are none while the player is signed out.
class ISocialNotificationsManager {
public:
    virtual ~ISocialNotificationsManager() = default;

    engine::Event<const SocialNotification&> NotificationReceived;

    virtual bool RequiresAttention() const = 0;
    virtual std::optional<SocialNotification> GetNotification() = 0;
};

}  // namespace social
