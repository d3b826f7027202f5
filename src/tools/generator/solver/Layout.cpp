/*
 * Translates the model's grids into flat index tables that boards and searches can read without
 * asking the model again. Each grid is first described by itself, with cells numbered from 0. The
 * layout then numbers cells and units through all grids and links them in three steps: cells that
 * share a place, then the units at each cell, then the cells that restrict each other. Each step
 * reads the tables of those before it, so their order is fixed.
 */
#include "tools/generator/solver/Layout.h"

#include <algorithm>
#include <stdexcept>

#include "model/SudokuGrid.h"
#include "model/constraints/GridsIntersection.h"
#include "model/constraints/PatternConstraint.h"

namespace generator {
namespace {

UnitKind KindOf(const model::ISudokuUnit& unit) {
    if (dynamic_cast<const model::SudokuRow*>(&unit)) return UnitKind::Row;
    if (dynamic_cast<const model::SudokuColumn*>(&unit)) return UnitKind::Column;
    if (dynamic_cast<const model::SudokuQuad*>(&unit)) return UnitKind::Quad;
    // Any constraint that is not a row, column or box counts as a pattern.
    return UnitKind::Pattern;
}

bool Contains(std::span<const std::uint16_t> list, int number) {
    return std::ranges::find(list, number) != list.end();
}

// Keeps the order of first insertion, which is what lets a cell stay first in its own list of
// twins.
void AddNew(std::vector<std::uint16_t>& list, int number) {
    if (!Contains(list, number)) list.push_back(static_cast<std::uint16_t>(number));
}

template <class Enumerator>
std::vector<std::uint16_t> ToList(const Enumerator& cells) {
    std::vector<std::uint16_t> list;
    for (const int cell : cells) list.push_back(static_cast<std::uint16_t>(cell));
    return list;
}

}  // namespace

std::string_view Unit::ClassName() const {
    // Indexed by UnitKind, so the order must match the enumerators.
    static constexpr std::string_view Names[] = {"SudokuRow", "SudokuColumn", "SudokuQuad",
                                                 "PatternConstraint"};
    return Names[static_cast<int>(kind)];
}

GridLayout::GridLayout(const model::SudokuGrid& grid, model::Point gridOffset)
    : model::SudokuIndicesConversion(grid), offset(gridOffset) {
    // A Mask has 16 bits, one for each value.
    if (Size() > 16) throw std::invalid_argument("the generator's grids have at most 16 cells a side");
    unitsAt.resize(static_cast<std::size_t>(TotalElements()));
    for (const model::ISudokuUnit* unit : grid.Units()) {
        // The final 0 is a placeholder: Layout assigns the number that counts through all grids.
        Unit& added = units.emplace_back(KindOf(*unit), unit->Index(), 0);
        added.cells = ToList(unit->GetEnumerator());
        if (const auto* named = dynamic_cast<const model::PatternConstraint*>(unit)) pattern = named->Name();
        // The bit is the unit's position in this grid's list. At size 16, rows, columns and boxes
        // take 48 of the 64 bits, which leaves 16 for other units.
        for (const int cell : added.cells) unitsAt[cell] |= std::uint64_t{1} << (units.size() - 1);
    }
    for (int cell = 0; cell < TotalElements(); ++cell) {
        const auto [row, column, quad] = FlatToUnitsIndices(cell);
        places.emplace_back(row, column, quad);
    }
    // Built from the shape alone, so the lists exist even when the grid lacks the matching
    // constraint. Their order follows UnitKind.
    for (int number = 0; number < Size(); ++number) {
        cells[0].Add(ToList(model::RowEnumerator(*this, number)));
        cells[1].Add(ToList(model::ColumnEnumerator(*this, number)));
        cells[2].Add(ToList(model::QuadEnumerator(*this, number)));
    }
    for (int cell = 0; cell < TotalElements(); ++cell) {
        std::vector<std::uint16_t> others;
        const auto [row, column, quad] = places[cell];
        for (const auto list : {cells[0][row], cells[1][column], cells[2][quad]}) {
            for (const int other : list) {
                // Box cells that also lie in the row or column are added once: a 9x9 grid with 3x3
                // boxes gives 8 + 8 + 4 = 20 others.
                if (other != cell) AddNew(others, other);
            }
        }
        around.Add(others);
    }
    for (int kind = 0; kind < 4; ++kind) {
        const auto isOther = [&](const Unit& unit) { return static_cast<int>(unit.kind) != kind; };
        const auto first = std::ranges::find_if_not(units, isOther);
        // Stores the start and length of the run of one kind. With 9 rows followed by 9 columns,
        // columns get 9 and 9; a missing kind gets length 0. Positions instead of pointers stay
        // right when the grid is moved as the list of grids grows.
        unitsOf[kind] = {static_cast<std::size_t>(first - units.begin()),
                         static_cast<std::size_t>(std::find_if(first, units.end(), isOther) - first)};
    }
}

bool GridLayout::Overlaps(const GridLayout& other) const {
    return model::GridsIntersection(offset, Size(), other.offset, other.Size()).GetEnumerator().MoveNext();
}

Layout::Layout(const model::SudokuGrid& grid) {
    for (const model::SudokuGridData& data : grid.AllGrids()) {
        GridLayout& added = _grids.emplace_back(*data.grid, data.offset);
        added.firstCell = _cellsCount;
        for (Unit& unit : added.units) unit.number = _unitsCount++;
        _cellsCount += added.TotalElements();
        // Resizing fills only the new cells, so those of earlier grids keep their own maximum.
        _max.resize(_cellsCount, static_cast<Mask>(added.Max()));
    }
    LinkTwins();
    LinkUnits();
    LinkPeers();
}

void Layout::LinkTwins() {
    for (const GridLayout& grid : _grids) {
        for (int cell = 0; cell < grid.TotalElements(); ++cell) {
            // Places are compared in coordinates of the whole puzzle. With 9x9 grids at (0, 0) and
            // (6, 6), the point (7, 8) of the first is (1, 2) in the second, while (5, 8) gives -1
            // and is outside.
            const model::Point place = grid.offset + grid.FlatToGridIndex(cell);
            std::vector<std::uint16_t> twins = {static_cast<std::uint16_t>(grid.firstCell + cell)};
            for (const GridLayout& other : _grids) {
                const auto [x, y] = place - other.offset;
                if (std::min(x, y) < 0 || std::max(x, y) >= other.Size()) continue;
                AddNew(twins, other.firstCell + other.GridToFlatIndex(x, y));
            }
            _twins.Add(twins);
        }
    }
}

void Layout::LinkUnits() {
    // Lists can only be appended to in order, but units reach cells in scattered order, so the
    // lists are gathered here first.
    std::vector<std::vector<std::uint16_t>> unitsAt(_cellsCount);
    for (const GridLayout& grid : _grids) {
        for (const Unit& unit : grid.units) {
            std::vector<std::uint16_t> cells;
            for (const int cell : unit.cells)
                cells.push_back(static_cast<std::uint16_t>(grid.firstCell + cell));
            _cellsOf.Add(cells);
            for (const int cell : unit.cells) {
                // The unit is entered at the twins too, so a shared cell knows the units of every
                // grid it lies in.
                for (const int twin : Twins(grid.firstCell + cell)) AddNew(unitsAt[twin], unit.number);
            }
        }
    }
    for (const auto& units : unitsAt) _unitsAt.Add(units);
}

void Layout::LinkPeers() {
    for (int cell = 0; cell < _cellsCount; ++cell) {
        std::vector<std::uint16_t> peers;
        for (const int unit : UnitsAt(cell)) {
            for (const int member : CellsOf(unit)) {
                for (const int peer : Twins(member)) {
                    // The cell's own twins are left out because they take the same value instead
                    // of losing it.
                    if (!Contains(Twins(cell), peer)) AddNew(peers, peer);
                }
            }
        }
        std::ranges::sort(peers);
        _peers.Add(peers);
    }
}

}  // namespace generator
