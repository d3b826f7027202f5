/*
 * Sends selection calls to the handler that is set, or to the default way if there is none. The
 * calls take effect between OnGameInitialized, which supplies the game state, and OnGameStopped,
 * which removes it together with the handler. The grid controller follows Enable and Disable
 * instead, and is needed only for the outline.
 */
#include "game/play/SelectionService.h"

#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/IGridController.h"

namespace game {

using model::LevelCell;

void SelectionService::Enable(GameContext& context) {
    _gridController = context.GetService<IGridController>();
}
void SelectionService::Disable(GameContext&) {
    _gridController = nullptr;
}

void SelectionService::OnGameInitialized(GameState& gameState) {
    _gameState = &gameState;
}
void SelectionService::OnGameStopped(GameState&) {
    _gameState = nullptr;
    _currentHandler = nullptr;
}

void SelectionService::ClearSelection() {
    if (!_gameState) return;
    if (_currentHandler) {
        _currentHandler->ClearSelection(*_gameState);
    } else {
        _gameState->ClearSelection();
    }
}

void SelectionService::Select(LevelCell* cell) {
    if (!_gameState) return;
    if (_currentHandler) {
        _currentHandler->Select(*_gameState, cell);
    } else {
        SelectWithDefaultHandler(cell);
    }
}

void SelectionService::Highlight(LevelCell* cell) {
    if (!_gameState) return;
    if (_currentHandler) {
        _currentHandler->Highlight(*_gameState, cell);
    } else {
        HighlightWithDefaultHandler(cell);
    }
}

void SelectionService::SelectWithDefaultHandler(LevelCell* cell) {
    // Checked again because a handler can call this directly, without passing through Select.
    if (!_gameState) return;
    _gameState->Select(cell, true, true);
    // The tap may have taken the selection away, or solved the level and so ended it.
    const bool isSelected = cell && _gameState && _gameState->LevelInfo().Selected() == cell;
    if (isSelected && _gridController) _gridController->Outline(*cell);
}

void SelectionService::HighlightWithDefaultHandler(LevelCell* cell) {
    // Makes the same call as a tap on a cell, but draws no outline afterwards.
    if (_gameState) _gameState->Select(cell, true, true);
}

}  // namespace game
