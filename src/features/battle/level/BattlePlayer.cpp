/*
 * Turns the events of the game state into a count of filled cells and raises Changed whenever it
 * sets that count. The subscriptions share one owner, which Disable drops. They hold the level by
 * reference, so it must outlive them.
 */
#include "features/battle/level/BattlePlayer.h"

#include <stdexcept>

#include "game/level/GameState.h"
#include "model/LevelLivesComponent.h"
#include "model/LevelProgressCalculator.h"

namespace battle {

using model::LevelProgressCalculator::FilledCells;

void PlayerLevelProgress::Enable(game::GameState& gameState) {
    const model::LevelInfo& level = gameState.LevelInfo();
    _listener = engine::MakeOwned<engine::Owner>();
    gameState.UpdateStateEvent.Subscribe(_listener.get(), [this, &level] { OnBoardUpdated(level); });
    gameState.SuccessItemEvent.Subscribe(
        _listener.get(), [this, &level](model::LevelCell&) { SetCurrent(FilledCells(level)); });
    gameState.SuccessGameEvent.Subscribe(_listener.get(), [this](model::LevelCell& cell) {
        // Stored before SetCurrent, because handlers of Changed run inside that call and may ask
        // for LastCell.
        _lastCell = &cell;
        SetCurrent(_max);
    });
    _max = model::LevelProgressCalculator::TotalEmptyCells(level);
    SetCurrent(FilledCells(level));
}

// The last step is left to `SuccessGameEvent`, which follows and tells the cell.
void PlayerLevelProgress::OnBoardUpdated(const model::LevelInfo& level) {
    const int filled = FilledCells(level);
    // With 40 cells to fill, a step from 38 to 39 is reported here, but 40 is not. An unchanged
    // count raises nothing.
    if (filled != _current && filled < _max) SetCurrent(filled);
}

void PlayerLevelProgress::SetCurrent(int cells) {
    _current = cells;
    Changed.Raise();
}

BattlePlayer::BattlePlayer(const social::IProfileData& profile, const model::LevelInfo& level)
    : _profile(profile), _lives(model::HasLives(level)) {
    if (!_lives) throw std::invalid_argument("the level of a battle has no lives");
}

}  // namespace battle
