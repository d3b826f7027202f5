/*
 * Answers right and wrong entries with a vibration and a board animation. Enable subscribes to the
 * two item events and Disable unsubscribes, so the handlers work between these calls and share the
 * context and grid controller that Enable stores.
 */
#include "game/play/LevelAnimationsRoutine.h"

#include "core/vibration/IVibrationService.h"
#include "game/level/GameContext.h"
#include "game/level/GameState.h"
#include "game/level/GameVibrations.h"
#include "game/level/IGridController.h"
#include "game/play/SelectionService.h"

namespace game {

using model::LevelCell;

void LevelAnimationsRoutine::Enable(GameContext& context) {
    _gameContext = &context;
    _grid = context.GetService<IGridController>();
    context.GameState.SuccessItemEvent.Subscribe(this, &LevelAnimationsRoutine::OnRight);
    context.GameState.WrongItemEvent.Subscribe(this, &LevelAnimationsRoutine::OnWrong);
}

void LevelAnimationsRoutine::Disable(GameContext& context) {
    context.GameState.SuccessItemEvent.Unsubscribe(this);
    context.GameState.WrongItemEvent.Unsubscribe(this);
    _gameContext = nullptr;
    _grid = nullptr;
}

void LevelAnimationsRoutine::OnRight(LevelCell& cell) {
    _vibration.Vibrate(GameVibrations::SuccessInput);
    // Without a grid controller the entry is still felt, but nothing is shown.
    if (!_grid) return;
    const model::PerGridData& grid = cell.GridData();
    if (grid.IsSolved()) {
        if (auto* selection = _gameContext->GetService<ISelectionService>()) selection->ClearSelection();
    }
    Start(_grid->CorrectSolutionAnimation(cell));
    // The entry that completes a symbol starts this animation on top of the one for the cell.
    if (grid.IsAllFoundSymbols(cell.SymbolInfo().solution)) Start(_grid->CollectAnimation(cell));
}

void LevelAnimationsRoutine::OnWrong(LevelCell& cell) {
    _vibration.Vibrate(GameVibrations::WrongInput);
    if (_grid) Start(_grid->WrongSolutionAnimation(cell));
}

}  // namespace game
