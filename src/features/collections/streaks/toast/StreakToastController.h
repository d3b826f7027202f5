#pragma once

#include "ui/toasts/ToastInsertionPolicies.h"

namespace core {
class ITimeProvider;
}

namespace streaks {

class IStreakService;
struct StreakUpdateData;

// Celebrates each new day of a streak with a toast. A restored day gets none.
class StreakToastController final : public engine::Owner {
public:
    StreakToastController(IStreakService& service, ui::IToastsManager& toasts,
                          const core::ITimeProvider& timeProvider);

private:
    void OnStreaksUpdated(const StreakUpdateData& data);

    IStreakService& _service;
    ui::IToastsManager& _toasts;
    const core::ITimeProvider& _timeProvider;
};

// The streak's toast goes before all others. One that it pushes aside plays again after it.
class StreaksInsertFirstToastInsertionPolicy final : public ui::IToastInsertionPolicy {
public:
    explicit StreaksInsertFirstToastInsertionPolicy(ui::IToastInsertionPolicyProvider& provider);

    static bool Predicate(const ui::Toast& toast, ui::IToastsManager& toastsManager);
    void Insert(const ui::ToastPtr& toast, ui::IToastsManager& toastsManager) override;
};

}  // namespace streaks
