/*
 * Sends one analytics event for both opening and closing the map, told apart by the value of
 * "map_view" and accompanied by the level's game mode.
 */
#pragma once

#include "game/level/GameModeLevelComponent.h"
#include "services/analytics/AnalyticEvent.h"

namespace game {

// Reports that the player looks for another grid.
class MapEvent final : public analytics::AnalyticEvent {
public:
    explicit MapEvent(analytics::IAnalyticsManager& analyticsManager) : AnalyticEvent(analyticsManager) {}

    void Open(const model::LevelInfo& level) const { Send(level, "open"); }
    void Close(const model::LevelInfo& level) const { Send(level, "close"); }

private:
    // The view is passed as a literal by Open and Close, so both reports keep the same event name
    // and keys.
    void Send(const model::LevelInfo& level, const char* view) const {
        Report(analytics::EventData("mechanics", analytics::AnalyticsType::AppMetric)
                   .Add("game_mode", GetGameModeName(level))
                   .Add("map_view", view));
    }
};

}  // namespace game
