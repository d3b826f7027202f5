#pragma once

#include "services/analytics/AnalyticEvent.h"

namespace analytics {

// Reports that the player picked another language.
class ChangeLanguageEvent final : public AnalyticEvent {
public:
    explicit ChangeLanguageEvent(IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}

    void Send(const std::string& language) const {
        Report(EventData("settings", AnalyticsType::AppMetric).Add("change_language", language));
    }
};

}  // namespace analytics
