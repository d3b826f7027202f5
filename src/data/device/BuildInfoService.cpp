#include "data/device/BuildInfoService.h"

#include "sdk/device/DeviceFacts.h"

namespace data {

const std::string& BuildInfoService::GetVersionName() const {
    return _device.version;
}

int BuildInfoService::GetVersionCode() const {
    return _device.versionCode;
}

std::string BuildInfoService::GetInstallingPackageName() const {
    return _device.installer.empty() ? "undefined" : _device.installer;
}

}  // namespace data
