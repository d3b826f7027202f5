#pragma once

#include "data/storage/Currency.h"
#include "game/level/GameModeLevelComponent.h"

namespace game {

// Marks a level as one of a level set. Each set is a game mode of its own.
class LevelSetLevelComponent final : public IGameModeLevelComponent {
public:
    explicit LevelSetLevelComponent(std::string id) : ID(std::move(id)) {}

    std::string GetGameModeName() const override { return ID; }
    std::string GetSourceType() const override { return data::CurrencySource::Meta; }

    const std::string ID;  // of the set
};

// Returns the level's level-set mark, or null.
inline const LevelSetLevelComponent* IsFromLevelSet(const model::LevelInfo& level) {
    return level.GetComponent<LevelSetLevelComponent>();
}

// Returns the id of the level's set, or the empty text.
inline std::string LevelSetOf(const model::LevelInfo& level) {
    const LevelSetLevelComponent* mark = IsFromLevelSet(level);
    return mark ? mark->ID : "";
}

}  // namespace game
