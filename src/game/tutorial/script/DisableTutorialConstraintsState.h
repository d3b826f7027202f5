#pragma once

#include "engine/async/Cancellation.h"
#include "engine/async/Task.h"
#include "game/level/LevelStates.h"

namespace engine {
class Input;
}

namespace game {

class ITutorialAnalytics;
class ITutorialService;

// Reveals the whole board. The lesson goes on with the next touch, or by itself after a while.
class DisableTutorialConstraintsState final : public core::IEnterStateT<GameContext&>, public engine::Owner {
public:
    DisableTutorialConstraintsState(ITutorialService& tutorialService, ITutorialAnalytics& analytics,
                                    const engine::Input& input)
        : _tutorialService(tutorialService), _analytics(analytics), _input(input) {}

    void Enter(GameContext& context) override;
    void Exit() override { _wait.Cancel(); }

private:
    engine::Task<> GoOn(GameContext& context, engine::CancellationToken token);
    bool IsReleased() const;

    ITutorialService& _tutorialService;
    ITutorialAnalytics& _analytics;
    const engine::Input& _input;
    engine::CancellationSource _wait;
};

}  // namespace game
