#pragma once

#include "services/analytics/AnalyticEvent.h"

namespace races {

// Reports the course of a race. The reports count the stages from 1.
class StagedRaceAnalytics final : public analytics::AnalyticEvent {
public:
    explicit StagedRaceAnalytics(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    // Reports that this race is the player's first event of any kind.
    void Unlocked(const std::string& eventName) const;
    void Started(const std::string& eventName) const;
    void StageCompleted(const std::string& eventName, int stageIndex, int place) const;
    void StageFailed(const std::string& eventName, int stageIndex) const;
    void Finished(const std::string& eventName, bool win, int stageIndex, int place,
                  std::int64_t totalPoints) const;
};

// Reports how many races of a kind the player has begun, and how many ended with gold.
class StagedRaceUserProperty final : public analytics::AnalyticEvent {
public:
    explicit StagedRaceUserProperty(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void Started(const std::string& eventName, int count) const { Set(eventName + "_start_number", count); }
    void Win(const std::string& eventName, int count) const { Set(eventName + "_win_number", count); }

private:
    void Set(std::string key, int count) const;
};

}  // namespace races
