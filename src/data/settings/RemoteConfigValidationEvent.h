#pragma once

#include <string>

#include "services/analytics/AnalyticEvent.h"

namespace data {

class BuildInfoService;

// Reports to analytics that a remote setting was refused, and by which build.
class RemoteConfigValidationEvent final : public analytics::AnalyticEvent {
public:
    RemoteConfigValidationEvent(analytics::IAnalyticsManager& analyticsManager,
                                const BuildInfoService& buildInfo)
        : AnalyticEvent(analyticsManager), _buildInfo(buildInfo) {}

    void Failed(const std::string& configName, const std::string& json, const std::exception& error) const;

private:
    const BuildInfoService& _buildInfo;
};

}  // namespace data
