#pragma once

#include "game/play/InitLevelState.h"

namespace game {

class ITutorialAnalytics;

// Opens the first lesson. It is not saved: a player who quits the game begins it anew. If it is reopened in
// the same run, the explanations are skipped.
class Init4X4TutorialLevelState final : public InitLevelState {
public:
    Init4X4TutorialLevelState(ILevelEvent& levelEvent, IBoosterController& boosterController,
                              ITutorialAnalytics& analytics)
        : InitLevelState(levelEvent, boosterController), _analytics(analytics) {}

    void Enter(GameContext& context) override;

private:
    ITutorialAnalytics& _analytics;
};

}  // namespace game
