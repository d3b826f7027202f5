#pragma once

#include "game/screen/GameServices.h"

namespace meta {
class IBoosterController;
}

namespace game {

// Shows the player's booster above the board, while a level has a place for it.
class BoosterGameService final : public IGameService {
public:
    explicit BoosterGameService(meta::IBoosterController& boosterController)
        : _boosterController(boosterController) {}

    void Enable(GameContext& context) override;

private:
    meta::IBoosterController& _boosterController;
};

}  // namespace game
