#pragma once

#include <string>

#include "services/analytics/EventData.h"

namespace analytics {

// Notes what is reported, a line for each event or fact.
struct Reports final : IAnalyticsManager {
    void Report(const EventData& event) override { log += event.Key + event.ToJson() + "\n"; }
    void Report(const UserPropertyData& property) override {
        log += property.Key + "=" + property.ToJson() + "\n";
    }
    std::string log;
};

}  // namespace analytics
