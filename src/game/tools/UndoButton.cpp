/*
 * Accepts a tap only while the level's history holds a step, then undoes that step and reports it.
 */
#include "game/tools/UndoButton.h"

#include "game/level/GameState.h"
#include "game/tools/MechanicsEvents.h"

namespace game {

bool UndoButton::ValidateClick() {
    return _gameState && !_gameState->LevelInfo().history.IsEmpty();
}

void UndoButton::OnClick() {
    if (!_gameState) return;
    _gameState->Undo();
    _analytics->GetEvent<UndoActionEvent>().Send(_gameState->LevelInfo());
}

}  // namespace game
