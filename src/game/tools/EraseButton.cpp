/*
 * Lets a tap through only while a level is in play and the selected cell passes `IsWrongSolution`
 * and holds a digit or notes, then erases it and reports that.
 */
#include "game/tools/EraseButton.h"

#include "game/level/GameState.h"
#include "game/tools/MechanicsEvents.h"

namespace game {

bool EraseButton::ValidateClick() {
    const model::LevelCell* selected = _gameState ? _gameState->LevelInfo().Selected() : nullptr;
    if (!selected) return false;
    const model::SymbolInfo& info = selected->SymbolInfo();
    return info.IsWrongSolution() && (info.IsFull() || info.NoteSet() != 0);
}

void EraseButton::OnClick() {
    if (!_gameState) return;
    _gameState->EraseSelected();
    _analytics->GetEvent<ClearCellEvent>().Send(_gameState->LevelInfo());
}

}  // namespace game
