/*
 * Starts and stops the notification providers as accounts change, and passes their notifications
 * on to its own subscribers. The remembered user id decides whether a sign-in event means a new
 * account; if so, all providers are disabled, which clears what they stored, and enabled again if
 * an account is available.
 */
#include "social/friends/news/SocialNotificationsManager.h"

#include <algorithm>

#include "social/account/IAuthenticationManager.h"
#include "social/friends/ISocialManager.h"

namespace social {

void SocialNotificationsManager::OnAppLoaded() {
    EnableProviders();
    _authentication.SignInChanged.Subscribe(this, &SocialNotificationsManager::OnSignInChanged);
}

bool SocialNotificationsManager::IsAvailable() const {
    return _socialManager.Enabled() && _authentication.IsAuthenticated();
}

// A sign-in clears too: the last account may have gone without a sign-out that this run has seen.
void SocialNotificationsManager::OnSignInChanged() {
    if (_userId == _authentication.UserID()) return;
    DisableProviders();
    EnableProviders();
}

void SocialNotificationsManager::EnableProviders() {
    if (!IsAvailable()) return;
    _userId = _authentication.UserID();
    for (ISocialNotificationProvider* provider : _providers) {
        // Subscribed before Enable, because a provider may raise a notification while it is being
        // enabled, as FriendsListener does when its lists are already loaded.
        provider->NotificationReceived.Subscribe(this, [this](const SocialNotification& notification) {
            NotificationReceived.RaiseAll(notification);
        });
        provider->Enable();
    }
}

void SocialNotificationsManager::DisableProviders() {
    _userId.clear();
    for (ISocialNotificationProvider* provider : _providers) {
        provider->Disable();
        provider->NotificationReceived.Unsubscribe(this);
    }
}

bool SocialNotificationsManager::RequiresAttention() const {
    return IsAvailable() && std::ranges::any_of(_providers, &ISocialNotificationProvider::RequiresAttention);
}

std::optional<SocialNotification> SocialNotificationsManager::GetNotification() {
    if (!IsAvailable()) return std::nullopt;
    for (ISocialNotificationProvider* provider : _providers) {
        // The first provider with something to tell wins. The others keep theirs for a later call.
        if (auto notification = provider->GetNotification()) return notification;
    }
    return std::nullopt;
}

}  // namespace social
