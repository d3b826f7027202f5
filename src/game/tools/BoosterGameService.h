#pragma once

#include "engine/base/Owner.h"
#include "game/screen/GameServices.h"

namespace meta {
class Booster;
class BoosterAppbarButton;
class IBoosterController;
}  // namespace meta

namespace game {

// Shows the player's booster above the board, while a level has a place for it.
class BoosterGameService final : public IGameService,
                                 public IGameInitializedListener,
                                 public IGameStoppedListener,
                                 public engine::Owner {
public:
    explicit BoosterGameService(meta::IBoosterController& boosterController)
        : _boosterController(boosterController) {}

    void Enable(GameContext& context) override;
    void OnGameInitialized(GameState&) override;
    void OnGameStopped(GameState&) override;

private:
    void SetBooster(const meta::Booster* booster) const;

    meta::IBoosterController& _boosterController;
    engine::Ref<meta::BoosterAppbarButton> _indicator;
};

}  // namespace game
