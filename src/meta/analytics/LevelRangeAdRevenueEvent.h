#pragma once

#include <cstdint>

#include "services/analytics/AnalyticEvent.h"

namespace meta {

// Reports what ads have earned while the player finished a range of levels.
class LevelRangeAdRevenueEvent final : public analytics::AnalyticEvent {
public:
    explicit LevelRangeAdRevenueEvent(analytics::IAnalyticsManager& analyticsManager)
        : AnalyticEvent(analyticsManager) {}

    void Send(std::int64_t rangeStart, std::int64_t rangeEnd, double revenue) const {
        Report(analytics::EventData("level_range_ad_revenue", analytics::AnalyticsType::Firebase)
                   .Add("level_range_start", rangeStart)
                   .Add("level_range_end", rangeEnd)
                   .Add("revenue", revenue)
                   .Add("value", revenue)
                   .Add("currency", "USD"));
    }
};

}  // namespace meta
