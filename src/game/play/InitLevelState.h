#pragma once

#include "game/level/LevelStates.h"

namespace game {

class IBoosterController;
class ILevelEvent;

// Opens the level: tells everyone of it, saves it and goes on to its start.
class InitLevelState : public IInitLevelState {
public:
    InitLevelState(ILevelEvent& levelEvent, IBoosterController& boosterController)
        : _levelEvent(levelEvent), _boosterController(boosterController) {}

    void Enter(GameContext& context) override;
    void Exit() override {}

protected:
    virtual void SendOpenAnalytics(GameContext& context);

private:
    ILevelEvent& _levelEvent;
    IBoosterController& _boosterController;
};

}  // namespace game
