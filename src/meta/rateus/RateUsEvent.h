#pragma once

#include "meta/rateus/RateUsSettings.h"
#include "services/analytics/AnalyticEvent.h"

namespace statistics {
class IStatisticsManager;
}

namespace meta {

// The player is asked to rate the game, and answers.
class RateUsEvent final : public analytics::AnalyticEvent {
public:
    RateUsEvent(analytics::IAnalyticsManager& manager, statistics::IStatisticsManager& statistics)
        : AnalyticEvent(manager), _statistics(statistics) {}

    void Open(RateUsType type) const { SendWithLevels("open", type); }
    void Close(RateUsType type) const { SendWithLevels("close", type); }
    void Error(const std::string& message) const;
    void Rate(int rating) const;

private:
    void SendWithLevels(const char* name, RateUsType type) const;

    statistics::IStatisticsManager& _statistics;
};

}  // namespace meta
