#include "data/device/DeviceInfoAnalytics.h"

#include "data/device/DeviceInfo.h"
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

void DeviceInfoAnalytics::Initialize() {
    _analytics.GetEvent<DeviceInfoProperty>().Processor(_deviceInfo.Processor());
}

}  // namespace data
