/*
 * Turns entries, notes, hints and undo into changes of the shared LevelInfo and raises the events
 * that announce them. An entry usually runs from UpdateItemGrid through SetNote or SetSymbol to
 * Select, which reports solved cells, grids and the level. Wrong digits and defeat are reported
 * earlier, by SetSymbol itself. History is recorded before a cell changes, so that Undo has the
 * old content to return to.
 */
#include "game/level/GameState.h"

#include "core/audio/IAudioManager.h"
#include "core/vibration/IVibrationService.h"
#include "engine/base/Random.h"
#include "game/level/GameVibrations.h"
#include "model/LevelLivesComponent.h"

namespace game {

using namespace engine;
using core::SoundType;
using model::LevelCell;

GameState::GameState(std::shared_ptr<model::LevelInfo> levelInfo, bool alwaysSelectCell,
                     core::IVibrationService& vibrationService, core::IAudioManager& audioManager)
    : AlwaysSelectCell(alwaysSelectCell),
      _vibrationService(vibrationService),
      _audioManager(audioManager),
      _levelInfo(std::move(levelInfo)) {}

void GameState::Select(LevelCell* cell, bool canDeselect, bool isRunUpdate) {
    const bool isGridSolved = _levelInfo->Select(cell, canDeselect && !AlwaysSelectCell);
    if (isRunUpdate) UpdateStateEvent.Raise();
    if (!cell) return;
    // Solving the whole level raises only the success event, not those for the cell and its grid,
    // and the selection is gone by the time listeners hear it.
    if (isGridSolved && _levelInfo->IsSolved()) {
        ClearSelection();
        SuccessGameEvent.Raise(*cell);
        return;
    }
    // Reading the flag also clears it, so selecting the same right cell again does not report it
    // twice.
    if (!std::exchange(cell->SymbolInfo().succeededLastTime, false)) return;
    if (isGridSolved) GridCompleted.Raise(*cell);
    SuccessItemEvent.Raise(*cell);
}

void GameState::FirstSelect() {
    Select(nullptr, true, true);
    if (AlwaysSelectCell) Select(_levelInfo->ActiveGridData().FindWrongCell(), true, true);
}

void GameState::Select(int value) {
    _levelInfo->Select(value);
    UpdateStateEvent.Raise();
}

void GameState::SelectForAllGrids(int value) {
    _levelInfo->SelectForAllGrids(value);
    UpdateStateEvent.Raise();
}

void GameState::ClearSelection() {
    _levelInfo->ClearSelection();
    UpdateStateEvent.Raise();
}

void GameState::RunUpdateStateEvent() {
    LevelChanges.Raise();
    UpdateStateEvent.Raise();
}

void GameState::UpdateItemGrid(LevelCell* cell, int value, IErrorHandler* errorHandler, bool select) {
    if (!cell) return;
    // A right cell only vibrates: it is neither changed nor selected, and no event is raised.
    if (cell->SymbolInfo().IsRightSolution()) {
        _vibrationService.Vibrate(GameVibrations::RightSolution);
        return;
    }
    if (IsNote) {
        SetNote(*cell, value);
        _vibrationService.Vibrate(GameVibrations::Note);
    } else {
        SetSymbol(*cell, value, errorHandler);
    }
    if (select) {
        // Deselecting is ruled out, because the cell is usually selected already and must stay so
        // after an entry.
        Select(cell, false, true);
    } else {
        UpdateStateEvent.Raise();
    }
}

// Has to be called before the cell is changed, since the history group is built from its present
// content.
void GameState::Remember(const LevelCell& cell) {
    LevelChanges.Raise();
    _levelInfo->history.AddGroup(model::HistoryGroup::FromCell(cell));
}

void GameState::SetNote(LevelCell& cell, int note) {
    _audioManager.PlaySound(SoundType::SfxNumber);
    Remember(cell);
    if (cell.SymbolInfo().IsFull()) {
        ReplaceDigitByNote(cell, note);
    } else {
        cell.ToggleNote(note);
    }
    OnSetNote.Raise();
}

// The notes beneath a wrong digit come back when it goes. None of them is taken away, since the player did
// not see them.
void GameState::ReplaceDigitByNote(LevelCell& cell, int note) {
    cell.SetValue(0);
    // A toggle would remove a note that is there already. With notes 0b0110, note 0b0100 changes
    // nothing, while 0b0001 gives 0b0111.
    if ((cell.SymbolInfo().NoteSet() & note) == 0) cell.ToggleNote(note);
    // The digit may have been highlighted.
    _levelInfo->Select(_levelInfo->Selected(), false);
}

void GameState::SetSymbol(LevelCell& cell, int symbol, IErrorHandler* errorHandler) {
    Remember(cell);
    // Read before the value is set, as the comparison below needs the old digit. Entering the same
    // wrong digit again thus costs no second mistake.
    const int previous = cell.SymbolInfo().currentSolution;
    _levelInfo->SetValue(cell, symbol);
    OnSetSymbol.Raise();
    if (symbol == previous) return;
    if (cell.SymbolInfo().IsRightSolution()) {
        _audioManager.PlaySound(SoundType::SfxNumber);
        return;
    }
    _audioManager.PlaySound(SoundType::SfxError);
    WrongItemEvent.Raise(cell);
    // Without a handler, or if it returns false, the entry counts as a mistake. The lives are
    // checked in either case.
    if (!errorHandler || !errorHandler->HandleError(*this, cell, symbol)) _levelInfo->Mistake();
    if (model::LivesDepleted(*_levelInfo)) DefeatEvent.Raise();
}

void GameState::Undo() {
    LevelChanges.Raise();
    // A hidden step is only announced; the selection is renewed and OnUndo raised all the same.
    if (!_levelInfo->Undo()) UndoHidden.Raise();
    Select(_levelInfo->Selected(), false, true);
    OnUndo.Raise();
}

void GameState::EraseSelected() {
    OnErase.Raise();
    LevelCell* cell = _levelInfo->Selected();
    if (!cell) return;
    Remember(*cell);
    cell->Erase();
    Select(cell, false, true);
}

LevelCell* GameState::FindHintTarget() {
    const int count = static_cast<int>(_levelInfo->AllGrids().size());
    for (int i = 0; i < count; ++i) {
        std::vector<LevelCell*> open;
        // Starts at the active grid and wraps around: with three grids and index 2 active, the
        // order is 2, 0, 1. A later grid is used only if the earlier ones have no open cell.
        for (LevelCell& cell : _levelInfo->AllGrids()[(_levelInfo->activeGridIndex + i) % count].Cells()) {
            if (cell.SymbolInfo().IsWrongSolution()) open.push_back(&cell);
        }
        if (!open.empty()) return open[Random::Shared().Range(0, static_cast<int>(open.size()))];
    }
    return nullptr;
}

void GameState::ApplyHint() {
    // Taken before the event, so a listener that changes the selection does not change the target.
    LevelCell* target = _levelInfo->Selected();
    OnApplyHint.Raise();
    if (!target || target->SymbolInfo().IsRightSolution()) target = FindHintTarget();
    if (!target) return;
    LevelChanges.Raise();
    _levelInfo->ApplyHint(*target);
    Select(_levelInfo->Selected(), false, true);
    HintGiven.Raise(*target);
}

void GameState::AutoFinish() {
    ClearSelection();
    model::PerGridData& grid = _levelInfo->ActiveGridData();
    // The wave of success starts from the centre cell: for size 9 the middle is 4 and the index 4
    // * 9 + 4 = 40.
    const int middle = grid.Size() / 2;
    SuccessGameEvent.Raise(grid[middle * grid.Size() + middle]);
}

void GameState::SetActiveGrid(int index) {
    // The result is unused: at() throws for a bad index before anything has been changed.
    _levelInfo->AllGrids().at(index);
    // Must precede the switch, so that the selection is cleared while the old grid is still
    // active.
    _levelInfo->Select(nullptr, true);
    const int previous = std::exchange(_levelInfo->activeGridIndex, index);
    _levelInfo->ActiveGridData().UpdateFilledSymbols();
    ActiveGridChanged.Raise(previous, index);
    RunUpdateStateEvent();
}

}  // namespace game
