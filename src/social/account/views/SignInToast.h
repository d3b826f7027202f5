#pragma once

#include "ui/toasts/ToastInsertionPolicies.h"

namespace social {

// Tells how a sign-in went.
struct SignInToastData final : ui::ITextToastData {
    static ui::ToastPtr CreateToast(std::string text, std::function<void()> onShow = {},
                                    std::function<void()> onHide = {});
};

// The sign-in toast pushes all others aside, unless the achievement for signing in is just telling the same.
class SignInAchievementToastInsertionPolicy final : public ui::IToastInsertionPolicy {
public:
    explicit SignInAchievementToastInsertionPolicy(ui::IToastInsertionPolicyProvider& provider);
    void Insert(const ui::ToastPtr& toast, ui::IToastsManager& toastsManager) override;
};

}  // namespace social
