/*
 * Stands in for analytics by dropping both kinds of report, so callers need no null check.
 */
#pragma once

#include "services/analytics/IAnalyticsManager.h"

namespace provisional {

// Nobody listens yet.
class SilentAnalytics final : public analytics::IAnalyticsManager {
public:
    void Report(const analytics::EventData&) override {}
    void Report(const analytics::UserPropertyData&) override {}
};

}  // namespace provisional
