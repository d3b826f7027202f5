#pragma once

#include "core/lifecycle/AppListeners.h"
#include "core/loading/AsyncLoadOperation.h"
#include "social/account/login/FacebookLoginManager.h"

namespace social {

// Starts the Facebook service, and ends a login that is left hanging when the player returns to the game.
class FacebookService final : public engine::Owner,
                              public core::IAsyncLoadable,
                              public core::IAppPauseListener {
public:
    FacebookService(signin::FacebookLoginManager& loginManager, sdk::IFacebook& facebook)
        : _loginManager(loginManager), _facebook(facebook) {}

    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }
    void OnAppPause(bool isPaused) override {
        _loginManager.UpdateFromBackground(isPaused);
        if (!isPaused) Start(_loginManager.CancelLoginAfter(SecondsForTheAnswer));
    }

private:
    static constexpr double SecondsForTheAnswer = 3;

    engine::Task<> LoadAsync() {
        _facebook.Init();  // the start does not wait for it
        co_return;
    }

    signin::FacebookLoginManager& _loginManager;
    sdk::IFacebook& _facebook;
    core::AsyncLoadOperation _load{*this, "FacebookService.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace social
