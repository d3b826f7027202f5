/*
 * Starts the online services as one step of loading and tells others whether they are ready.
 * `Load` hands out the status of `_load`, which runs `LoadAsync`, and that sets the flag behind
 * `IsActive`.
 */
#pragma once

#include <string>

#include "core/loading/AsyncLoadOperation.h"

namespace sdk {
class IOnlineServices;
}

namespace core {

class IEngineServicesManager {
public:
    virtual ~IEngineServicesManager() = default;
    virtual bool IsActive() const = 0;
};

// Starts the online services of the engine's maker.
class EngineServicesManager final : public IEngineServicesManager,
                                    public IAsyncLoadable,
                                    public engine::Owner {
public:
    // An empty environment is the default one.
    EngineServicesManager(std::string environment, sdk::IOnlineServices& services)
        : _environment(std::move(environment)), _services(services) {}

    // Stays false while the services start, and also if the wait for them ends with an exception.
    bool IsActive() const override { return _isActive; }
    engine::Task<LoadingResult> Load() override { return _load.AwaitStatus(); }

private:
    engine::Task<> LoadAsync();

    std::string _environment;
    sdk::IOnlineServices& _services;
    bool _isActive = false;
    // Declared last, so the environment, the services and the flag are set before this operation
    // receives `*this`.
    AsyncLoadOperation _load{*this, "EngineServicesManager.LoadAsync", [this] { return LoadAsync(); }};
};

}  // namespace core
