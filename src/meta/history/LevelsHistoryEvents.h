#pragma once

#include "services/analytics/AnalyticEvent.h"
#include "ui/activities/ActivityAnalytics.h"
#include "ui/activities/ActivityType.h"

namespace meta {

// Reports the history screen with where the player came from and how much is left to solve.
class LevelsHistoryScreenAnalytics final : public ui::ScreenAnalytics {
public:
    ui::ActivityType OpenPage;
    int WinRate = 0;  // in percent
    int LevelsCount = 0;

    void Open() override;
    void Close() override;

private:
    class Event;
};

// Reports that a win from the history has brought the win rate to 100 %.
class LevelsHistoryAchievementEvent final : public analytics::AnalyticEvent {
public:
    explicit LevelsHistoryAchievementEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}

    void AchievementUnlocked() const;
};

}  // namespace meta
