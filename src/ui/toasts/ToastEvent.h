/*
 * Reports a skipped toast as a `message_panel` event, in which `skipped` is a key with no defined
 * value.
 */
#pragma once

#include "services/analytics/AnalyticEvent.h"

namespace ui {

class ToastEvent final : public analytics::AnalyticEvent {
public:
    explicit ToastEvent(analytics::IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}

    void Skip() const {
        Report(analytics::EventData("message_panel", analytics::AnalyticsType::AppMetric)
                   .Add("skipped", Undefined));
    }
};

}  // namespace ui
