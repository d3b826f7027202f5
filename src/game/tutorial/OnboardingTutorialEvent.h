#pragma once

#include "services/analytics/AnalyticEvent.h"

namespace game {

// Reports that the tutorial, or one of its steps, begins or ends.
class OnboardingTutorialEvent final : public analytics::AnalyticEvent {
public:
    explicit OnboardingTutorialEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Send(const char* what) const;
    void Send(const char* result, int stepNumber, const std::string& stepName) const;
};

}  // namespace game
