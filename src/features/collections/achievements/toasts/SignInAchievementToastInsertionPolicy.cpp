/*
 * Decides how a toast with `SignInToastData` enters the queue. The constructor registers this
 * policy with a predicate on the data type, and `Insert` then either drops the toast or puts it in
 * place of the others.
 */
#include "features/collections/achievements/toasts/SignInAchievementToastInsertionPolicy.h"

#include "features/collections/achievements/handlers/SafetyAchievementHandler.h"
#include "features/collections/achievements/toasts/AchievementsToastView.h"
#include "social/account/views/SignInToast.h"

namespace achievements {

namespace {

// A missing toast, data of another type and an empty view model all give false.
bool TellsOfSafety(const ui::ToastPtr& toast) {
    const auto* data = toast ? dynamic_cast<const AchievementToastData*>(toast->Data.get()) : nullptr;
    const auto achievement = data && data->ViewModel ? data->ViewModel->GetAchievement() : nullptr;
    return achievement && achievement->Id == SafetyAchievementHandler::ID;
}

}  // namespace

SignInAchievementToastInsertionPolicy::SignInAchievementToastInsertionPolicy(
    ui::IToastInsertionPolicyProvider& provider) {
    const auto isAboutSignIn = [](const ui::Toast& toast, ui::IToastsManager&) {
        return dynamic_cast<const social::SignInToastData*>(toast.Data.get()) != nullptr;
    };
    provider.Add(isAboutSignIn, *this);
}

void SignInAchievementToastInsertionPolicy::Insert(const ui::ToastPtr& toast,
                                                   ui::IToastsManager& toastsManager) {
    // The new toast is dropped, not postponed. Only the current toast counts here, so a waiting
    // one about safety does not hold it back.
    if (TellsOfSafety(toastsManager.CurrentToast())) return;
    toastsManager.Clear();
    toastsManager.GetToasts().push_back(toast);
}

}  // namespace achievements
