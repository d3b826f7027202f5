#pragma once

#include "engine/async/Task.h"
#include "engine/base/Owner.h"
#include "game/level/LevelStates.h"

namespace game {

// The player plays, until the level is won, lost or left.
class PlayLevelState : public IPlayLevelState, public engine::Owner {
public:
    void Enter(GameContext& context) override;
    void Exit() override;

private:
    void OnDefeat();
    void OnWin(model::LevelCell& cell);
    engine::Task<> WinIfSolved();

    GameContext* _gameContext = nullptr;
    bool _hasResult = false;
};

}  // namespace game
