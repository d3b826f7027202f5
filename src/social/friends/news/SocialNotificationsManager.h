#pragma once

#include <string>
#include <vector>

#include "core/lifecycle/AppListeners.h"
#include "engine/container/Container.h"
#include "social/friends/news/SocialNotification.h"

namespace social {

class IAuthenticationManager;
class ISocialManager;

// Lets the providers run from a sign-in to the sign-out. Their notifications come in binding order.
class SocialNotificationsManager final : public ISocialNotificationsManager,
                                         public core::IAppLoadedListener,
                                         public engine::Owner {
public:
    SocialNotificationsManager(const ISocialManager& socialManager, IAuthenticationManager& authentication,
                               const engine::All<ISocialNotificationProvider>& providers)
        : _socialManager(socialManager), _authentication(authentication), _providers(providers) {}

    void OnAppLoaded() override;
    bool RequiresAttention() const override;
    std::optional<SocialNotification> GetNotification() override;

private:
    bool IsAvailable() const;
    void OnSignInChanged();
    void EnableProviders();
    void DisableProviders();

    const ISocialManager& _socialManager;
    IAuthenticationManager& _authentication;
    std::vector<ISocialNotificationProvider*> _providers;
    std::string _userId;  // the user for whom the providers run
};

}  // namespace social
