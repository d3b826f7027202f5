/*
 * Solves a starting level except for one symbol, if the stored setting asks for it. Values are
 * written first, then every grid refreshes its filled symbols, and the state event runs last, once
 * the board is consistent.
 */
#include "game/play/CheatsGameCompletion.h"

#include <ranges>

#include "data/storage/GenericStorage.h"
#include "game/level/GameState.h"

namespace game {

void CheatsGameCompletion::OnGameStarted(GameState& gameState) {
    if (!_database.Get<data::GenericStorage>().IsOnlyLastStepForGame) return;
    model::LevelInfo& level = gameState.LevelInfo();
    const model::LevelCell* reserved = nullptr;
    for (model::PerGridData& grid : level.AllGrids()) {
        // Going backwards reserves the last unsolved cell of the first grid that has one.
        for (model::LevelCell& cell : grid.Cells() | std::views::reverse) {
            model::SymbolInfo& symbol = cell.SymbolInfo();
            if (symbol.IsRightSolution()) continue;
            if (!reserved) reserved = &cell;
            // Cells on the same place of overlapping grids share their symbol, so all of them are skipped.
            if (&symbol == &reserved->SymbolInfo()) continue;
            level.SetValue(cell, symbol.solution);
            symbol.succeededLastTime = false;
        }
    }
    for (model::PerGridData& grid : level.AllGrids()) grid.UpdateFilledSymbols();
    gameState.RunUpdateStateEvent();
}

}  // namespace game
