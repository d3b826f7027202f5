#pragma once

#include <string>

namespace analytics {

// The service that counts what players do.
class IAppMetricaManager {
public:
    virtual ~IAppMetricaManager() = default;
    // By which it knows this phone; empty until it has told.
    virtual std::string DeviceID() const = 0;
};

}  // namespace analytics
