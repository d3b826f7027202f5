/*
 * Tells a level's game mode by looking for a mode component on it; a level without one is the
 * default.
 */
#include "game/level/GameModeLevelComponent.h"

namespace game {

std::string GetGameModeName(const model::LevelInfo& level) {
    const auto* mode = level.GetComponent<IGameModeLevelComponent>();
    return mode ? mode->GetGameModeName() : "common";
}

bool IsDefaultGameMode(const model::LevelInfo& level) {
    return !level.HasComponent<IGameModeLevelComponent>();
}

}  // namespace game
