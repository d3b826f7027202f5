/*
 * Answers every social request as if the feature were off. The tasks finish without waiting for
 * anything, and looking up or adding a friend yields a null user, which callers must handle.
 */
#pragma once

#include "social/friends/ISocialManager.h"

namespace provisional {

// Everybody plays alone, until there are friends.
class NoFriends final : public social::ISocialManager {
public:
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
