#pragma once

#include "engine/container/Container.h"

namespace analytics {
class AnalyticEvents;
}

namespace data {

class IDeviceInfo;

// Reports the processor once per run.
class DeviceInfoAnalytics final : public engine::IInitializable {
public:
    DeviceInfoAnalytics(const IDeviceInfo& deviceInfo, analytics::AnalyticEvents& analytics)
        : _deviceInfo(deviceInfo), _analytics(analytics) {}
    void Initialize() override;

private:
    const IDeviceInfo& _deviceInfo;
    analytics::AnalyticEvents& _analytics;
};

}  // namespace data
