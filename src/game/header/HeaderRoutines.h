#pragma once

#include "engine/base/Owner.h"
#include "game/level/GameServices.h"

namespace ui {
class CommonGameConfig;
}

// These routines keep the header of a level up to date. A header may lack any of its parts.
namespace game {

// Writes the name of the difficulty and the time into the header.
class InitHeaderRoutine final : public ILevelRoutine {
public:
    explicit InitHeaderRoutine(const ui::CommonGameConfig& gameConfig) : _gameConfig(gameConfig) {}

    void Enable(GameContext& context) override;

private:
    const ui::CommonGameConfig& _gameConfig;
};

// Shows the lives, and each change of them.
class LevelLivesRoutine final : public ILevelRoutine, public engine::Owner {
public:
    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;
};

// Lets the pause button work.
class LevelPauseRoutine final : public ILevelRoutine, public engine::Owner {
public:
    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;
};

}  // namespace game
