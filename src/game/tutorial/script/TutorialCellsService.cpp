/*
 * Remembers which cells are covered and passes only real changes on to the block service. Between
 * Enable and Disable the set matches the covers it has asked for.
 */
#include "game/tutorial/script/TutorialCellsService.h"

#include <utility>

#include "game/level/GameContext.h"
#include "game/tutorial/views/TutorialCellBlockService.h"

namespace game {

void TutorialCellsService::Enable(GameContext& context) {
    _blockService = context.GetService<ITutorialCellBlockService>();
}
void TutorialCellsService::Disable(GameContext&) {
    // Must come before the pointer is cleared, or the covers would stay.
    SetAllCellsActive();
    _blockService = nullptr;
}

void TutorialCellsService::SetTargetCell(std::optional<int> cell) {
    _targetCell = cell;
    if (cell) SetCellActive(*cell, true);
}

void TutorialCellsService::SetCellActive(int cell, bool isActive) {
    // Goes on only if the state changes: hiding needs a cell outside the set, revealing one inside
    // it. Hiding cell 5 twice thus makes one cover.
    if (!_blockService || isActive != _inactiveCells.contains(cell)) return;
    if (isActive) {
        _blockService->UnblockCell(cell);
        _inactiveCells.erase(cell);
    } else {
        _blockService->BlockCell(cell);
        _inactiveCells.insert(cell);
    }
}

void TutorialCellsService::SetAllCellsActive() {
    if (!_blockService) return;
    for (const int cell : std::exchange(_inactiveCells, {})) _blockService->UnblockCell(cell);
}

}  // namespace game
