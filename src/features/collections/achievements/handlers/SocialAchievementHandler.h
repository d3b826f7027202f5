#pragma once

#include <memory>
#include <optional>

#include "engine/async/Task.h"
#include "engine/base/SubOwner.h"
#include "features/collections/achievements/StagedAchievementHandler.h"

namespace social {
class FriendsDocumentModel;
class IAuthenticationManager;
class ISocialManager;
class SocialDocumentProvider;
}  // namespace social

namespace achievements {

// Counts the player's friends. Friends whom an account already has when it signs in bring no toast.
class SocialAchievementHandler final : public IAchievementsHandler, public engine::Owner {
public:
    static constexpr const char* ID = "social";
    static inline const std::vector<int> Stages = {1, 3, 5, 7, 10};

    SocialAchievementHandler(social::ISocialManager& socialManager, social::SocialDocumentProvider& documents,
                             social::IAuthenticationManager& authentication,
                             const core::ITimeProvider& timeProvider)
        : _socialManager(socialManager),
          _documents(documents),
          _authentication(authentication),
          _timeProvider(timeProvider) {}

    void Init(IAchievementsManager& manager) override;
    std::vector<AchievementPtr> GetAchievements() const override;
    void Dispose() override;

private:
    void Follow();
    void StopFollowing();
    engine::Task<> FollowFriends();
    void OnFriendsChanged();

    social::ISocialManager& _socialManager;
    social::SocialDocumentProvider& _documents;
    social::IAuthenticationManager& _authentication;
    const core::ITimeProvider& _timeProvider;
    std::optional<StagedAchievementHandler> _staged;
    std::shared_ptr<social::FriendsDocumentModel> _friends;
    std::optional<engine::SubOwner> _following;
};

}  // namespace achievements
