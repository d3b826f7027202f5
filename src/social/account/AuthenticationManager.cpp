/*
 * Restores the last sign-in during loading and passes sign-in and sign-out on to the controller.
 * `LoadAsync` waits for Firebase and the remote settings, starts the controller with the stored
 * provider, gives a remembered user some time, and then corrects the stored provider. The getters
 * answer as for a signed-out player until `_isAuthenticationAvailable` is set. Later operations go
 * through `CompleteTask`, which turns exceptions into false.
 */
#include "social/account/AuthenticationManager.h"

#include <algorithm>
#include <fmt/format.h>
#include <fmt/ranges.h>

#include "data/firebase/IFirebaseManager.h"
#include "data/settings/IRemoteConfigsManager.h"
#include "engine/async/Combine.h"
#include "engine/async/Within.h"
#include "engine/base/EnumExtensions.h"
#include "engine/base/Log.h"
#include "social/account/AuthenticationSettings.h"
#include "social/account/login/LoginProvidersManager.h"
#include "social/account/login/SelectableAuthController.h"

namespace social {

using namespace engine;
using signin::ProviderClass;

namespace {

// The game does not open before. If Firebase confirms the user later, he is signed in then.
constexpr double SecondsForARememberedUser = 10;

}  // namespace

AuthenticationManager::AuthenticationManager(data::IFirebaseManager& firebase,
                                             data::IConfigProvider<AuthenticationSettings>& configProvider,
                                             data::IRemoteConfigsManager& rcManager,
                                             signin::SelectableAuthController& controller,
                                             signin::LoginProvidersManager& loginProvidersManager,
                                             const sdk::IFirebaseAuth& auth)
    : _firebase(firebase),
      _configProvider(configProvider),
      _rcManager(rcManager),
      _controller(controller),
      _loginProvidersManager(loginProvidersManager),
      _auth(auth) {
    // The pointer leads to a member of this object, so it is valid only while this object lives.
    loginProvidersManager.DefaultProvider = &_emptyProvider;
}

bool AuthenticationManager::IsAuthenticationAvailable() const {
    // The setting is read at each call, so a changed value counts from the next call on.
    return _isAuthenticationAvailable && _configProvider.Get().Enabled;
}

bool AuthenticationManager::IsAuthenticated() const {
    return IsAuthenticationAvailable() && _controller.IsAuthenticate();
}

std::string AuthenticationManager::UserID() const {
    return IsAuthenticated() ? _controller.GetUserId() : "";
}

std::string AuthenticationManager::ProviderUserID() const {
    return IsAuthenticated() ? _controller.ProviderUserId() : "";
}

Task<> AuthenticationManager::LoadAsync() {
    // Subscribing comes before `Initialize`, so that a sign-in during the start also raises
    // `SignInChanged`.
    _controller.OnAuthenticate.Subscribe(this, [this](bool) { SignInChanged.RaiseAll(); });
    _controller.OnRevoked.Subscribe(this, [this] { SignInChanged.RaiseAll(); });
    const core::LoadingResult firebase = co_await _firebase.Load();
    // The settings have to be loaded before the flag is set, because `IsAuthenticationAvailable`
    // reads `Enabled` from them. The outcome of this load does not affect the result.
    co_await _rcManager.Load();
    _isAuthenticationAvailable = firebase == core::LoadingResult::Succeeded;
    if (_isAuthenticationAvailable) {
        // The controller gets its provider before it is initialized.
        _controller.SetCurrentProvider(_loginProvidersManager.GetCurrentProvider());
        _controller.Initialize();
        co_await WaitForAuthentication();
        FixLoginProvider();
    }
    // The result is that of Firebase alone: a player who is not signed in does not make the
    // loading fail.
    _load.TrySetResult(firebase);
}

Task<> AuthenticationManager::WaitForAuthentication() {
    const sdk::FirebaseUser* user = _auth.CurrentUser();
    // Nobody to wait for, or nothing left to wait for: a new player does not lose the ten seconds.
    if (!user || user->UserId.empty() || _controller.IsAuthenticate()) co_return;
    LogInfo("[Auth] Waiting for authentication to complete");
    const CancellationToken limit = Within(SecondsForARememberedUser);
    // If the controller confirms the user after 4 seconds, the wait ends then; otherwise it ends
    // after 10 without an error. The controller is asked directly, so the `Enabled` setting plays
    // no part.
    co_await Until([&] { return _controller.IsAuthenticate() || limit.IsCancelled(); });
    LogInfo(_controller.IsAuthenticate() ? "[Auth] Authentication completed"
                                         : "[Auth] No authentication yet");
}

// Makes the stored provider agree with the one that Firebase remembers for the user.
void AuthenticationManager::FixLoginProvider() {
    const sdk::FirebaseUser* user = _auth.CurrentUser();
    if (!user) return;
    std::vector<std::string> ids;
    for (const auto& provider : user->ProviderData) ids.push_back(provider.ProviderId);
    LogInfo("[Auth] Available providers: " +
            (ids.empty() ? "none" : fmt::format("{}", fmt::join(ids, ", "))));

    // "firebase" names no login service, so it is skipped. From "firebase" and "google.com" the
    // second is taken; with several services the first in the list wins.
    const auto used = std::ranges::find_if(ids, [](const std::string& id) { return id != "firebase"; });
    if (used == ids.end()) return LogInfo("[Auth] No provider data was associated with the user");
    _loginProvidersManager.SaveCurrentProvider(*used);
    // Reading the provider back shows what the saved id was understood as, which may be none.
    const auto type = _loginProvidersManager.GetCurrentProvider();
    LogInfo(fmt::format("[Auth] Restoring used provider from its id ({} => {})",
                        used->empty() ? "None" : *used,
                        type ? EnumExtensions<ProviderClass>::ToString(*type) : "None"));
}

Task<bool> AuthenticationManager::SignIn() {
    // `CompleteTask` takes the function by value, so the coroutine keeps its own copy, and the
    // captures last beyond this call.
    return CompleteTask([this] { return _controller.SignIn(); });
}

Task<bool> AuthenticationManager::SignIn(ProviderClass provider) {
    return CompleteTask([this, provider] { return _controller.SignIn(provider); });
}

Task<bool> AuthenticationManager::SignOut() {
    return CompleteTask([this] { return _controller.SignOut(); });
}

// The operation runs to its end also when the caller does not wait for it.
Task<bool> AuthenticationManager::CompleteTask(std::function<Task<bool>()> operation) {
    try {
        // The operation is started inside the `try`, so an exception thrown before its first wait
        // is caught too.
        co_return co_await Share(*this, operation()).Wait();
    } catch (const CancelledError&) {
        // A cancelled login gives false like a failed one, but is not logged as an error.
        co_return false;
    } catch (const std::exception& error) {
        LogException(error);
        co_return false;
    }
}

}  // namespace social
