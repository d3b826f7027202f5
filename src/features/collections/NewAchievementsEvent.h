#pragma once

#include "services/analytics/AnalyticEvent.h"

namespace collections {

// The player was told that there are new achievements.
class NewAchievementsEvent final : public analytics::AnalyticEvent {
public:
    explicit NewAchievementsEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}

    void Send() const {
        Report(analytics::EventData("message_panel", analytics::AnalyticsType::AppMetric)
                   .Add("new_achievements", Undefined));
    }
};

}  // namespace collections
