#pragma once

#include "core/loading/AsyncLoadOperation.h"
#include "data/firebase/IFirebaseManager.h"

namespace consent {
class IConsentLoader;
}
namespace core {
class ILoggerManager;
}
namespace sdk {
class IFirebaseApp;
}

namespace data {

class IDatabase;

class FirebaseManager final : public engine::Owner, public IFirebaseManager {
public:
    FirebaseManager(consent::IConsentLoader& consentLoader, IDatabase& database, sdk::IFirebaseApp& app,
                    core::ILoggerManager& logger)
        : _consentLoader(consentLoader), _database(database), _app(app), _logger(logger) {}

    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }
    bool IsActive() const override { return _isActive; }

private:
    engine::Task<> LoadAsync();

    consent::IConsentLoader& _consentLoader;
    IDatabase& _database;
    sdk::IFirebaseApp& _app;
    core::ILoggerManager& _logger;
    bool _isActive = false;
    core::AsyncLoadOperation _load{*this, "FirebaseManager.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace data
