/*
 * Declares the events that report screens and dialogs coming and going. `Open` and `Close` only
 * choose the action's text; `Send` fills the event and reports it. The dialog event also needs the
 * statistics, since it can add the number of finished levels.
 */
#pragma once

#include <string_view>

#include "services/analytics/AnalyticEvent.h"

namespace statistics {
class ILevelStatistics;
class IStatisticsManager;
}  // namespace statistics

namespace ui {

class ScreenEvent final : public analytics::AnalyticEvent {
public:
    explicit ScreenEvent(analytics::IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}

    void Open(std::string_view screen) const { Send(screen, "open"); }
    void Close(std::string_view screen) const { Send(screen, "close"); }
    void Send(std::string_view screen, const char* action) const;
};

class DialogEvent final : public analytics::AnalyticEvent {
public:
    DialogEvent(analytics::IAnalyticsManager& analyticsManager, statistics::IStatisticsManager& statistics);

    // Without the flag the report holds the action alone, and the statistics are not read.
    void Open(std::string_view dialog, bool sendTotalLevelsCompleted = false) const {
        Send(dialog, "open", sendTotalLevelsCompleted);
    }
    void Close(std::string_view dialog, bool sendTotalLevelsCompleted = false) const {
        Send(dialog, "close", sendTotalLevelsCompleted);
    }

private:
    void Send(std::string_view dialog, const char* action, bool sendTotalLevelsCompleted) const;

    // Not owned; the constructor takes it from the statistics manager.
    statistics::ILevelStatistics* _levelStatistics;
};

}  // namespace ui
