#pragma once

#include "core/loading/AsyncLoadOperation.h"

namespace analytics {
class IAppsflyerManager;
}
namespace sdk {
class ICrashlytics;
}

namespace data {

class IFirebaseManager;

// Lets crash reports carry the id by which the other services know the player.
class FirebaseCrashlyticsManager final : public engine::Owner, public core::IAsyncLoadable {
public:
    FirebaseCrashlyticsManager(IFirebaseManager& firebaseManager,
                               analytics::IAppsflyerManager& appsflyerManager, sdk::ICrashlytics& crashlytics)
        : _firebaseManager(firebaseManager), _appsflyerManager(appsflyerManager), _crashlytics(crashlytics) {}

    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }

private:
    engine::Task<> LoadAsync();

    IFirebaseManager& _firebaseManager;
    analytics::IAppsflyerManager& _appsflyerManager;
    sdk::ICrashlytics& _crashlytics;
    core::AsyncLoadOperation _load{*this, "FirebaseCrashlyticsManager.LoadAsync",
                                   [this] { return LoadAsync(); }};
};

}  // namespace data
