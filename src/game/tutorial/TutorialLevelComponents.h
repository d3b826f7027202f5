/*
 * Marks a level as a tutorial level by the component it carries, and tests for these marks. The
 * components hold no data; their presence is what the functions below look at.
 */
#pragma once

#include "data/storage/Currency.h"
#include "game/level/GameModeLevelComponent.h"

namespace game {

// These components mark the two levels in which new players learn the game.
class Tutorial4X4LevelComponent final : public IGameModeLevelComponent {
public:
    std::string GetGameModeName() const override { return "tutorial_4x4"; }
    std::string GetSourceType() const override { return data::CurrencySource::Meta; }
};
class Tutorial6X6LevelComponent final : public IGameModeLevelComponent {
public:
    std::string GetGameModeName() const override { return "tutorial_6x6"; }
    std::string GetSourceType() const override { return data::CurrencySource::Meta; }
};

inline bool IsTutorial4X4(const model::LevelInfo& level) {
    return level.HasComponent<Tutorial4X4LevelComponent>();
}
inline bool IsTutorial6X6(const model::LevelInfo& level) {
    return level.HasComponent<Tutorial6X6LevelComponent>();
}
// EraseActiveTutorialLevelController relies on this test, so a further kind of lesson has to be
// added here to be discarded at the start too.
inline bool IsTutorial(const model::LevelInfo& level) {
    return IsTutorial4X4(level) || IsTutorial6X6(level);
}

}  // namespace game
