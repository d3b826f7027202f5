#pragma once

#include "engine/async/Task.h"
#include "game/screen/GameServices.h"

namespace core {
class IVibrationService;
}
namespace model {
class LevelCell;
}

namespace game {

class IGridController;

// Shows and lets feel on the board what an entry led to.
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
    IGridController* _grid = nullptr;
};

}  // namespace game
