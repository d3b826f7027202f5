/*
 * Shows whether the player is signed in and opens the dialog that fits. While enabled, the button
 * redraws itself through UpdateView whenever SignInChanged fires. A tap asks for the state anew
 * and does not rely on what was drawn.
 */
#include "meta/settings/SignInSettingsButton.h"

#include "engine/scene/Node.h"
#include "social/account/IAuthenticationManager.h"
#include "social/account/LoginProvidersManager.h"
#include "social/account/SignInDialogSettings.h"
#include "ui/activities/IDialogsManager.h"
#include "ui/localization/LocalizedLabel.h"
#include "ui/themes/ThemeComponents.h"

namespace meta {

void SignInSettingsButton::WhenEnabled() {
    BaseButton::WhenEnabled();
    // Without authentication the row is hidden and no subscription is made.
    if (!_authentication->IsAuthenticationAvailable()) return _group->SetActive(false);
    UpdateView();
    _authentication->SignInChanged.Subscribe(this, &SignInSettingsButton::UpdateView);
}

void SignInSettingsButton::WhenDisabled() {
    _authentication->SignInChanged.Unsubscribe(this);
}

void SignInSettingsButton::UpdateView() {
    const bool isSignedIn = _authentication->IsAuthenticated();
    // Null when the player is signed out, but also when his provider has no view settings. In the
    // second case the text says signed in while the save icon stays.
    const auto* provider = isSignedIn ? _loginProviders->GetCurrentViewSettings() : nullptr;
    _saveIcon->SetActive(!provider);
    _serviceIcon->GetNode().SetActive(provider);
    _text->SetKey((isSignedIn ? _signedInText : _signInText).Key());
    // Icon and colour are read from the provider, so null has to end here.
    if (!provider) return;
    _serviceIcon->UpdatePlace(provider->IconSprite);
    _serviceIconColor->UpdatePlace(provider->IconColor);
}

void SignInSettingsButton::OnClick() {
    if (!_authentication->IsAuthenticationAvailable()) return;
    if (_authentication->IsAuthenticated()) {
        _dialogsManager->Open<social::SignOutDialog>();
    } else {
        using Settings = social::SignInDialogSettings;
        _dialogsManager->Open<social::SignInDialog>(Settings(Settings::OpenedFrom::Settings));
    }
}

}  // namespace meta
