/*
 * Declares a button whose look follows the account: two icons that exclude each other and a label
 * that takes one of two texts. The subscription to account changes lasts from WhenEnabled to
 * WhenDisabled. The three services are injected and not owned.
 */
#pragma once

#include "ui/kit/buttons/BaseButton.h"
#include "ui/localization/LocalizedString.h"

namespace social {
class IAuthenticationManager;
class LoginProvidersManager;
}  // namespace social
namespace ui {
class IDialogsManager;
class LocalizedLabel;
class ThemeColorGraphicComponent;
class ThemeIconImageComponent;
}  // namespace ui

namespace meta {

// Lets the player sign in, so that his progress is kept for him, and out again.
class SignInSettingsButton final : public ui::BaseButton {
public:
    static void Fields(auto& f) {
        BaseButton::Fields(f);
        f("_group", &SignInSettingsButton::_group);
        f("_saveIcon", &SignInSettingsButton::_saveIcon);
        f("_serviceIcon", &SignInSettingsButton::_serviceIcon);
        f("_serviceIconColor", &SignInSettingsButton::_serviceIconColor);
        f("_text", &SignInSettingsButton::_text);
        f("_signInText", &SignInSettingsButton::_signInText);
        f("_signedInText", &SignInSettingsButton::_signedInText);
        f.Inject(&SignInSettingsButton::_authentication, &SignInSettingsButton::_loginProviders,
                 &SignInSettingsButton::_dialogsManager);
    }

    void OnClick() override;

private:
    void WhenEnabled() override;
    void WhenDisabled() override;
    // Serves as the handler of SignInChanged too, so it takes no arguments and reads the state
    // from the services.
    void UpdateView();

    engine::Ref<engine::Node> _group;  // the whole row
    // Shown while there are no view settings of a provider to draw from.
    engine::Ref<engine::Node> _saveIcon;
    engine::Ref<ui::ThemeIconImageComponent> _serviceIcon;
    // Set together with the icon and just when there is a provider; otherwise it keeps its last
    // value while the icon is hidden.
    engine::Ref<ui::ThemeColorGraphicComponent> _serviceIconColor;
    engine::Ref<ui::LocalizedLabel> _text;
    ui::LocalizedString _signInText;
    ui::LocalizedString _signedInText;
    social::IAuthenticationManager* _authentication = nullptr;
    const social::LoginProvidersManager* _loginProviders = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
};

}  // namespace meta
