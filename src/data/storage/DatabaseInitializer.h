#pragma once

#include "core/loading/AsyncLoadOperation.h"

namespace data {

class Currency;
class IDatabase;
class IRemoteConfigsManager;
class ResourceSettings;
template <class T>
class IConfigProvider;

// Gives a new player the start amounts of the currencies, and anew to one whose count is broken. Settings
// that the player did not touch follow the remote ones.
class DatabaseInitializer final : public engine::Owner, public core::IAsyncLoadable {
public:
    DatabaseInitializer(IDatabase& database, IRemoteConfigsManager& rcManager,
                        IConfigProvider<ResourceSettings>& resources)
        : _database(database), _rcManager(rcManager), _resources(resources) {}

    engine::Task<core::LoadingResult> Load() override { return _load.AwaitStatus(); }

private:
    engine::Task<> LoadAsync();
    void OnRemoteConfigChanged();

    IDatabase& _database;
    IRemoteConfigsManager& _rcManager;
    IConfigProvider<ResourceSettings>& _resources;
    core::AsyncLoadOperation _load{*this, "DatabaseInitializer.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace data
