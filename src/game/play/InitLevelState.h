#pragma once

#include "game/play/LevelStates.h"

namespace meta {
class IBoosterController;
}

namespace game {

class ILevelEvent;

// Opens the level: tells everyone of it, saves it and goes on to its start.
class InitLevelState : public IInitLevelState {
public:
    InitLevelState(ILevelEvent& levelEvent, meta::IBoosterController& boosterController)
        : _levelEvent(levelEvent), _boosterController(boosterController) {}

    void Enter(GameContext& context) override;
    void Exit() override {}

protected:
    virtual void SendOpenAnalytics(GameContext& context);

private:
    ILevelEvent& _levelEvent;
    meta::IBoosterController& _boosterController;
};

}  // namespace game
