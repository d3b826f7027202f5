/*
 * Thins out the givens of a puzzle, one grid after the other, directly in the board of the
 * context. For each grid a Digging walks once through the cells in the order that the settings
 * name. A given goes only if MayLose finds enough left in its units and of its digit, and TryDig
 * then shows on a copy that the puzzle still works. Grids share the board, so a later grid starts
 * from what the earlier ones left.
 */
#include "tools/generator/diggers/DefaultDigger.h"

#include <algorithm>
#include <bit>

namespace generator {
namespace {

// The work on one grid of the puzzle.
class Digging {
public:
    Digging(const TechniquesSolver& solver, SudokuGenerationContext& context, int index)
        : _solver(solver),
          _context(context),
          _search(context.problem.Shape()),
          _index(index),
          _grid(context.problem, index) {
        // A value is a mask with a single bit, and the position of that bit is the index of its
        // counter.
        for (int cell = 0; cell < _grid.TotalElements(); ++cell) {
            if (_grid[cell] != 0) ++_counters[std::countr_zero(_grid[cell])];
        }
    }

    void Dig() {
        const auto [fewest, most] = _context.settings.givensCount;
        // The upper end of the range is exclusive, hence the added 1. The target is a goal and no
        // promise: when too few cells may go, the grid keeps more givens.
        const int target = _context.random.NextIntRange(fewest, most + 1);
        int filled = _grid.CountFilled();
        if (filled <= target) return;
        for (const int cell :
             CellsInSequence(_context.settings.diggingSequence, _grid.Size(), _context.random)) {
            if (filled <= target) return;
            if (_grid[cell] == 0 || !MayLose(cell) || !TryDig(cell)) continue;
            // The counter has to change first, because the digit can no longer be read once the
            // cell is empty.
            --_counters[std::countr_zero(_grid[cell])];
            _grid.RemoveValue(cell);
            --filled;
        }
    }

private:
    // Rows, columns, boxes and digits keep the givens that the settings ask for.
    bool MayLose(int cell) const {
        const GeneratorSettings& settings = _context.settings;
        const auto [row, column, quad] = _grid.Shape().places[cell];
        // With 9 digits and at least 2 numbers in a unit the limit is 7. A row that lacks 7 digits
        // has just 2 givens left, so it may lose none.
        const int limit = _grid.Size() - settings.minNumbersInUnit;
        if (CountPossibleValuesInUnit(UnitKind::Row, row) >= limit ||
            CountPossibleValuesInUnit(UnitKind::Column, column) >= limit ||
            CountPossibleValuesInUnit(UnitKind::Quad, quad) >= limit) {
            return false;
        }
        const int count = _counters[std::countr_zero(_grid[cell])];
        if (settings.minNumberCount != 1 && count <= settings.minNumberCount) return false;
        // The last given of a digit may go only if the settings allow it and no other digit is
        // gone yet. Just the first Size() counters are looked at, as the unused ones are 0 and
        // would pass for absent digits.
        const bool someDigitAbsent = std::ranges::count(_counters, _counters + _grid.Size(), 0) != 0;
        return count > 1 || (settings.allowNumberCountZero && !someDigitAbsent);
    }

    int CountPossibleValuesInUnit(UnitKind kind, int number) const {
        const std::span<const Unit> units = _grid.UnitsOf(kind);
        if (!units.empty()) return std::popcount(_grid.PossibleValues(units[number]));
        // Without units of this kind there is no common mask, so the values still open to the
        // cells are merged: {1, 2} and {2, 3} count as 3.
        Mask possible = 0;
        for (const int cell : _grid.Shape().CellsOf(kind, number)) possible |= _grid.GetPossibleValues(cell);
        return std::popcount(possible);
    }

    bool TryDig(int cell) {
        const Mask value = _grid[cell];
        Board test = _context.problem;
        BoardGrid grid(test, _index);
        grid.RemoveValue(cell);
        // Every step of a person is forced, so a puzzle that they finish has one solution.
        if (!_context.settings.techniques.empty()) return _solver.Solve(test, nullptr);
        // The puzzle had one solution with this given, so a second one must have another value
        // here. If 2, 5 and 7 fit and the given is 5, only 2 and 7 need a search.
        const Mask alternatives = grid.GetPossibleValues(cell) & ~value;
        return CanDig(test, alternatives, grid.Shape().firstCell + cell);
    }

    // Returns whether none of the other values leads to a solution.
    bool CanDig(Board& test, Mask alternatives, int cell) {
        // Each round clears the lowest bit, and without alternatives the given can go at once. A
        // value left in the board on failure does no harm, as the board is TryDig's copy.
        for (; alternatives != 0; alternatives &= alternatives - 1) {
            test.SetValue(cell, Lowest(alternatives));
            if (_search.CanComplete(test)) return false;
            test.RemoveValue(cell);
        }
        return true;
    }

    const TechniquesSolver& _solver;
    SudokuGenerationContext& _context;
    CompletionSearch _search;
    int _index;
    BoardGrid _grid;
    int _counters[16] = {};
};

}  // namespace

void DefaultDigger::DigHoles(SudokuGenerationContext& context) const {
    for (int i = 0; i < context.problem.GridsCount(); ++i) Digging(_humanSolver, context, i).Dig();
}

}  // namespace generator
