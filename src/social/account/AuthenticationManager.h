/*
 * Declares the account manager that stands between the game and the sign-in controller. Loading
 * runs through `_load`, whose operation is `LoadAsync`, and whether the feature can be used
 * depends on two things: the flag set there and the remote setting. The services are held by
 * reference and have to outlive the manager.
 */
#pragma once

#include "core/loading/AsyncLoadOperation.h"
#include "data/settings/BaseDataRemoteConfig.h"
#include "social/account/IAuthenticationManager.h"
#include "social/account/login/LoginProvider.h"

namespace data {
class IFirebaseManager;
class IRemoteConfigsManager;
}  // namespace data
namespace signin {
class LoginProvidersManager;
class SelectableAuthController;
}  // namespace signin

namespace social {

class AuthenticationSettings;

// Brings the sign-in of the last run back at the start. While the remote settings switch the feature off, the
// player counts as signed out, though Firebase still knows him.
class AuthenticationManager final : public engine::Owner, public IAuthenticationManager {
public:
    AuthenticationManager(data::IFirebaseManager& firebase,
                          data::IConfigProvider<AuthenticationSettings>& configProvider,
                          data::IRemoteConfigsManager& rcManager,
                          signin::SelectableAuthController& controller,
                          signin::LoginProvidersManager& loginProvidersManager,
                          const sdk::IFirebaseAuth& auth);

    // Callers share the one operation in `_load` and get its status.
    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }

    bool IsAuthenticationAvailable() const override;
    bool IsAuthenticated() const override;
    std::string UserID() const override;
    std::string ProviderUserID() const override;

    engine::Task<bool> SignIn() override;
    engine::Task<bool> SignIn(signin::ProviderClass provider) override;
    engine::Task<bool> SignOut() override;

private:
    engine::Task<> LoadAsync();
    engine::Task<> WaitForAuthentication();
    void FixLoginProvider();
    // Takes a function and not a finished task, so that starting the operation is covered by the
    // error handling as well.
    engine::Task<bool> CompleteTask(std::function<engine::Task<bool>()> operation);

    data::IFirebaseManager& _firebase;
    data::IConfigProvider<AuthenticationSettings>& _configProvider;
    data::IRemoteConfigsManager& _rcManager;
    signin::SelectableAuthController& _controller;
    signin::LoginProvidersManager& _loginProvidersManager;
    const sdk::IFirebaseAuth& _auth;
    // Serves as the default provider of `_loginProvidersManager`, which keeps a pointer to it.
    signin::EmptyLoginProvider _emptyProvider;
    // Tells only whether Firebase has loaded; the remote setting is checked separately.
    bool _isAuthenticationAvailable = false;
    // As the last member it is destroyed first, before the members that `LoadAsync` uses.
    core::AsyncLoadOperation _load{*this, "AuthenticationManager.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace social
