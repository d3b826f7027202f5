/*
 * Filters selection by the target cell, which is read anew on each call, so a new target counts at
 * once.
 */
#include "game/tutorial/script/TutorialSelectionHandler.h"

#include "game/level/GameState.h"
#include "game/tutorial/script/TutorialCellsService.h"

namespace game {

bool TutorialSelectionHandler::CanSelect(const model::LevelCell* cell) const {
    // Without a target even null passes; with one, null is refused.
    return !_cells.TargetCell() || (cell && cell->Index() == *_cells.TargetCell());
}

void TutorialSelectionHandler::ClearSelection(GameState& gameState) {
    if (!_cells.TargetCell()) gameState.ClearSelection();
}

void TutorialSelectionHandler::Select(GameState& gameState, model::LevelCell* cell) {
    if (CanSelect(cell)) gameState.Select(cell, false, true);
}

}  // namespace game
