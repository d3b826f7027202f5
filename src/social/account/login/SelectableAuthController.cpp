/*
 * Turns a provider's credential into a Firebase session and keeps the stored record of the user in
 * step with it. A sign-in waits twice, for the provider and then for Firebase, and compares its
 * number with _attempts after each wait. The recorded Firebase user changes in OnSignChange, which
 * runs on Firebase's notifications, so Initialize must come first. Providers write their own user
 * id straight into the same record.
 */
#include "social/account/login/SelectableAuthController.h"

#include <fmt/format.h>

#include "engine/base/EnumExtensions.h"
#include "engine/base/ErrorText.h"
#include "engine/base/Log.h"
#include "social/account/login/LoginProvidersManager.h"

namespace signin {

using namespace engine;

namespace {

std::string Tagged(LogTag tag, const std::string& text) {
    return fmt::format("[{0}] {1}", EnumExtensions<LogTag>::ToString(tag), text);
}

std::string UserToString(const sdk::FirebaseUser* user) {
    if (!user) return "no user";
    return fmt::format(
        "UserId = {}\nEmail = {}\nDisplayName = {}\nIsAnonymous = {}\nCreated = {}\nLastSignIn = {}\n"
        "PhoneNumber = {}\nIsEmailVerified = {}\nProviderId = {}",
        user->UserId, Withheld(user->Email), Withheld(user->DisplayName), user->IsAnonymous,
        user->CreationTimestamp, user->LastSignInTimestamp, Withheld(user->PhoneNumber),
        user->IsEmailVerified, user->ProviderData.empty() ? "none" : user->ProviderData[0].ProviderId);
}

}  // namespace

// _chosenAccount copies from _userData, so _userData must stay declared before it in the class.
SelectableAuthController::SelectableAuthController(LoginProvidersManager& providersManager,
                                                   sdk::IFirebaseAuth& auth, Preferences& preferences)
    : _providersManager(providersManager),
      _auth(auth),
      _userData(preferences),
      _chosenAccount(_userData.CurrentData.ProviderUserId) {
    _logger.SetupLog([](LogTag tag, const std::string& text) { LogInfo(Tagged(tag, text)); })
        .SetupException(
            [](LogTag tag, const std::exception& error) { LogError(Tagged(tag, DescriptionOf(error))); });
}

void SelectableAuthController::Initialize() {
    _auth.SubscribeToStateChanged(this, [this] { OnSignChange(); });
}

Task<bool> SelectableAuthController::SignIn() {
    return SignInWith(CurrentOrStoredProvider());
}

Task<bool> SelectableAuthController::SignIn(ProviderClass type) {
    // A provider of the same class is not released, as Prepare initializes it again anyway.
    if (_loginProvider && _loginProvider->Class() != type) _loginProvider->Release();
    _loginProvider = Prepare(type);
    return SignInWith(_loginProvider);
}

Task<bool> SelectableAuthController::SignInWith(ILoginProvider* provider) {
    if (!provider) co_return false;
    _logger.Log(LogTag::Auth, "Firebase SignIn start");
    const int attempt = ++_attempts;
    const auto credential = co_await provider->Login();
    std::string& account = _userData.CurrentData.ProviderUserId;
    // The provider may have written its id although a later attempt has begun. Say attempt 1 is
    // slow and attempt 2 has finished with account B: when attempt 1 then writes A, 1 differs from
    // 2 and B is put back.
    if (attempt != _attempts) account = _chosenAccount;
    if (!credential || attempt != _attempts) co_return false;
    _chosenAccount = account;
    const std::string userId = (co_await _auth.SignInWithCredentialAsync(*credential).Wait()).UserId;
    // An outdated attempt may still have signed its user in. It is signed out again if it is the
    // recorded user and not the one last chosen. If both attempts led to the same user, the
    // session stays.
    if (attempt == _attempts) {
        _chosenUserId = userId;
        co_return true;
    }
    // The player has chosen anew since, and his progress must not get into the account that he has given up.
    if (userId != _chosenUserId && userId == GetUserId()) SignOutOfFirebase();
    co_return false;
}

Task<bool> SelectableAuthController::SignOut() {
    // This outdates a sign-in that is still waiting. With _chosenUserId cleared as well, its user
    // cannot pass for the chosen one.
    ++_attempts;
    _chosenUserId.clear();
    bool isLoggedOut = true;
    if (ILoginProvider* provider = CurrentOrStoredProvider()) {
        _logger.Log(LogTag::Auth, "Firebase SignOut start");
        try {
            isLoggedOut = co_await provider->Logout();
        } catch (const std::exception& error) {
            // Firebase decides who is signed in, and it does not need the provider for that.
            _logger.LogException(error);
        }
    }
    SignOutOfFirebase();
    co_return isLoggedOut;
}

void SelectableAuthController::SignOutOfFirebase() {
    // OnSignChange clears the flag, so it is set before the call, and only if there is a user
    // whose sign-out can be reported.
    if (_auth.CurrentUser()) _isSignOutUnreported = true;
    _auth.SignOut();
}

void SelectableAuthController::SetCurrentProvider(std::optional<ProviderClass> type) {
    if (_loginProvider) _loginProvider->Release();
    _providersManager.SaveCurrentProvider(type);
    _loginProvider = _providersManager.GetProvider(type);
}

ILoginProvider* SelectableAuthController::CurrentOrStoredProvider() {
    if (!_loginProvider) _loginProvider = Prepare(_providersManager.GetCurrentProviderOrDefault());
    return _loginProvider;
}

ILoginProvider* SelectableAuthController::Prepare(std::optional<ProviderClass> type) {
    ILoginProvider* provider = _providersManager.GetProvider(type);
    if (!provider) return nullptr;
    // The logger comes before Initialize, which may already log. The provider keeps pointers to
    // the logger and the record, both members of this controller.
    provider->SetLogger(_logger);
    provider->Initialize(_userData.CurrentData, [this] { OnCredentialRevoked(); });
    return provider;
}

void SelectableAuthController::OnSignChange() {
    _isSignOutUnreported = false;
    const sdk::FirebaseUser* user = _auth.CurrentUser();
    _logger.Log(LogTag::Auth, fmt::format("Firebase OnSignChange\n_currentUser = {0}\nnewUser = {1}",
                                          _userData.CurrentData.ToText(), UserToString(user)));
    if (!user) return OnSignOut();
    // A user who is already on record, such as the one restored after a restart, causes neither a
    // save nor an event.
    if (user->UserId != GetUserId()) OnSignIn(*user);
}

void SelectableAuthController::OnSignIn(const sdk::FirebaseUser& user) {
    if (_loginProvider) _providersManager.SaveCurrentProvider(_loginProvider->Class());
    _logger.Log(LogTag::Auth, "Firebase OnSignIn");
    Record(user.UserId, user.IsAnonymous);
}

void SelectableAuthController::OnSignOut() {
    _providersManager.SaveCurrentProvider(std::nullopt);
    _logger.Log(LogTag::Auth, "Firebase OnSignOut");
    // _loginProvider is left set, so a later SignIn() without a type uses the same provider again.
    Record("", true);
}

void SelectableAuthController::Record(std::string userId, bool isAnonymous) {
    _userData.CurrentData.FirebaseUserId = std::move(userId);
    _userData.CurrentData.IsAnonymous = isAnonymous;
    // The record is saved before the event, so listeners find the new state both in memory and in
    // the preferences.
    _userData.Save();
    OnAuthenticate.RaiseAll(IsAuthenticate());
}

void SelectableAuthController::OnCredentialRevoked() {
    _logger.Log(LogTag::Auth, "Firebase OnCredentialRevoked");
    SignOutOfFirebase();
    OnRevoked.RaiseAll();
}

}  // namespace signin
