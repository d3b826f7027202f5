#pragma once

#include "features/collections/achievements/IAchievementsManager.h"

namespace core {
class ITimeProvider;
}
namespace social {
class IAuthenticationManager;
}

namespace achievements {

// Rewards the first sign-in.
class SafetyAchievementHandler final : public engine::Owner, public IAchievementsHandler {
public:
    static constexpr const char* ID = "safety";

    SafetyAchievementHandler(social::IAuthenticationManager& authentication,
                             const core::ITimeProvider& timeProvider)
        : _authentication(authentication), _timeProvider(timeProvider) {}

    // A player who is signed in already gets the achievement without a toast.
    void Init(IAchievementsManager& manager) override;
    std::vector<AchievementPtr> GetAchievements() const override { return {_achievement}; }
    void Dispose() override;

private:
    bool TryComplete();

    social::IAuthenticationManager& _authentication;
    const core::ITimeProvider& _timeProvider;
    AchievementPtr _achievement;
};

}  // namespace achievements
