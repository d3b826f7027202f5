/*
 * Keeps three tables in step: the value of each cell, the values each unit still misses and the
 * candidates of each cell. Values are masks, so one bit operation strikes a value from a whole
 * set. SetValue only has to narrow the tables, while RemoveValue and Clear work candidates out
 * again from the units.
 */
#include "tools/generator/solver/Board.h"

#include <algorithm>

#include "model/SudokuGrid.h"

namespace generator {

Board::Board(const model::SudokuGrid& grid) : _layout(std::make_shared<Layout>(grid)) {
    // Gives the tables their size, so it has to come before the first SetValue.
    Clear();
    for (int i = 0; i < GridsCount(); ++i) {
        const std::vector<int>& numbers = grid.AllGrids()[i].grid->Numbers();
        BoardGrid target(*this, i);
        for (int cell = 0; cell < target.TotalElements(); ++cell) {
            if (numbers[cell] != 0) target.SetValue(cell, static_cast<Mask>(numbers[cell]));
        }
    }
}

void Board::CopyTo(model::SudokuGrid& grid) const {
    for (int i = 0; i < GridsCount(); ++i) {
        model::SudokuGrid& target = *grid.AllGrids()[i].grid;
        const int first = _layout->Grids()[i].firstCell;
        for (int cell = 0; cell < target.TotalElements(); ++cell) {
            // Comes before the check, so that cells which are empty on the board end up empty in
            // the grid as well.
            target.RemoveValue(cell);
            if (_numbers[first + cell] != 0) target.SetValue(cell, _numbers[first + cell]);
        }
    }
}

// To change a filled cell, call RemoveValue first; otherwise the old value stays struck from its
// units and peers.
void Board::SetValue(int cell, Mask value) {
    // The twins must include the cell itself, as nothing else here writes its number.
    for (const int twin : _layout->Twins(cell)) {
        _numbers[twin] = value;
        _possible[twin] = 0;
    }
    const int others = ~value;
    // Setting the value 0100 turns a unit that misses 1101 into one that misses 1001.
    for (const int unit : _layout->UnitsAt(cell)) _missing[unit] &= others;
    for (const int peer : _layout->Peers(cell)) _possible[peer] &= others;
}

void Board::RemoveValue(int cell) {
    const Mask value = _numbers[cell];
    if (value == 0) return;
    // The units must get the value back first, since FindPossibleValues reads what they miss.
    for (const int unit : _layout->UnitsAt(cell)) _missing[unit] |= value;
    for (const int twin : _layout->Twins(cell)) {
        _numbers[twin] = 0;
        FindPossibleValues(twin);
    }
    // The value cannot simply be given back to the peers: another of their units may still hold
    // it.
    for (const int peer : _layout->Peers(cell)) FindPossibleValues(peer);
}

void Board::Clear() {
    _numbers.assign(_layout->CellsCount(), 0);
    _missing.clear();
    for (const GridLayout& grid : _layout->Grids()) {
        // Units are appended grid by grid, so their numbers must run on through all grids in this
        // order.
        _missing.resize(_missing.size() + grid.units.size(), static_cast<Mask>(grid.Max()));
    }
    _possible.resize(_numbers.size());
    for (int cell = 0; cell < _layout->CellsCount(); ++cell) FindPossibleValues(cell);
}

void Board::FindPossibleValues(int cell) {
    // A filled cell starts from 0 and so ends with no candidates; an empty one keeps the values
    // that all its units miss.
    Mask possible = _numbers[cell] == 0 ? _layout->Max(cell) : 0;
    for (const int unit : _layout->UnitsAt(cell)) possible &= _missing[unit];
    _possible[cell] = possible;
}

int BoardGrid::CountFilled() const {
    const auto first = _board._numbers.begin() + _layout.firstCell;
    return TotalElements() - static_cast<int>(std::count(first, first + TotalElements(), 0));
}

}  // namespace generator
