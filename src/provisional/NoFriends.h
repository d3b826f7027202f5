#pragma once

#include "social/account/IAuthenticationManager.h"
#include "social/account/LoginProvidersManager.h"
#include "social/friends/ISocialManager.h"

namespace provisional {

// Everybody plays alone, until one can sign in.
class NoFriends final : public social::ISocialManager,
                        public social::IAuthenticationManager,
                        public social::LoginProvidersManager {
public:
    bool IsAuthenticationAvailable() const override { return false; }
    bool IsAuthenticated() const override { return false; }
    std::string UserID() const override { return {}; }
    const social::LoginProviderViewSettings* GetCurrentViewSettings() const override { return nullptr; }
    bool Enabled() const override { return false; }
    std::string SocialID() const override { return {}; }
    engine::Task<> CreateSocialID() override { co_return; }
    engine::Task<std::shared_ptr<social::RemoteUser>> FindBySocialID(std::string) override {
        co_return nullptr;
    }
    engine::Task<std::shared_ptr<social::RemoteUser>> AddFriendBySocialID(std::string) override {
        co_return nullptr;
    }
};

}  // namespace provisional
