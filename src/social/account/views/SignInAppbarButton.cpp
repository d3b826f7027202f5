/*
 * Shows or hides the sign-in button and opens the dialog on a click. Changes of the remote
 * configs, changes of the sign-in and enabling the button all lead to UpdateState, which works out
 * the visibility afresh. Construct must run first, since the pointers are used unchecked.
 */
#include "social/account/views/SignInAppbarButton.h"

#include "data/settings/IRemoteConfigsManager.h"
#include "engine/scene/Node.h"
#include "social/account/IAuthenticationManager.h"
#include "social/account/SignInDialogSettings.h"
#include "ui/activities/IDialogsManager.h"

namespace social {

void SignInAppbarButton::Construct(IAuthenticationManager& authentication,
                                   ui::IDialogsManager& dialogsManager,
                                   data::IRemoteConfigsManager& rcManager) {
    _authentication = &authentication;
    _dialogsManager = &dialogsManager;
    rcManager.SubscribeToValuesChangedEvent(this, [this] { UpdateState(); }, false);
    authentication.SignInChanged.Subscribe(this, &SignInAppbarButton::UpdateState);
}

void SignInAppbarButton::WhenEnabled() {
    BaseButton::WhenEnabled();
    UpdateState();
}

void SignInAppbarButton::UpdateState() {
    // If sign-in is available but the player is already signed in, the button is hidden.
    GetNode().SetActive(_authentication->IsAuthenticationAvailable() && !_authentication->IsAuthenticated());
}

void SignInAppbarButton::OnClick() {
    _dialogsManager->Open<SignInDialog>(SignInDialogSettings(SignInDialogSettings::OpenedFrom::Appbar));
}

}  // namespace social
