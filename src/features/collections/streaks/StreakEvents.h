#pragma once

#include "services/analytics/AnalyticEvent.h"

namespace streaks {

// Reports that the toast of a new day was shown.
class DailyStreakAnalyticsEvent final : public analytics::AnalyticEvent {
public:
    explicit DailyStreakAnalyticsEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void SendMessageShown(int days) const;
};

// Reports how the player answered the offer to restore a streak of so many days.
class DailyStreakLoseAnalyticsEvent final : public analytics::AnalyticEvent {
public:
    explicit DailyStreakLoseAnalyticsEvent(analytics::IAnalyticsManager& manager) : AnalyticEvent(manager) {}
    void ClickLose(int days) const { Send("lose_streak", days); }
    void ClickRewarded(int days) const { Send("click_rewarded", days); }

private:
    void Send(const char* state, int days) const;
};

}  // namespace streaks
