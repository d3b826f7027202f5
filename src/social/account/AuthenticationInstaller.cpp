/*
 * Registers everything that the account feature consists of: the views and dialogs, the settings,
 * the manager with its login providers, and the classes that react to a sign-in. Most classes are
 * bound under the interfaces by which the rest of the game finds them, such as `IAsyncLoadable`
 * for loading at the start or `IAppLoadedListener` for the moment after it. A class that loses
 * such a binding still compiles but is no longer called through that interface.
 */
#include "social/account/AuthenticationInstaller.h"

#include "data/settings/DataShellRemoteConfig.h"
#include "engine/scene/BindAsset.h"
#include "engine/ui/Label.h"
#include "features/collections/achievements/handlers/SafetyAchievementHandler.h"
#include "features/collections/achievements/toasts/SignInAchievementToastInsertionPolicy.h"
#include "meta/result/FinalScreenAuthenticationAction.h"
#include "social/account/AuthenticationDialogPrompt.h"
#include "social/account/AuthenticationListener.h"
#include "social/account/AuthenticationManager.h"
#include "social/account/AuthenticationSettings.h"
#include "social/account/FacebookService.h"
#include "social/account/LoginProvidersManager.h"
#include "social/account/UserIdSnapshotProvider.h"
#include "social/account/login/AppleLoginProvider.h"
#include "social/account/login/FacebookLoginProvider.h"
#include "social/account/login/GoogleLoginProvider.h"
#include "social/account/login/SelectableAuthController.h"
#include "social/account/views/SignInAppbarButton.h"
#include "social/account/views/SignInDialog.h"
#include "social/account/views/SignInToast.h"
#include "social/account/views/SignInView.h"
#include "social/account/views/SignInWithServiceButton.h"
#include "social/account/views/SignOutDialog.h"
#include "ui/activities/EnterActivity.h"
#include "ui/themes/ThemeComponents.h"

namespace social {

using namespace engine;

void AuthenticationInstaller::InstallBindings(Container& container) {
    EnterClass<result::FinalScreenAuthenticationAction>();
    EnterClass<SignInAppbarButton>();
    EnterClass<SignInView>();
    EnterClass<SignInWithServiceButton>();
    ui::EnterActivity<SignInDialog>();
    ui::EnterActivity<SignOutDialog>();

    // The Google provider below takes its client id from this asset.
    BindAsset<LoginProvidersConfig>(container, "settings/LoginProvidersConfig");
    data::BindRemoteConfig<AuthenticationSettings>(container, "authentication_settings");
    // `AuthenticationManager` asks for the base class from `signin`, so the binding needs that
    // name besides its own.
    container.Bind<LoginProvidersManager>().AsSelf().As<signin::LoginProvidersManager>();
    container.Bind<AuthenticationManager>().As<IAuthenticationManager, core::IAsyncLoadable>();
    container.Bind<signin::SelectableAuthController>();
    container.Bind<AuthenticationListener>().As<core::IAppLoadedListener>();

    // The client id is a plain string, so it is passed by hand instead of being looked up by its
    // type.
    container.Bind<signin::GoogleLoginProvider>().As<signin::ILoginProvider>().From([](Container& scope) {
        return MakeWith<signin::GoogleLoginProvider>(scope,
                                                     scope.Resolve<LoginProvidersConfig>().GoogleWebClientId);
    });
    // The login providers share one interface. Being bound here does not mean being offered:
    // `LoginProvidersManager::IsAvailable` decides that.
    container.Bind<signin::AppleLoginProvider>().As<signin::ILoginProvider>();
    container.Bind<signin::FacebookLoginProvider>().As<signin::ILoginProvider>();
    container.Bind<signin::FacebookLoginSettings>();
    container.Bind<signin::FacebookLoginManager>();
    // The pause interface matters as much as the loading one, since the service ends a hanging
    // login through it.
    container.Bind<FacebookService>().As<core::IAsyncLoadable, core::IAppPauseListener>();

    // `AuthenticationDialogPrompt` reaches this storage through the database and not through its
    // constructor.
    container.Bind<AuthenticationStorage>().As<data::ISaveSource>();
    // `ShouldPrompt` asks the features activator about this class by its type.
    container.Bind<AuthenticationFeatureActivator>().As<core::IFeatureActivator>();
    container.Bind<AuthenticationDialogPrompt>();
    container.Bind<UserIdSnapshotProvider>().As<data::IFirestoreSnapshotProvider>();
    container.Bind<achievements::SafetyAchievementHandler>().As<achievements::IAchievementsHandler>();
    // `Eager` has it created although no other class here asks for it.
    container.Bind<achievements::SignInAchievementToastInsertionPolicy>().Eager();
}

}  // namespace social
