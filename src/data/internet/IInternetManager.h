#pragma once

#include "engine/async/Task.h"
#include "engine/base/Event.h"

namespace data {

// Knows whether the internet can really be reached, which a network alone does not mean.
class IInternetManager {
public:
    virtual ~IInternetManager() = default;

    engine::Event<> OnReachabilityChanged;
    virtual bool IsActive() const = 0;
    // Checks the connection now and returns the result. `IsActive` follows at its own pace.
    virtual engine::Task<bool> Refresh() = 0;
};

}  // namespace data
