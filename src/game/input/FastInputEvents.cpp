/*
 * Builds the analytics events of fast input and hands each to Report. Switching within a level,
 * changed settings and the forgiven mistake each have an event name of their own.
 */
#include "game/input/FastInputEvents.h"

#include "game/level/GameModeLevelComponent.h"

namespace game {

using analytics::AnalyticsType;
using analytics::EventData;

void FastInputGameEvents::Toggle(bool enabled, const char* method, const model::LevelInfo& level) const {
    // Switching on with the method "number" sends "on_number".
    Report(EventData("mechanics", AnalyticsType::AppMetric)
               .Add("fast_input", std::string(enabled ? "on_" : "off_") + method)
               .Add("game_mode", GetGameModeName(level)));
}

void FastInputSettingsEvents::Send(const char* setting, bool enabled) const {
    Report(EventData("settings", AnalyticsType::AppMetric).Add(setting, enabled ? "on" : "off"));
}

void FastInputErrorHandledEvent::Send() const {
    Report(EventData("message_panel", AnalyticsType::AppMetric).Add("wrong_fast_input", Undefined));
}

}  // namespace game
