/*
 * Offers the login providers that are available and carries a tap through to its result. Init
 * passes the three buttons to Offer, which switches off those that cannot be used and subscribes
 * the rest; a tap starts SignIn as a coroutine under _signIn. SignIn waits for the provider, syncs
 * the progress after a success, and then queues the toast, sends the analytics and raises
 * SignedIn, in that order.
 */
#include "social/account/views/SignInView.h"

#include "data/internet/IInternetManager.h"
#include "engine/async/Combine.h"
#include "engine/async/Within.h"
#include "engine/scene/Node.h"
#include "social/account/IAuthenticationManager.h"
#include "social/account/LoginProvidersManager.h"
#include "social/account/SignInEvents.h"
#include "social/account/views/SignInToast.h"
#include "social/account/views/SignInWithServiceButton.h"
#include "social/cloud/IRemoteStorage.h"
#include "ui/activities/LongWait.h"
#include "ui/toasts/IToastsManager.h"
#include "ui/toasts/InfoToasts.h"

namespace social {

using signin::ProviderClass;

namespace {

constexpr double SecondsForTheProvider = 10;

}  // namespace

void SignInView::Init(engine::Owner* showing) {
    Offer(*_googleButton, ProviderClass::GoogleLoginProvider, showing);
    Offer(*_facebookButton, ProviderClass::FacebookLoginProvider, showing);
    Offer(*_appleButton, ProviderClass::AppleLoginProvider, showing);
}

void SignInView::Offer(SignInWithServiceButton& button, ProviderClass provider, engine::Owner* showing) {
    const bool isAvailable = _loginProvidersManager->IsAvailable(provider);
    button.GetNode().SetActive(isAvailable);
    if (!isAvailable) return;
    button.Init(*_loginProvidersManager->GetViewSettings(provider));
    button.OnClickEvent.Subscribe(showing, [this, provider] {
        // Without a connection, a sign-in that is still under way goes on.
        if (ui::RequireConnection(*_internetManager, *_toastsManager))
            _signIn.emplace(*this).Start(SignIn(provider));
    });
}

engine::Task<> SignInView::SignIn(ProviderClass provider) {
    const LoginProviderViewSettings& look = *_loginProvidersManager->GetViewSettings(provider);
    SignInStarted.RaiseAll(look.Name);
    // This is an optional so that the wait can end early, when the time limit is reached. With an
    // answer in time it lasts until the coroutine ends, sync included.
    std::optional<ui::LongWait> waiting(std::in_place, *_inputBlock);
    // The outcome is awaited twice, first with the limit and then without, so it is kept in a
    // completion of its own.
    const engine::Completion<bool> signIn = Share(*_signIn, _authentication->SignIn(provider));
    // The limit stands still while the player chooses an account, since the game is not in front then.
    if (!co_await engine::EndsWithin(SecondsForTheProvider, signIn)) {
        // The player may leave or try again. If the answer still comes, it counts.
        waiting.reset();
        ui::TellOffline(*_toastsManager);
    }
    const bool isSignedIn = co_await signIn.Wait();
    // With the game in front throughout, an answer after 14 seconds comes 4 seconds after the
    // offline message and still leads to this sync, by then without the LongWait.
    if (isSignedIn) co_await _remoteStorage->Sync(IRemoteStorage::PlayersPatience);

    const ui::LocalizedString& format = isSignedIn ? _signInCompletedFormat : _signInFailedFormat;
    _toastsManager->Enqueue(
        SignInToastData::CreateToast(format.GetFormatted({look.GetProviderText(*_themesManager, false)})));
    const auto& messages = _analytics->GetEvent<SignInMessagesEvent>();
    isSignedIn ? messages.SignedIn() : messages.SignInFailed();
    SignedIn.RaiseAll(isSignedIn);
}

}  // namespace social
