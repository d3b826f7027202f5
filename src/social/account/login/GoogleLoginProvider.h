/*
 * Declares the Google provider, which keeps its own copy of the web client id but only a reference
 * to the sign-in service, which must outlive it. It holds no subscriptions, so the base class's
 * empty Release is enough.
 */
#pragma once

#include "sdk/signin/GoogleSignIn.h"
#include "social/account/login/LoginProvider.h"

namespace signin {

class GoogleLoginProvider final : public BaseLoginProvider {
public:
    GoogleLoginProvider(std::string webClientId, sdk::IGoogleSignIn& google)
        : _webClientId(std::move(webClientId)), _google(google) {}

    ProviderClass Class() const override { return ProviderClass::GoogleLoginProvider; }
    void Initialize(UserData& userData, std::function<void()> onCredentialRevoked) override;
    engine::Task<std::optional<sdk::Credential>> Login() override;
    engine::Task<bool> Logout() override;

private:
    const std::string _webClientId;
    sdk::IGoogleSignIn& _google;
};

}  // namespace signin
