/*
 * Declares the state that resets a level and passes it on to its start. Its work is done in Enter,
 * which moves on to the next state by itself, so Exit has nothing to undo.
 */
#pragma once

#include "engine/base/Owner.h"
#include "game/level/LevelStates.h"

namespace analytics {
class AnalyticEvents;
}

namespace game {

class IBoosterController;
class ILevelEvent;

// Puts the level back to its beginning.
class RestartLevelState : public IRestartLevelState, public engine::Owner {
public:
    RestartLevelState(ILevelEvent& levelEvent, analytics::AnalyticEvents& analytics,
                      IBoosterController& boosterController)
        : _levelEvent(levelEvent), _analytics(analytics), _boosterController(boosterController) {}

    void Enter(GameContext& context) override;
    void Exit() override {}

private:
    // Brings the cells, the zoom and the clock in line with the reset level.
    void ShowBeginning(GameContext& context);

    ILevelEvent& _levelEvent;
    analytics::AnalyticEvents& _analytics;
    IBoosterController& _boosterController;
};

}  // namespace game
