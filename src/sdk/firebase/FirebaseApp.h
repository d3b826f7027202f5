#pragma once

#include "engine/async/Completion.h"

namespace sdk {

// The names are the service's own, spelling included.
enum class DependencyStatus {
    Available,
    UnavailableDisabled,
    UnavailableInvalid,
    UnavilableMissing,
    UnavailablePermission,
    UnavailableUpdaterequired,
    UnavailableUpdating,
    UnavailableOther
};

class IFirebaseApp {
public:
    virtual ~IFirebaseApp() = default;
    virtual engine::Completion<DependencyStatus> CheckAndFixDependenciesAsync() = 0;
};

}  // namespace sdk
