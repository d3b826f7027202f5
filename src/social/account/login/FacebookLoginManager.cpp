/*
 * Wraps the Facebook SDK for logging in and out and keeps its access token fresh. A login waits on
 * a completion of its own, _login, which is settled by the SDK's dialog or by CancelLoginAfter,
 * whichever comes first. The counter _changes goes up with logins and logouts, so that a token
 * refresh can tell whether its answer still matters. The refresh runs after the initialization and
 * at each return from the background.
 */
#include "social/account/login/FacebookLoginManager.h"

#include <fmt/format.h>

namespace signin {

using namespace engine;

void FacebookLoginManager::Initialize() {
    if (!IsInitialized()) Start(InitializeAsync());
}

Task<> FacebookLoginManager::InitializeAsync() {
    // The SDK may have been initialized elsewhere; then only the steps below are left to do.
    if (!_facebook.IsInitialized()) co_await _facebook.Init().Wait();
    _initialized = true;
    Logger.Log(LogTag::Auth,
               fmt::format("Facebook Initialize Complete. Is Logged In {0}", _facebook.IsLoggedIn()));
    co_await UpdateAccessToken();
}

void FacebookLoginManager::UpdateFromBackground(bool isPaused) {
    if (!isPaused) Start(UpdateAccessToken());
}

Task<> FacebookLoginManager::UpdateAccessToken() {
    if (!_facebook.CurrentAccessToken()) co_return;
    // If this is 4 and the player logs out during the refresh, _changes is 5 when the answer
    // comes, and the answer is dropped. Otherwise it could log out a newer login.
    const int changes = _changes;
    const sdk::FacebookLoginResult result = co_await _facebook.RefreshCurrentAccessToken().Wait();
    if (changes != _changes) co_return;  // the answer is about a login that has ended
    if (!result.Error.empty())
        Logger.Log(LogTag::Auth, "Facebook RefreshAccess fail. Reason: " + result.Error);
    // An error alone does not end the login; only an answer without a token does.
    if (result.AccessToken) co_return;
    _facebook.LogOut();
    OnAccessTokenExpired.RaiseAll();
}

Task<FacebookLoginManager::Result> FacebookLoginManager::LogIn() {
    // A login that still holds a token is used again, with no dialog.
    if (_facebook.IsLoggedIn() && _facebook.CurrentAccessToken()) {
        Logger.Log(LogTag::Auth, "Using existing Facebook access token to log in");
        co_return sdk::FacebookLoginResult{.AccessToken = *_facebook.CurrentAccessToken()};
    }
    const Completion<Result> login = _login.emplace();
    Logger.Log(LogTag::Auth, "Facebook LogInWithReadPermissions");
    // The dialog is awaited in a task of its own, so that LogIn can return after a cancellation
    // even if the SDK never answers.
    Start(AwaitDialog(_facebook.LogInWithReadPermissions(_loginSettings.LoginPermissions), login));
    co_return co_await login.Wait();
}

Task<> FacebookLoginManager::AwaitDialog(Completion<sdk::FacebookLoginResult> dialog,
                                         Completion<Result> login) {
    try {
        HandleLogInComplete(co_await dialog.Wait(), login);
    } catch (...) {
        // Hands the error on to LogIn, which waits on this completion. It has no effect if the
        // login is settled already.
        login.TryFail(std::current_exception());
    }
}

// The first result counts: an answer of the service after a cancellation changes nothing.
void FacebookLoginManager::HandleLogInComplete(const sdk::FacebookLoginResult& result,
                                               const Completion<Result>& login) {
    if (result.Cancelled) {
        login.TrySet(std::nullopt);
        Logger.Log(LogTag::Auth, "Facebook login fail complete. Reason: User Cancelled");
    } else if (result.Error.empty() && !_facebook.IsLoggedIn()) {
        // No error and yet not logged in: the caller gets the same empty result as for a
        // cancellation.
        login.TrySet(std::nullopt);
    } else {
        // Makes a refresh that began before this login drop its answer.
        if (result.Error.empty()) ++_changes;
        // An error is handed on inside the result, so the caller has to look at Error; an empty
        // optional means that no login came about.
        login.TrySet(result);
        Logger.Log(LogTag::Auth, result.Error.empty() ? "Facebook login complete."
                                                      : "Facebook login fail. Reason: " + result.Error);
    }
}

Task<> FacebookLoginManager::CancelLoginAfter(double seconds) {
    if (!_login || _login->IsDone()) co_return;
    // A copy, because a later LogIn may replace _login during the delay. Only the login that was
    // pending at the call is cancelled, not its successor.
    const Completion<Result> login = *_login;
    co_await Delay(seconds);
    if (login.IsDone()) co_return;
    Logger.Log(LogTag::Auth, "Cancelling Facebook login from background");
    HandleLogInComplete({.Cancelled = true}, login);
}

void FacebookLoginManager::LogOut() {
    // Counted even if the SDK has no login, so a refresh that is under way is dropped in either
    // case.
    ++_changes;
    if (_facebook.IsLoggedIn()) _facebook.LogOut();
}

}  // namespace signin
