#pragma once

#include "social/account/IAuthenticationManager.h"
#include "social/friends/ISocialManager.h"

namespace provisional {

// Everybody plays alone, until one can sign in.
class NoFriends final : public social::ISocialManager, public social::IAuthenticationManager {
public:
    bool IsAuthenticated() const override { return false; }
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
