/*
 * Builds the cells of one grid and counts, for each value, the cells that hold it rightly. The
 * constructor counts what is right from the start, after which `TryFillSymbol` adds single cells.
 * No method lowers a single count, so a cell must be reported just once, when it becomes right;
 * `UpdateFilledSymbols` counts afresh from the cells.
 */
#include "model/PerGridData.h"

#include <algorithm>

#include "model/BitOperations.h"
#include "model/SudokuGrid.h"
#include "model/constraints/PatternConstraint.h"

namespace model {

// The three grids are kept by reference and must outlive this object.
PerGridData::PerGridData(const SudokuGridData& data, const SudokuGrid& problem, const SudokuGrid& solution)
    : _symbols(data.grid->Size()),
      _index(data.index),
      _offset(data.offset),
      _grid(*data.grid),
      _problem(problem),
      _solution(solution) {
    const auto* pattern = _grid.GetConstraint<PatternConstraint>();
    // The list must never grow, since twins know each other by address.
    _cells.reserve(_grid.TotalElements());
    for (int cell = 0; cell < _grid.TotalElements(); ++cell) {
        const auto [row, column, quad] = _grid.FlatToUnitsIndices(cell);
        // The grid names the row first, but `Place` takes the column first.
        _cells.emplace_back(*this, cell, LevelCell::Place{column, row, quad},
                            pattern && pattern->IsInPattern(cell));
        TryFillSymbol(_cells.back().SymbolInfo());
    }
}

GridsIntersection PerGridData::Intersection(const PerGridData& parent, const PerGridData& child) {
    return {parent.Offset(), parent.Size(), child.Offset(), child.Size()};
}

int PerGridData::Size() const {
    return _grid.Size();
}
Point PerGridData::QuadSize() const {
    return _grid.QuadSize();
}

// Value v is counted at index v - 1, so a 9x9 grid uses 0 to 8. A value outside 1 to `Size()`
// gives null, which callers must test for.
const int* PerGridData::CountOf(int mask) const {
    const int value = BitOperations::ToValue(mask);
    return value >= 1 && value <= Size() ? &_symbols[value - 1] : nullptr;
}

void PerGridData::TryFillSymbol(const SymbolInfo& symbolInfo) {
    if (!symbolInfo.IsRightSolution()) return;
    // `CountOf` returns a pointer to const, so its distance from the start serves as the index to
    // write to: 3 for the value 4.
    if (const int* count = CountOf(symbolInfo.currentSolution)) ++_symbols[count - _symbols.data()];
}

void PerGridData::UpdateFilledSymbols() {
    std::ranges::fill(_symbols, 0);
    for (const LevelCell& cell : _cells) TryFillSymbol(cell.SymbolInfo());
}

int PerGridData::GetFilled(int mask) const {
    const int* count = CountOf(mask);
    return count ? *count : 0;
}

bool PerGridData::IsAllFoundSymbols(int mask) const {
    const int* count = CountOf(mask);
    return !count || *count == Size();
}

bool PerGridData::IsSolved() const {
    return std::ranges::all_of(_symbols, [&](int count) { return count == Size(); });
}

LevelCell* PerGridData::FindWrongCell() {
    const auto found = std::ranges::find_if(
        _cells, [](const LevelCell& cell) { return cell.SymbolInfo().IsWrongSolution(); });
    return found == _cells.end() ? nullptr : &*found;
}

void PerGridData::Restart() {
    for (LevelCell& cell : _cells) cell.Restart();
    // The recount reads the cells, so they must be reset first.
    UpdateFilledSymbols();
}

}  // namespace model
