/*
 * Asks for a confirmation and then signs the player out. OnWillShow fills in the message and
 * subscribes both buttons for the current showing; "no" just closes the dialog, while "yes" starts
 * SignOut, which syncs the progress, signs out and closes the dialog.
 */
#pragma once

#include "ui/activities/SelfControlledActivity.h"
#include "ui/localization/LocalizedString.h"

namespace analytics {
class AnalyticEvents;
}
namespace ui {
class BaseButton;
class IDialogsManager;
class IInputBlock;
class IThemesManager;
class IToastsManager;
class LocalizedLabel;
}  // namespace ui

namespace social {

class IAuthenticationManager;
class IRemoteStorage;
class LoginProvidersManager;

// Asks before the player is signed out.
class SignOutDialog final : public ui::SelfControlledDialog {
public:
    static void Fields(auto& f) {
        SelfControlledDialog::Fields(f);
        f("_yesButton", &SignOutDialog::_yesButton);
        f("_noButton", &SignOutDialog::_noButton);
        f("_message", &SignOutDialog::_message);
        f("_signedOutFormat", &SignOutDialog::_signedOutFormat);
        f.Inject(&SignOutDialog::_authentication, &SignOutDialog::_loginProvidersManager,
                 &SignOutDialog::_dialogsManager, &SignOutDialog::_themesManager,
                 &SignOutDialog::_toastsManager, &SignOutDialog::_analytics, &SignOutDialog::_remoteStorage,
                 &SignOutDialog::_inputBlock);
    }

    // The message is formatted anew at each showing, because it names the provider of the current
    // sign-in.
    void OnWillShow() override;

private:
    // The dialog's message uses the coloured form, the toast after the sign-out the plain one.
    std::string ProviderText(bool isColored) const;
    // The dialog closes whether or not the sign-out succeeds, but the toast and the SignedOut
    // event follow only a success.
    engine::Task<> SignOut();

    engine::Ref<ui::BaseButton> _yesButton;
    engine::Ref<ui::BaseButton> _noButton;
    engine::Ref<ui::LocalizedLabel> _message;
    ui::LocalizedString _signedOutFormat;
    IAuthenticationManager* _authentication = nullptr;
    const LoginProvidersManager* _loginProvidersManager = nullptr;
    ui::IDialogsManager* _dialogsManager = nullptr;
    const ui::IThemesManager* _themesManager = nullptr;
    ui::IToastsManager* _toastsManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    // The sync has to come before the sign-out, since the storage does nothing for a player who is
    // not signed in.
    IRemoteStorage* _remoteStorage = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
};

}  // namespace social
