/*
 * Runs a level in play: it builds the cells from the definition, enters values and hints, takes
 * steps back and works out the highlights. Cells that lie on the same place in overlapping grids
 * are linked as twins during construction, so that a right value reaches the counts and notes of
 * each grid involved. `SetValue` also strips right values from the history, which `Undo` relies
 * on. The selection is either a cell or a bare value, and the highlights are stored in the cells
 * themselves.
 */
#include "model/LevelInfo.h"

#include <algorithm>

#include "model/LevelDefinition.h"
#include "model/LevelLivesComponent.h"

namespace model {
namespace {

// Chooses the highlight of `other` while `selected` is the chosen cell. Empty cells count as wrong
// too, hence the extra tests with `IsFull`. Example: with a wrong 5 selected, a right 5 in the
// same row becomes ErrorCause and the rest of the row Intersection; with a right 5 selected, a
// right 5 out of its reach becomes SameNumber.
SelectType GetSelectType(const LevelCell& selected, const LevelCell& other) {
    const SymbolInfo& mine = selected.SymbolInfo();
    const SymbolInfo& others = other.SymbolInfo();
    if (selected.Position() == other.Position()) {
        return mine.IsFull() && mine.IsWrongSolution() ? SelectType::Error : SelectType::Selected;
    }
    const bool intersects = selected.Intersects(other);
    const bool holdsSameRightly =
        mine.IsFull() && others.currentSolution == mine.currentSolution && others.IsRightSolution();
    if (mine.IsFull() && mine.IsRightSolution()) {
        if (intersects) return SelectType::Intersection;
        return holdsSameRightly ? SelectType::SameNumber : SelectType::None;
    }
    if (!intersects) return SelectType::None;
    return holdsSameRightly ? SelectType::ErrorCause : SelectType::Intersection;
}

}  // namespace

LevelInfo::LevelInfo() = default;
LevelInfo::~LevelInfo() = default;

// The definition must not be null. The grid is copied from `_definition`, since the parameter has
// been moved from by then; this works because `_definition` is declared before `_currentSolution`.
LevelInfo::LevelInfo(std::shared_ptr<LevelDefinition> definition, int index,
                     model::ComplexityType complexityType)
    : index(index),
      complexityType(complexityType),
      startCount(1),
      _definition(std::move(definition)),
      _currentSolution(std::make_unique<SudokuGrid>(_definition->Problem())) {
    const auto& problems = _definition->Problem().AllGrids();
    const auto& solutions = _definition->Solution().AllGrids();
    for (const SudokuGridData& data : _currentSolution->AllGrids()) {
        _allGrids.emplace_back(data, *problems.at(data.index).grid, *solutions.at(data.index).grid);
    }
    // Starting `j` after `i` links each pair of grids once: three grids give 0-1, 0-2 and 1-2.
    for (std::size_t i = 0; i < _allGrids.size(); ++i) {
        for (std::size_t j = i + 1; j < _allGrids.size(); ++j) {
            for (const auto [cell, other] : _allGrids[i].Intersection(_allGrids[j])) {
                LevelCell::MakeTwins(_allGrids[i][cell], _allGrids[j][other]);
            }
        }
    }
}

// Without grids, as after the default constructor, this is true, and so is `IsSolved`.
bool LevelInfo::IsValid() const {
    return std::ranges::all_of(_allGrids, [](const PerGridData& grid) {
        return grid.Problem().Size() == grid.Size() && grid.Solution().Size() == grid.Size();
    });
}

bool LevelInfo::IsSolved() const {
    return std::ranges::all_of(_allGrids, &PerGridData::IsSolved);
}

void LevelInfo::SetValue(LevelCell& cell, int mask) {
    // A right cell would count twice, and its grid could never be complete.
    if (cell.SymbolInfo().IsRightSolution()) return;
    cell.SetValue(mask);
    if (cell.SymbolInfo().IsWrongSolution()) return;
    history.RemoveAll(cell);
    // The count must rise before the notes go, because `RemoveNotesOfPeers` reads it: the ninth
    // right 5 of a 9x9 grid leaves 0 remaining, and then the whole grid loses its notes of 5.
    cell.ForEachTwin([&](LevelCell& twin) {
        twin.GridData().TryFillSymbol(twin.SymbolInfo());
        RemoveNotesOfPeers(twin, mask);
    });
}

// Removes the value from the notes of cells that can no longer hold it: those that intersect the
// cell, those that share the pattern with it, and all others once the value is complete. The notes
// saved in the history are stripped as well, or an undo would bring the value back.
void LevelInfo::RemoveNotesOfPeers(LevelCell& cell, int mask) {
    const bool isComplete = cell.GridData().CountRemaining(mask) == 0;
    for (LevelCell& peer : cell.GridData().Cells()) {
        if (&peer == &cell) continue;
        const bool shareThePattern = peer.IsPartOfPattern() && cell.IsPartOfPattern();
        if (!isComplete && !shareThePattern && !peer.Intersects(cell)) continue;
        peer.RemoveNoteFromAllSets(mask);
        history.RemoveFromNoteSetsAt(peer, mask);
    }
}

void LevelInfo::ApplyHint(LevelCell& cell) {
    SetValue(cell, cell.SymbolInfo().solution);
    _selected = &cell;
    ++usedHints;
}

void LevelInfo::Mistake() {
    ++mistakesCount;
    TakeLive(*this);
}

bool LevelInfo::Undo() {
    // The step is taken from a copy, so that a hidden step is still in the history after the false
    // result. An empty history gives true.
    HistoryHelper rest = history;
    const auto group = _allGrids.size() > 1 ? rest.Undo(_allGrids, ActiveGridData()) : rest.Undo();
    if (!group) return true;
    if (IsHidden(*group)) return false;
    history = std::move(rest);
    bool changesAnything = false;
    for (const HistoryItem& item : group->items) {
        LevelCell& cell = _allGrids.at(item.grid)[item.index];
        // Right digits may have done the same since then, and a wrong digit covers the notes beneath it.
        changesAnything |= item.symbol != cell.SymbolInfo().currentSolution ||
                           (item.symbol == 0 && item != HistoryItem::FromCell(cell));
        // These writes must follow the comparison above, which needs the cell as it was before the
        // step was taken back.
        cell.SetValue(item.symbol);
        cell.SetNotes(item.notes);
        cell.SetAllNotes(item.allNotes);
    }
    // A step that changed nothing is already gone from the history, so the call goes on with the
    // next older one.
    return changesAnything || Undo();
}

// Returns true if the step leaves all visible digits and notes as they are but changes notes that
// are out of sight. A step that changes nothing at all gives false, so that `Undo` can pass over
// it.
bool LevelInfo::IsHidden(const HistoryGroup& step) {
    // Where grids overlap, the active one may have no automatic notes.
    const bool canShowAutomatic = _allGrids.size() == 1 && ActiveGridData().allNotesActivated;
    bool changesNotes = false;
    for (const HistoryItem& item : step.items) {
        const SymbolInfo& info = _allGrids.at(item.grid)[item.index].SymbolInfo();
        if (info.currentSolution != item.symbol) return false;
        if (info.IsFull()) continue;
        const bool changesOwn = info.notes != item.notes;
        const bool changesAutomatic = info.allNotes != item.allNotes;
        // Only one of the two sets is shown at a time. While the automatic notes are shown, a
        // change to the player's own notes does not end the search here, but is remembered below.
        if (info.allNotesActive ? changesAutomatic : changesOwn) return false;
        changesNotes |= changesOwn || (changesAutomatic && canShowAutomatic);
    }
    return changesNotes;
}

void LevelInfo::Restart() {
    for (PerGridData& grid : _allGrids) grid.Restart();
    // The values are copied into the existing grid, because the entries of `_allGrids` hold
    // references to it; a new grid would leave them dangling.
    if (_definition) _currentSolution->CopyValuesFrom(_definition->Problem());
    history.Restart();
    time = 0;
    openCount = 1;
    ++startCount;
    ResetLives(*this);
}

void LevelInfo::ClearSelection() {
    _selected = nullptr;
    _selectedValue = 0;
    for (PerGridData& grid : _allGrids) SelectValue(0, grid);
}

bool LevelInfo::Select(LevelCell* cell, bool canDeselect) {
    // There must be something to take away: a null cell or the selected cell itself deselects only
    // while a cell or a value is selected.
    const bool deselect = canDeselect && (_selected || _selectedValue != 0) && (!cell || cell == _selected);
    if (!cell) {
        if (deselect) {
            ClearSelection();
        } else if (_selectedValue != 0) {
            Select(_selectedValue);
        }
        return false;
    }
    bool isComplete = true;
    for (LevelCell& other : cell->GridData().Cells()) {
        other.SetSelectType(deselect ? SelectType::None : GetSelectType(*cell, other));
        isComplete &= other.SymbolInfo().IsRightSolution();
    }
    if (isComplete) cell->SetSelectType(SelectType::None);
    _selected = deselect ? nullptr : cell;
    _selectedValue = _selected ? _selected->SymbolInfo().currentSolution : 0;
    return isComplete;
}

void LevelInfo::Select(int mask) {
    _selected = nullptr;
    _selectedValue = mask;
    SelectValue(mask, ActiveGridData());
}

void LevelInfo::SelectForAllGrids(int mask) {
    _selected = nullptr;
    _selectedValue = mask;
    for (PerGridData& grid : _allGrids) SelectValue(mask, grid);
}

// Mask 0 removes the highlights, which `ClearSelection` uses. Without the test for 0 it would
// match the empty cells and mark them as ErrorCause.
void LevelInfo::SelectValue(int mask, PerGridData& grid) {
    for (LevelCell& cell : grid.Cells()) {
        const SymbolInfo& info = cell.SymbolInfo();
        const bool holdsIt = mask != 0 && info.currentSolution == mask;
        const SelectType held = info.IsRightSolution() ? SelectType::SameNumber : SelectType::ErrorCause;
        cell.SetSelectType(holdsIt ? held : SelectType::None);
    }
}

}  // namespace model
