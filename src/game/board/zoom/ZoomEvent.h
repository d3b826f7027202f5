#pragma once

#include "game/level/GameModeLevelComponent.h"
#include "services/analytics/AnalyticEvent.h"

namespace game {

// Reports that the board is enlarged or not any more.
class ZoomEvent final : public analytics::AnalyticEvent {
public:
    explicit ZoomEvent(analytics::IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}

    void Status(bool isActive, const model::LevelInfo& level) const {
        Report(analytics::EventData("mechanics", analytics::AnalyticsType::AppMetric)
                   .Add("zoom", isActive ? "on" : "off")
                   .Add("game_mode", GetGameModeName(level)));
    }
};

}  // namespace game
