#pragma once

#include <string>

#include "engine/async/Task.h"

namespace analytics {

// The service that counts what players do.
class IAppMetricaManager {
public:
    virtual ~IAppMetricaManager() = default;
    // The id by which it knows this phone; empty until it has told.
    virtual std::string DeviceID() const = 0;
    // Asks for that id if it is not known yet. The answer is empty when the service does not tell it in
    // this run.
    virtual engine::Task<std::string> RequestDeviceID() = 0;
};

}  // namespace analytics
