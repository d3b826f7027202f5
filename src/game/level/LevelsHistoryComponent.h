#pragma once

#include <cstdint>

#include "data/storage/Currency.h"
#include "game/level/GameModeLevelComponent.h"

namespace game {

// Marks a classic level to which the player returned from the history.
class LevelsHistoryComponent final : public IGameModeLevelComponent {
public:
    explicit LevelsHistoryComponent(std::int64_t day) : Day(day) {}

    std::string GetGameModeName() const override { return "level_history"; }
    std::string GetSourceType() const override { return data::CurrencySource::Meta; }

    const std::int64_t Day;  // the day on which the level was left; -1 when that is not known
};

// Returns the level's history mark, or null.
inline const LevelsHistoryComponent* IsLevelHistory(const model::LevelInfo& level) {
    return level.GetComponent<LevelsHistoryComponent>();
}

// Levels of the history cost nothing.
inline void MarkAsHistoryLevel(model::LevelInfo& level, std::int64_t day) {
    level.AddComponent(std::make_shared<LevelsHistoryComponent>(day));
    level.price = model::LevelPrice::Free;
}

}  // namespace game
