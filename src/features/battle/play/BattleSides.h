#pragma once

#include <memory>

#include "engine/base/Event.h"
#include "engine/base/Owner.h"
#include "game/level/BattleLevelComponent.h"
#include "game/level/GameServices.h"

namespace battle {

// Lets one side play, and tells when it has finished or lost its last life.
class OpponentHandler final : public engine::Owner {
public:
    // The side begins to play at once.
    OpponentHandler(std::shared_ptr<IBattleOpponent> side, game::GameState& gameState);

    engine::Event<bool, game::BattleWinType> Result;  // whether this side has won, and why

    // Raises `Result` if the side has come to its end.
    void Check();
    void Disable();

private:
    std::shared_ptr<IBattleOpponent> _side;
    game::GameState& _gameState;
};

// Both sides of the battle. They play from the first entry into play to the result, also while the
// connection is lost.
class BattleSides final : public game::IGameService {
public:
    // These do nothing when they are called a second time.
    void Start(game::GameContext& context);
    void Stop();

    void Disable(game::GameContext&) override { Stop(); }

    OpponentHandler& Player() const { return *_player; }
    OpponentHandler& Opponent() const { return *_opponent; }

private:
    engine::Owned<OpponentHandler> _player;
    engine::Owned<OpponentHandler> _opponent;
};

}  // namespace battle
