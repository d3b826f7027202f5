/*
 * Runs the two sides of a battle and turns changes in their lives and progress into results.
 * `BattleSides` creates one handler for each side; the handler listens to its side and raises
 * `Result`, which the play state subscribes to.
 */
#include "features/battle/play/BattleSides.h"

#include <utility>

#include "features/battle/IBattleOpponent.h"
#include "game/level/GameContext.h"
#include "model/LevelLivesComponent.h"

namespace battle {

OpponentHandler::OpponentHandler(std::shared_ptr<IBattleOpponent> side, game::GameState& gameState)
    : _side(std::move(side)), _gameState(gameState) {
    // Subscribed before the side starts, so that changes made while starting are seen too.
    _side->Lives().Changed.Subscribe(this, &OpponentHandler::Check);
    _side->Progress().Changed.Subscribe(this, &OpponentHandler::Check);
    _side->Start(gameState);
}

void OpponentHandler::Check() {
    // Lives come first: a side with no life left loses even if its progress is complete.
    if (_side->Lives().LivesLeft() <= 0) {
        Result.Raise(false, game::BattleWinType::Mistakes);
    } else if (_side->Progress().IsCompleted()) {
        Result.Raise(true, game::BattleWinType::Speed);
    }
}

void OpponentHandler::Disable() {
    _side->Lives().Changed.Unsubscribe(this);
    _side->Progress().Changed.Unsubscribe(this);
    _side->Stop(_gameState);
}

void BattleSides::Start(game::GameContext& context) {
    // Play is entered again after a lost connection, and the running sides must be kept then.
    if (_player) return;
    const game::BattleLevelComponent& battle = *game::IsBattle(context.LevelInfo());
    _player = engine::MakeOwned<OpponentHandler>(battle.Player, context.GameState);
    _opponent = engine::MakeOwned<OpponentHandler>(battle.Opponent, context.GameState);
}

// The handlers stay, since one of them may be the caller.
void BattleSides::Stop() {
    if (!_player) return;
    _player->Disable();
    _opponent->Disable();
}

}  // namespace battle
