#pragma once

#include <optional>

#include "engine/async/Task.h"
#include "engine/base/Event.h"
#include "engine/base/SubOwner.h"
#include "engine/scene/Component.h"
#include "social/account/login/ProviderClass.h"
#include "ui/localization/LocalizedString.h"

namespace analytics {
class AnalyticEvents;
}
namespace data {
class IInternetManager;
}
namespace ui {
class IInputBlock;
class IThemesManager;
class IToastsManager;
}  // namespace ui

namespace social {

class IAuthenticationManager;
class IRemoteStorage;
class LoginProvidersManager;
class SignInWithServiceButton;

// The buttons of the login providers. A tap signs in, brings the progress in line with the cloud, and only
// then tells the player how it went.
class SignInView final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_googleButton", &SignInView::_googleButton);
        f("_facebookButton", &SignInView::_facebookButton);
        f("_appleButton", &SignInView::_appleButton);
        f("_signInCompletedFormat", &SignInView::_signInCompletedFormat);
        f("_signInFailedFormat", &SignInView::_signInFailedFormat);
        f.Inject(&SignInView::_authentication, &SignInView::_loginProvidersManager,
                 &SignInView::_themesManager, &SignInView::_inputBlock, &SignInView::_internetManager,
                 &SignInView::_toastsManager, &SignInView::_analytics, &SignInView::_remoteStorage);
    }

    engine::Event<const std::string&> SignInStarted;  // with the provider's name
    engine::Event<bool> SignedIn;

    // The buttons work as long as `showing` lives.
    void Init(engine::Owner* showing);

private:
    void Offer(SignInWithServiceButton& button, signin::ProviderClass provider, engine::Owner* showing);
    engine::Task<> SignIn(signin::ProviderClass provider);

    engine::Ref<SignInWithServiceButton> _googleButton;
    engine::Ref<SignInWithServiceButton> _facebookButton;
    engine::Ref<SignInWithServiceButton> _appleButton;
    ui::LocalizedString _signInCompletedFormat;
    ui::LocalizedString _signInFailedFormat;
    std::optional<engine::SubOwner> _signIn;  // the last one that was begun
    IAuthenticationManager* _authentication = nullptr;
    const LoginProvidersManager* _loginProvidersManager = nullptr;
    const ui::IThemesManager* _themesManager = nullptr;
    ui::IInputBlock* _inputBlock = nullptr;
    const data::IInternetManager* _internetManager = nullptr;
    ui::IToastsManager* _toastsManager = nullptr;
    analytics::AnalyticEvents* _analytics = nullptr;
    IRemoteStorage* _remoteStorage = nullptr;
};

}  // namespace social
