#pragma once

#include <cstdint>

#include "core/lifecycle/AppListeners.h"
#include "core/loading/AsyncLoadOperation.h"
#include "engine/base/DateTime.h"
#include "engine/base/Event.h"

namespace data {
class IFirebaseManager;
class IInternetManager;
}  // namespace data
namespace sdk {
class IFirestore;
}

namespace social {

class FirestoreExceptionHandler;
class IAuthenticationManager;
class IRemoteStorage;

// Brings the cloud save and the device together when the game starts and when the player or the network comes
// back, and hands out numbers from the counters that all players share.
class FirestoreManager final : public engine::Owner,
                               public core::IAsyncLoadable,
                               public core::IAppFocusListener {
public:
    FirestoreManager(data::IFirebaseManager& firebase, IAuthenticationManager& authentication,
                     IRemoteStorage& remoteStorage, data::IInternetManager& internet,
                     const FirestoreExceptionHandler& exceptionHandler, sdk::IFirestore& database)
        : _firebase(firebase),
          _authentication(authentication),
          _remoteStorage(remoteStorage),
          _internet(internet),
          _exceptionHandler(exceptionHandler),
          _database(database) {}

    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }
    void OnAppFocus(bool hasFocus) override;
    bool Active() const { return _isActive; }
    // This is raised when the sync after a return of the player or of the network has ended, whether it has
    // brought anything or not.
    engine::Event<> ResyncEnded;

    // Returns a number above 0 that no other player has got, or nothing on failure.
    engine::Task<std::optional<std::int64_t>> TryIncrementCounter(std::string name, std::int64_t by);

private:
    engine::Task<> LoadAsync();
    void OnReachabilityChanged();
    engine::Task<> Resync();

    data::IFirebaseManager& _firebase;
    IAuthenticationManager& _authentication;
    IRemoteStorage& _remoteStorage;
    data::IInternetManager& _internet;
    const FirestoreExceptionHandler& _exceptionHandler;
    sdk::IFirestore& _database;
    bool _isActive = false;
    engine::DateTime _leftAt;
    core::AsyncLoadOperation _load{*this, "FirestoreManager.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace social
