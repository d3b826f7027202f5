#pragma once

#include "engine/base/Event.h"
#include "social/account/login/LoginProvider.h"
#include "social/account/login/UserData.h"

namespace signin {

class LoginProvidersManager;

// Signs the player in to Firebase with the credential of a login provider. The signed-in user is taken from
// Firebase's notifications alone, never from the outcome of a call.
class SelectableAuthController final : public engine::Owner {
public:
    SelectableAuthController(LoginProvidersManager& providersManager, sdk::IFirebaseAuth& auth,
                             engine::Preferences& preferences);

    engine::Event<bool> OnAuthenticate;
    engine::Event<> OnRevoked;

    // Begins to listen to Firebase, which must have started.
    void Initialize();
    bool IsAuthenticate() const { return !_isSignOutUnreported && _userData.CurrentData.IsAuthenticate(); }
    const std::string& GetUserId() const { return _userData.CurrentData.FirebaseUserId; }
    const std::string& ProviderUserId() const { return _userData.CurrentData.ProviderUserId; }

    // These return false if the provider gave no credential, and throw if Firebase refuses it.
    engine::Task<bool> SignIn();
    engine::Task<bool> SignIn(ProviderClass type);
    engine::Task<bool> SignOut();
    // Restores the provider of an earlier run, which needs no preparation.
    void SetCurrentProvider(std::optional<ProviderClass> type);

private:
    ILoginProvider* Prepare(std::optional<ProviderClass> type);
    ILoginProvider* CurrentOrStoredProvider();
    engine::Task<bool> SignInWith(ILoginProvider* provider);
    void SignOutOfFirebase();
    void OnSignChange();
    void OnSignIn(const sdk::FirebaseUser& user);
    void OnSignOut();
    void Record(std::string userId, bool isAnonymous);
    void OnCredentialRevoked();

    LoginProvidersManager& _providersManager;
    sdk::IFirebaseAuth& _auth;
    UserDataProvider _userData;
    FuncAuthLogger _logger;
    ILoginProvider* _loginProvider = nullptr;
    // A slow answer may come after the player has tried again or signed out. Only the last attempt counts.
    int _attempts = 0;
    std::string _chosenUserId;
    std::string _chosenAccount;  // as the provider names it
    // Firebase reports a sign-out a frame later, but the cloud refuses the player's requests at once.
    bool _isSignOutUnreported = false;
};

}  // namespace signin
