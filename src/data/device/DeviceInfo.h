#pragma once

#include <string>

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

}  // namespace data
