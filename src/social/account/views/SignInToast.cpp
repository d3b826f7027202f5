#include "social/account/views/SignInToast.h"

#include "features/collections/achievements/toasts/AchievementsToastView.h"
#include "social/account/SafetyAchievementHandler.h"
#include "ui/toasts/TextToastView.h"

namespace social {

namespace {

bool TellsOfSafety(const ui::ToastPtr& toast) {
    const auto* data =
        toast ? dynamic_cast<const achievements::AchievementToastData*>(toast->Data.get()) : nullptr;
    const auto achievement = data && data->ViewModel ? data->ViewModel->GetAchievement() : nullptr;
    return achievement && achievement->Id == SafetyAchievementHandler::ID;
}

}  // namespace

ui::ToastPtr SignInToastData::CreateToast(std::string text, std::function<void()> onShow,
                                          std::function<void()> onHide) {
    auto data = std::make_shared<SignInToastData>();
    data->Text = std::move(text);
    return ui::Toast::Of<ui::TextToastView>(std::move(data), std::move(onShow), std::move(onHide));
}

SignInAchievementToastInsertionPolicy::SignInAchievementToastInsertionPolicy(
    ui::IToastInsertionPolicyProvider& provider) {
    const auto isAboutSignIn = [](const ui::Toast& toast, ui::IToastsManager&) {
        return dynamic_cast<const SignInToastData*>(toast.Data.get()) != nullptr;
    };
    provider.Add(isAboutSignIn, *this);
}

void SignInAchievementToastInsertionPolicy::Insert(const ui::ToastPtr& toast,
                                                   ui::IToastsManager& toastsManager) {
    if (TellsOfSafety(toastsManager.CurrentToast())) return;
    toastsManager.Clear();
    toastsManager.GetToasts().push_back(toast);
}

}  // namespace social
