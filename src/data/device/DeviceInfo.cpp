#include "data/device/DeviceInfo.h"

#include "sdk/device/DeviceFacts.h"
#include "services/analytics/AnalyticEvent.h"

namespace data {

namespace {

class DeviceInfoProperty final : public analytics::AnalyticEvent {
public:
    explicit DeviceInfoProperty(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}
    void Processor(const std::string& name) const {
        Report(analytics::UserPropertyData("device_cpu", name, false, analytics::AnalyticsType::AppMetric));
    }
};

}  // namespace

const std::string& DeviceInfo::Brand() const {
    return _device.brand;
}

const std::string& DeviceInfo::Processor() const {
    return _device.processor;
}

void DeviceInfoAnalytics::Initialize() {
    _analytics.GetEvent<DeviceInfoProperty>().Processor(_deviceInfo.Processor());
}

}  // namespace data
