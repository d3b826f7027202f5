/*
 * Builds and reports one event for each call, with the activity's name as the key and the action
 * as its value.
 */
#include "ui/activities/ActivityEvents.h"

#include "data/statistics/ILevelStatistics.h"
#include "data/statistics/IStatisticsManager.h"
#include "services/analytics/EventData.h"

namespace ui {

using analytics::AnalyticsType;
using analytics::EventData;

void ScreenEvent::Send(std::string_view screen, const char* action) const {
    Report(EventData("screens", AnalyticsType::AppMetric).Add(screen, action));
}

// Looks the level statistics up once and keeps the pointer, so they must outlive this event.
DialogEvent::DialogEvent(analytics::IAnalyticsManager& analyticsManager,
                         statistics::IStatisticsManager& statistics)
    : AnalyticEvent(analyticsManager), _levelStatistics(statistics.Get<statistics::ILevelStatistics>()) {}

void DialogEvent::Send(std::string_view dialog, const char* action, bool sendTotalLevelsCompleted) const {
    EventData event("dialogs", AnalyticsType::AppMetric);
    event.Add(dialog, action);
    // The count is read at sending, so a closing report can show more levels than the opening one.
    if (sendTotalLevelsCompleted) event.Add("total_levels_completed", _levelStatistics->FinishedCount());
    Report(event);
}

}  // namespace ui
