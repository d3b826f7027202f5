/*
 * Sends a refused setting as nested groups, from the build down to the setting, with the refused
 * text as the key and the error as its value.
 */
#include "data/settings/RemoteConfigValidationEvent.h"

#include <fmt/format.h>

#include "data/device/BuildInfoService.h"

namespace data {

void RemoteConfigValidationEvent::Failed(const std::string& configName, const std::string& json,
                                         const std::exception& error) const {
    Report(analytics::EventData("technical", analytics::AnalyticsType::AppMetric)
               .StartGroup("config_validation")
               .StartGroup(fmt::format("{} ({})", _buildInfo.GetVersionName(), _buildInfo.GetVersionCode()))
               .StartGroup(configName)
               .Add(json, error.what()));
}

}  // namespace data
