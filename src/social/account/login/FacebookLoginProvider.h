/*
 * Declares the Facebook provider, a thin layer over a FacebookLoginManager that it refers to but
 * does not own. The manager must outlive it, since even Release calls into it.
 */
#pragma once

#include "social/account/login/LoginProvider.h"

namespace signin {

class FacebookLoginManager;

class FacebookLoginProvider final : public BaseLoginProvider {
public:
    explicit FacebookLoginProvider(FacebookLoginManager& manager) : _manager(manager) {}

    ProviderClass Class() const override { return ProviderClass::FacebookLoginProvider; }
    void Initialize(UserData& userData, std::function<void()> onCredentialRevoked) override;
    engine::Task<std::optional<sdk::Credential>> Login() override;
    engine::Task<bool> Logout() override;
    void Release() override;

private:
    FacebookLoginManager& _manager;
};

}  // namespace signin
