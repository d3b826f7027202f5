#include "data/device/DeviceInfoInstaller.h"

#include "data/device/BuildInfoService.h"
#include "data/device/DeviceInfo.h"
#include "data/device/DeviceInfoAnalytics.h"

namespace data {

void DeviceInfoInstaller::InstallBindings(engine::Container& container) {
    container.Bind<BuildInfoService>();
    container.Bind<DeviceInfo>().As<IDeviceInfo>();
    container.Bind<DeviceInfoAnalytics>();
}

}  // namespace data
