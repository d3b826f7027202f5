/*
 * Declares the routine that turns entry events into vibrations and board animations between Enable
 * and Disable.
 */
#pragma once

#include "engine/async/Task.h"
#include "game/level/GameServices.h"

namespace core {
class IVibrationService;
}
namespace model {
class LevelCell;
}

namespace game {

class IGridController;

// Plays the board's effects and vibrations that follow an entry.
class LevelAnimationsRoutine final : public ILevelRoutine, public engine::Owner {
public:
    explicit LevelAnimationsRoutine(core::IVibrationService& vibration) : _vibration(vibration) {}

    void Enable(GameContext& context) override;
    void Disable(GameContext& context) override;

private:
    void OnRight(model::LevelCell& cell);
    void OnWrong(model::LevelCell& cell);

    core::IVibrationService& _vibration;
    GameContext* _gameContext = nullptr;
    // Null while the routine is disabled and when the level offers no grid controller, so the
    // handlers check it before use.
    IGridController* _grid = nullptr;
};

}  // namespace game
