/*
 * Reports that signing in is neither available nor done. The user ID is empty and the view
 * settings are null, so callers must check before they use them.
 */
#pragma once

#include "social/account/IAuthenticationManager.h"
#include "social/account/LoginProvidersManager.h"

namespace provisional {

// Nobody can sign in yet.
class NoSignIn final : public social::IAuthenticationManager, public social::LoginProvidersManager {
public:
    bool IsAuthenticationAvailable() const override { return false; }
    bool IsAuthenticated() const override { return false; }
    std::string UserID() const override { return {}; }
    const social::LoginProviderViewSettings* GetCurrentViewSettings() const override { return nullptr; }
};

}  // namespace provisional
