/*
 * Builds one "mechanics" event with the action as key and its value, adding the game mode only
 * when a level is given.
 */
#include "game/tools/MechanicsEvents.h"

#include "game/level/GameModeLevelComponent.h"

namespace game {

void MechanicsEvent::Send(const char* action, const std::string& value, const model::LevelInfo* level) const {
    analytics::EventData event("mechanics", analytics::AnalyticsType::AppMetric);
    event.Add(action, value);
    if (level) event.Add("game_mode", GetGameModeName(*level));
    Report(event);
}

}  // namespace game
