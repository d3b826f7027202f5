#include "features/collections/achievements/handlers/SafetyAchievementHandler.h"

#include "core/time/TimeProvider.h"
#include "social/account/IAuthenticationManager.h"

namespace achievements {

void SafetyAchievementHandler::Init(IAchievementsManager& manager) {
    _achievement = manager.GetOrCreate(ID, AchievementStatus::Unlocked);
    if (TryComplete() || _achievement->IsCompleted()) return;
    _authentication.SignInChanged.Subscribe(this, [this, &manager] {
        if (!TryComplete()) return;
        manager.AchievementCompleted(_achievement);
        Dispose();
    });
}

void SafetyAchievementHandler::Dispose() {
    _authentication.SignInChanged.Unsubscribe(this);
}

bool SafetyAchievementHandler::TryComplete() {
    const bool isOpen = _achievement->Status != AchievementStatus::Locked && !_achievement->IsCompleted();
    if (!isOpen || !_authentication.IsAuthenticated()) return false;
    _achievement->SetTimestamp(_timeProvider.Now());
    _achievement->Status = AchievementStatus::Completed;
    return true;
}

}  // namespace achievements
