/*
 * Keeps the candidate notes of one grid, and gathers the units touched by removals in one set that
 * reaches the techniques only when one of them next asks for its units.
 */
#include "tools/generator/solver/Notes.h"

#include <algorithm>

namespace generator {

Notes::Notes(const BoardGrid& grid, ISolutionLogger* logger)
    : _grid(grid),
      _logger(logger),
      _values(grid.PossibleValues(), grid.PossibleValues() + grid.TotalElements()) {}

void Notes::SetValue(int cell, Mask value) {
    // Remove also marks the units of each cell that loses the value, so techniques look there
    // again.
    for (const int other : _grid.Shape().around[cell]) Remove(other, value);
    Remove(cell, _values[cell]);
}

void Notes::RemoveImpossibleNotes() {
    for (int cell = 0; cell < _grid.TotalElements(); ++cell) Remove(cell, ~_grid.GetPossibleValues(cell));
}

void Notes::CopyFrom(const Notes& other) {
    _values = other._values;
    _unseen = other._unseen;
    _changedUnits = other._changedUnits;
}

std::uint64_t& Notes::UnitsUnseenBy(const Technique& technique) {
    // Every known technique gets the changes before the set is cleared, or the others would miss
    // them.
    for (Unseen& unseen : _unseen) unseen.units |= _changedUnits;
    _changedUnits = 0;
    const auto known = std::ranges::find(_unseen, &technique, &Unseen::technique);
    if (known != _unseen.end()) return known->units;
    // A new technique starts with all bits set, so it looks at each unit once.
    return _unseen.emplace_back(&technique, ~std::uint64_t{0}).units;
}

}  // namespace generator
