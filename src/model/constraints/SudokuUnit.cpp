/*
 * Tracks for a row, column, box or pattern which values are still missing, in one mask for the
 * whole unit. `SyncGrid` counts the mask from the grid, while `SetValue` and `RemoveValue` adjust
 * it bit by bit. The `Create` functions only build a unit; the `Add` functions also hand it to the
 * grid, whose `AddConstraint` then has the units counted.
 */
#include "model/constraints/SudokuUnit.h"

#include <algorithm>

#include "model/SudokuGrid.h"

namespace model {
namespace {

// Boxes that do not tile their grid reach over its edge; only the cells that exist belong to the unit.
template <class Unit, class Enumerator>
std::unique_ptr<SudokuUnit> Create(SudokuGrid& grid, int number, Enumerator cells) {
    auto indices = std::make_shared<std::vector<int>>();
    indices->reserve(grid.Size());
    for (const int cell : cells) {
        if (cell < grid.TotalElements()) indices->push_back(cell);
    }
    return std::make_unique<Unit>(grid, number, std::move(indices));
}

}  // namespace

// Starts with all values missing, even if the grid is filled already; `SyncGrid` has to run before
// the mask can be relied on.
SudokuUnit::SudokuUnit(SudokuGrid& grid, int index, UnitIndices indices)
    : _grid(grid), _indices(std::move(indices)), _possibleValues(grid.Max()), _index(index) {}

bool SudokuUnit::Contains(int cell) const {
    return std::ranges::find(*_indices, cell) != _indices->end();
}

int SudokuUnit::GetPossibleValues(int cell) const {
    return Contains(cell) ? _possibleValues : _grid.Max();
}

std::unique_ptr<ISudokuConstraint> SudokuUnit::Copy(const GridMap& grids) const {
    // The copy belongs to the grid that stands for this one in the map. `CopyTo` keeps the kind of
    // the unit, which lookups by type depend on.
    return CopyTo(*grids.at(&_grid));
}

void SudokuUnit::SyncGrid() {
    int placed = 0;
    // Empty cells are 0 and add nothing. In a grid of 4, the masks 0b0001 and 0b0100 leave 0b1010.
    for (const int cell : *_indices) placed |= _grid[cell];
    _possibleValues = _grid.Max() & ~placed;
}

void SudokuUnit::SetValue(int cell, int mask) {
    if (Contains(cell)) _possibleValues &= ~mask;
}

void SudokuUnit::RemoveValue(int cell, int mask) {
    // `mask` is the value that was removed; the grid's cell is already empty by now.
    if (Contains(cell)) _possibleValues |= mask;
}

std::unique_ptr<SudokuUnit> SudokuRow::CopyTo(SudokuGrid& grid) const {
    return std::make_unique<SudokuRow>(grid, Index(), Indices());
}
std::unique_ptr<SudokuUnit> SudokuColumn::CopyTo(SudokuGrid& grid) const {
    return std::make_unique<SudokuColumn>(grid, Index(), Indices());
}
std::unique_ptr<SudokuUnit> SudokuQuad::CopyTo(SudokuGrid& grid) const {
    return std::make_unique<SudokuQuad>(grid, Index(), Indices());
}

std::unique_ptr<SudokuUnit> CreateRowConstraint(SudokuGrid& grid, int row) {
    return Create<SudokuRow>(grid, row, RowEnumerator(grid, row));
}
std::unique_ptr<SudokuUnit> CreateColumnConstraint(SudokuGrid& grid, int column) {
    return Create<SudokuColumn>(grid, column, ColumnEnumerator(grid, column));
}
std::unique_ptr<SudokuUnit> CreateQuadConstraint(SudokuGrid& grid, int quad) {
    return Create<SudokuQuad>(grid, quad, QuadEnumerator(grid, quad));
}

SudokuGrid& AddRow(SudokuGrid& grid, int row) {
    return grid.AddConstraint(CreateRowConstraint(grid, row));
}
SudokuGrid& AddColumn(SudokuGrid& grid, int column) {
    return grid.AddConstraint(CreateColumnConstraint(grid, column));
}
SudokuGrid& AddQuad(SudokuGrid& grid, int quad) {
    return grid.AddConstraint(CreateQuadConstraint(grid, quad));
}

}  // namespace model
