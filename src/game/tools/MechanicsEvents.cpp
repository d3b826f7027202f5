#include "game/tools/MechanicsEvents.h"

#include "game/screen/GameModeLevelComponent.h"

namespace game {

void MechanicsEvent::Send(const char* action, const model::LevelInfo& level) const {
    Report(analytics::EventData("mechanics", analytics::AnalyticsType::AppMetric)
               .Add(action, Undefined)
               .Add("game_mode", GetGameModeName(level)));
}

}  // namespace game
