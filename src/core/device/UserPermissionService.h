#pragma once

#include <string>

#include "engine/async/Task.h"
#include "engine/container/Container.h"

namespace core {

// Asks the player for a permission that the system grants.
class IUserPermissionService {
public:
    virtual ~IUserPermissionService() = default;
    // Also returns false if no provider can ask for this permission.
    virtual engine::Task<bool> RequestPermission(std::string permissionName) = 0;
};

// A provider that knows how to request some of the permissions.
class IPermissionProvider {
public:
    virtual ~IPermissionProvider() = default;
    virtual engine::Task<bool> RequestPermission(std::string permissionName) = 0;
    virtual bool IsPermissionReceived(const std::string& permissionName) const = 0;
    virtual bool CanHandlePermission(const std::string& permissionName) const = 0;
};

class UserPermissionService final : public IUserPermissionService {
public:
    explicit UserPermissionService(const engine::All<IPermissionProvider>& providers)
        : _providers(providers) {}

    engine::Task<bool> RequestPermission(std::string permissionName) override {
        for (IPermissionProvider* provider : _providers) {
            if (!provider->CanHandlePermission(permissionName)) continue;
            co_return provider->IsPermissionReceived(permissionName) ||
                co_await provider->RequestPermission(permissionName);
        }
        co_return false;
    }

private:
    engine::All<IPermissionProvider> _providers;
};

}  // namespace core
