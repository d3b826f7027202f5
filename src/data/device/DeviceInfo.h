#pragma once

#include <string>

#include "engine/container/Container.h"

namespace analytics {
class AnalyticEvents;
}
namespace sdk {
struct DeviceFacts;
}

namespace data {

// The phone, as far as some services behave differently on some phones.
class IDeviceInfo {
public:
    virtual ~IDeviceInfo() = default;
    virtual const std::string& Brand() const = 0;
    virtual const std::string& Processor() const = 0;
};

class DeviceInfo final : public IDeviceInfo {
public:
    explicit DeviceInfo(const sdk::DeviceFacts& device) : _device(device) {}
    const std::string& Brand() const override;
    const std::string& Processor() const override;

private:
    const sdk::DeviceFacts& _device;
};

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
