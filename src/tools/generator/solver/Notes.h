#pragma once

#include <vector>

#include "tools/generator/solver/Board.h"

namespace generator {

class ISolutionLogger;
class Technique;

// One grid while it is being solved, with the candidates that are noted in its cells. Eliminations live in
// the notes alone: the grid knows only what its filled cells rule out.
class Notes {
public:
    Notes(const BoardGrid& grid, ISolutionLogger* logger);

    BoardGrid& Grid() { return _grid; }
    const BoardGrid& Grid() const { return _grid; }
    // Returns the logger of the steps, or null.
    ISolutionLogger* Logger() const { return _logger; }

    Mask operator[](int cell) const { return _values[cell]; }
    // Takes values out of a cell's notes, and returns true if it held one of them.
    bool Remove(int cell, Mask values) {
        if (!(_values[cell] & values)) return false;
        _values[cell] &= ~values;
        _changedUnits |= _grid.Shape().unitsAt[cell];
        return true;
    }
    // Empties the cell's notes and takes the value out of those of the same row, column and box. Patterns and
    // overlapping grids catch up when the solver comes back to this grid.
    void SetValue(int cell, Mask value);
    // Writes the value into the grid, too.
    void Place(int cell, Mask value) {
        _grid.SetValue(cell, value);
        SetValue(cell, value);
    }

    // Returns whether the technique makes progress in one of the units, in their order. It is not asked again
    // about a unit in which it found nothing until the notes there change; that takes more than half of the
    // solver's work away. So what it finds may depend on the notes of the unit alone, and on others only in
    // that fewer notes there never give it more to do.
    template <class TryApply>
    bool AnyUnit(const Technique& technique, std::span<const Unit> units, TryApply tryApply) {
        std::uint64_t& unseen = UnitsUnseenBy(technique);
        for (const Unit& unit : units) {
            const std::uint64_t bit = std::uint64_t{1} << (&unit - _grid.Units().data());
            if (!(unseen & bit)) continue;
            if (tryApply(unit)) return true;
            unseen &= ~bit;
        }
        return false;
    }

    // Removes the notes that values set meanwhile from outside have made impossible.
    void RemoveImpossibleNotes();
    // Takes over the notes of the same grid on another board.
    void CopyFrom(const Notes& other);

private:
    // Returns a set of units as bits, by their place in the grid's list.
    std::uint64_t& UnitsUnseenBy(const Technique& technique);

    struct Unseen {
        const Technique* technique;
        std::uint64_t units;
    };

    BoardGrid _grid;
    ISolutionLogger* _logger;
    std::vector<Mask> _values;
    std::vector<Unseen> _unseen;
    std::uint64_t _changedUnits = 0;
};

}  // namespace generator
