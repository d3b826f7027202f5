/*
 * Sends the sign-in status and the user id to the analytics, once when the app has loaded and
 * again at every `SignInChanged`. Both values are read afresh each time, so they belong together.
 */
#pragma once

#include "core/lifecycle/AppListeners.h"
#include "social/account/IAuthenticationManager.h"
#include "social/account/SignInEvents.h"

namespace social {

// Tells the analytics whether the player is signed in, and as whom.
class AuthenticationListener final : public engine::Owner, public core::IAppLoadedListener {
public:
    AuthenticationListener(IAuthenticationManager& authentication, analytics::AnalyticEvents& analytics)
        : _authentication(authentication), _analytics(analytics) {}

    void OnAppLoaded() override {
        // This first report covers a sign-in restored during loading, whose event came before the
        // subscription below.
        Report();
        _authentication.SignInChanged.Subscribe(this, &AuthenticationListener::Report);
    }

private:
    void Report() {
        const auto& property = _analytics.GetEvent<SignInUserProperty>();
        property.Status(_authentication.IsAuthenticated());
        property.Id(_authentication.UserID());
    }

    IAuthenticationManager& _authentication;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace social
