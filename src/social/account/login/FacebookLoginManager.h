#pragma once

#include "engine/base/Event.h"
#include "sdk/signin/Facebook.h"
#include "social/account/login/FuncAuthLogger.h"

namespace signin {

// The game needs to know nothing of the player but who they are.
struct FacebookLoginSettings {
    std::vector<std::string> LoginPermissions;
};

// Keeps the Facebook login fresh, and turns the service's dialog into exactly one result.
class FacebookLoginManager final : public engine::Owner {
public:
    using Result = std::optional<sdk::FacebookLoginResult>;

    FacebookLoginManager(const FacebookLoginSettings& loginSettings, sdk::IFacebook& facebook)
        : _loginSettings(loginSettings), _facebook(facebook) {}

    engine::Event<> OnAccessTokenExpired;
    FuncAuthLogger Logger;

    bool IsInitialized() const { return _initialized && _facebook.IsInitialized(); }
    void Initialize();
    void UpdateFromBackground(bool isPaused);

    // The result is empty if the login was cancelled.
    engine::Task<Result> LogIn();
    // Ends the login that is under way now as cancelled, unless it has a result by then.
    engine::Task<> CancelLoginAfter(double seconds);
    void LogOut();

private:
    engine::Task<> InitializeAsync();
    engine::Task<> UpdateAccessToken();
    engine::Task<> AwaitDialog(engine::Completion<sdk::FacebookLoginResult> dialog,
                               engine::Completion<Result> login);
    void HandleLogInComplete(const sdk::FacebookLoginResult& result, const engine::Completion<Result>& login);

    const FacebookLoginSettings& _loginSettings;
    sdk::IFacebook& _facebook;
    bool _initialized = false;
    std::optional<engine::Completion<Result>> _login;
    int _changes = 0;  // how often the player has logged in or out
};

}  // namespace signin
