/*
 * Turns a tap on a cell into one of three outcomes while fast input is on: the chosen digit is
 * entered, a solved cell hands over its digit and is selected, or the cell is just selected. With
 * fast input off, both entry points return without doing anything.
 */
#include "game/input/FastInputSelectionHandler.h"

#include "core/vibration/IVibrationService.h"
#include "game/input/FastInputErrorHandler.h"
#include "game/level/GameState.h"
#include "game/level/GameVibrations.h"
#include "game/panel/InputItemView.h"

namespace game {

using model::LevelCell;

// The chosen digit is dropped, or it would be highlighted again at once.
void FastInputHandler::SelectionHandler::ClearSelection(GameState& gameState) {
    if (!_inputHandler.IsEnabled()) return;
    const engine::Ref<InputItemView> selected = std::exchange(_inputHandler._selected, nullptr);
    gameState.ClearSelection();
    _inputHandler._selected = selected;
}

void FastInputHandler::SelectionHandler::Select(GameState& gameState, LevelCell* cell) {
    if (!_inputHandler.IsEnabled() || HandleTap(gameState, cell)) return;
    _inputHandler._selectionService.SelectWithDefaultHandler(cell);
}

bool FastInputHandler::SelectionHandler::HandleTap(GameState& gameState, LevelCell* cell) {
    // A null cell counts as handled, so the selection service is not called for it.
    if (!cell) return true;
    if (cell->SymbolInfo().IsRightSolution()) {
        ChooseDigitOf(*cell);
        return false;
    }
    const InputItemView* chosen = _inputHandler.Selected();
    // With no chosen digit, or one the cell's grid already reports as found, nothing is entered
    // and Select goes on to select the cell.
    if (!chosen || cell->GridData().IsAllFoundSymbols(chosen->Symbol)) return false;
    _inputHandler._isKnown = true;
    gameState.UpdateItemGrid(cell, chosen->Symbol, &_inputHandler._errorHandler, !gameState.IsNote);
    return true;
}

void FastInputHandler::SelectionHandler::ChooseDigitOf(const LevelCell& cell) {
    const InputItemView* chosen = _inputHandler.Selected();
    // Tapping another cell with the digit already chosen changes nothing and gives no vibration.
    if (chosen && chosen->Symbol == cell.SymbolInfo().currentSolution) return;
    _inputHandler.SelectFromCell(&cell);
    if (_inputHandler.Selected()) _inputHandler._vibrationService.Vibrate(GameVibrations::SuccessInput);
}

}  // namespace game
