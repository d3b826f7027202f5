#include "data/device/DeviceInfo.h"

#include "sdk/device/DeviceFacts.h"

namespace data {

const std::string& DeviceInfo::Brand() const {
    return _device.brand;
}

const std::string& DeviceInfo::Processor() const {
    return _device.processor;
}

}  // namespace data
