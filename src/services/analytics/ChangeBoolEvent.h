#pragma once

#include "services/analytics/AnalyticEvent.h"

namespace analytics {

// Reports that the player switched a setting on or off. Each setting derives its own with its key.
class ChangeBoolEvent : public AnalyticEvent {
public:
    void Send(bool value) const {
        Report(EventData("settings", AnalyticsType::AppMetric).Add(_key, value ? "on" : "off"));
    }

protected:
    ChangeBoolEvent(IAnalyticsManager& analyticsManager, const char* key)
        : AnalyticEvent(analyticsManager), _key(key) {}

private:
    const char* _key;
};

}  // namespace analytics
