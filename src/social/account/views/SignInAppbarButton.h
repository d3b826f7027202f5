#pragma once

#include "ui/kit/buttons/BaseButton.h"

namespace data {
class IRemoteConfigsManager;
}
namespace ui {
class IDialogsManager;
}

namespace social {

class IAuthenticationManager;

// Leads to the sign-in. It is there only while the player could sign in and has not.
class SignInAppbarButton final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f.Inject(&SignInAppbarButton::Construct);
    }
    void Construct(IAuthenticationManager& authentication, ui::IDialogsManager& dialogsManager,
                   data::IRemoteConfigsManager& rcManager);

    void OnClick() override;

private:
    void WhenEnabled() override;
    void UpdateState();

    IAuthenticationManager* _authentication = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
};

}  // namespace social
