#pragma once

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "services/analytics/AnalyticEvent.h"

namespace analytics {

// The base of the event classes that also report how many levels the player has finished.
class EventWithLevels : public AnalyticEvent {
public:
    EventWithLevels(IAnalyticsManager& manager, statistics::IStatisticsManager& statistics)
        : AnalyticEvent(manager), _statistics(statistics) {}

protected:
    void ReportWithLevels(EventData event) const {
        Report(event.Add("total_levels_completed",
                         _statistics.Get<statistics::ILevelStatistics>()->FinishedCount()));
    }

private:
    statistics::IStatisticsManager& _statistics;
};

}  // namespace analytics
