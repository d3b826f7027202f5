#pragma once

#include "ui/toasts/ToastInsertionPolicies.h"

namespace achievements {

// The sign-in toast pushes all others aside, unless the achievement for signing in is just telling the same.
class SignInAchievementToastInsertionPolicy final : public ui::IToastInsertionPolicy {
public:
    explicit SignInAchievementToastInsertionPolicy(ui::IToastInsertionPolicyProvider& provider);
    void Insert(const ui::ToastPtr& toast, ui::IToastsManager& toastsManager) override;
};

}  // namespace achievements
