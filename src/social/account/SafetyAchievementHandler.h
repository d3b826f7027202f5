#pragma once

#include "features/collections/achievements/IAchievementsManager.h"

namespace core {
class ITimeProvider;
}

namespace social {

class IAuthenticationManager;

// Rewards the first sign-in.
class SafetyAchievementHandler final : public engine::Owner, public achievements::IAchievementsHandler {
public:
    static constexpr const char* ID = "safety";

    SafetyAchievementHandler(IAuthenticationManager& authentication, const core::ITimeProvider& timeProvider)
        : _authentication(authentication), _timeProvider(timeProvider) {}

    // A player who is signed in already gets the achievement without a toast.
    void Init(achievements::IAchievementsManager& manager) override;
    std::vector<achievements::AchievementPtr> GetAchievements() const override { return {_achievement}; }
    void Dispose() override;

private:
    bool TryComplete();

    IAuthenticationManager& _authentication;
    const core::ITimeProvider& _timeProvider;
    achievements::AchievementPtr _achievement;
};

}  // namespace social
