#pragma once

#include "social/account/SignInDialogSettings.h"
#include "ui/activities/WithData.h"

namespace analytics {
class AnalyticEvents;
}
namespace ui {
class IDialogsManager;
}

namespace social {

class SignInView;

// Lets the player sign in. After a failure it stays open for another try.
class SignInDialog final : public ui::DialogWith<SignInDialogSettings> {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_signInView", &SignInDialog::_signInView);
        f.Inject(&SignInDialog::_dialogsManager, &SignInDialog::_analytics);
    }

    void OnWillShow() override;
    void OnWillHide() override;

private:
    engine::Ref<SignInView> _signInView;
    ui::IDialogsManager* _dialogsManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
};

}  // namespace social
