#pragma once

#include <string>

#include "engine/async/Task.h"

namespace analytics {

// The service that counts what players do.
class IAppMetricaManager {
public:
    virtual ~IAppMetricaManager() = default;
    // Returns the id by which the service knows this phone, or an empty text until the service has told it.
    virtual std::string DeviceID() const = 0;
    // Asks for that id if it is not known yet. The answer is empty when the service does not tell it in
    // this run.
    virtual engine::Task<std::string> RequestDeviceID() = 0;
};

}  // namespace analytics
