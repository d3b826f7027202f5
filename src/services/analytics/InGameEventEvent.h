#pragma once

#include <string>

#include "services/analytics/AnalyticEvent.h"

namespace analytics {

// Reports the course of a timed event: a battle, a competition, a race, a week of postcards. `eventNumber`
// counts the events of its kind that this player has begun.
class InGameEventEvent final : public AnalyticEvent {
public:
    explicit InGameEventEvent(IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}

    void Started(const std::string& eventName, int durationHours, int eventNumber) const;
    void StageCompleted(const std::string& eventName, int eventNumber, int goalsCompleted, int stageNumber,
                        int stagePlace) const;
    void Completed(const std::string& eventName, int eventNumber, int goalsCompleted,
                   int stageNumber = 0) const;
    void CompletedAtPlace(const std::string& eventName, int eventNumber, int goalsCompleted, int place,
                          int stageNumber = 0) const;
    void Timeout(const std::string& eventName, int eventNumber, int goalsCompleted,
                 int stageNumber = 0) const;
    // Reports an end with any other result.
    void Completed(const std::string& eventName, int eventNumber, int goalsCompleted,
                   const std::string& result, int stageNumber = 0) const;
    void PrizeReceived(const std::string& eventName, int eventNumber, int prizeNumber) const;
};

}  // namespace analytics
