#pragma once

#include "engine/base/Owner.h"
#include "game/level/GameServices.h"

namespace game {

class Booster;
class BoosterAppbarButton;
class IBoosterController;

// Shows the player's booster above the board, while a level has a place for it.
class BoosterGameService final : public IGameService,
                                 public IGameInitializedListener,
                                 public IGameStoppedListener,
                                 public engine::Owner {
public:
    explicit BoosterGameService(IBoosterController& boosterController)
        : _boosterController(boosterController) {}

    void Enable(GameContext& context) override;
    void OnGameInitialized(GameState&) override;
    void OnGameStopped(GameState&) override;

private:
    void SetBooster(const Booster* booster) const;

    IBoosterController& _boosterController;
    engine::Ref<BoosterAppbarButton> _indicator;
};

}  // namespace game
