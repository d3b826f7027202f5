#pragma once

#include <string>

#include "services/analytics/EventData.h"

namespace analytics {

// Notes what is reported, a line for each event.
struct Reports final : IAnalyticsManager {
    void Report(const EventData& event) override { log += event.Key + event.ToJson() + "\n"; }
    void Report(const UserPropertyData&) override {}
    std::string log;
};

}  // namespace analytics
