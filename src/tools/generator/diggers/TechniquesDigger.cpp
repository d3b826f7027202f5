#include "tools/generator/diggers/TechniquesDigger.h"

#include <algorithm>
#include <bit>

namespace generator {
namespace {

// The work on one grid of the puzzle.
class UnitDigging {
public:
    UnitDigging(const TechniquesSolver& solver, SudokuGenerationContext& context, int index)
        : _solver(solver),
          _context(context),
          _index(index),
          _grid(context.problem, index),
          _solution(context.solution, index) {
        const GeneratorSettings& settings = context.settings;
        if (settings.minNumberCount <= 1 && settings.allowNumberCountZero) {
            _zeroDigit = static_cast<Mask>(1u << context.random.NextIntRange(0, _grid.Size()));
        }
    }

    void FillUnits(UnitKind kind) {
        for (const Unit& unit : _grid.UnitsOf(kind)) FillUnit(unit);
    }

    // Gives cells until the solver can do without more, and then up to the number wanted.
    void FillRemaining() {
        const auto [fewest, most] = _context.settings.givensCount;
        const int target = _context.random.NextIntRange(fewest, most + 1);
        int givens = _grid.CountFilled();
        Solving solving(_context.problem);
        _solver.Continue(solving);
        while (!BoardGrid(solving.board, _index).IsSolved()) {
            const int cell = GetMaxGainIndex(solving);
            if (cell < 0) return;
            _grid.SetValue(cell, _solution[cell]);
            ++givens;
        }
        FillTillTargetGivens(target - givens);
    }

private:
    // Always gives the digit that has the fewest givens so far, of those that the unit still lacks.
    void FillUnit(const Unit& unit) {
        const int limit = _grid.Size() - _context.settings.minNumbersInUnit;
        while (std::popcount(_grid.PossibleValues(unit)) > limit) {
            const Mask digit = GetMinNumber(_grid.PossibleValues(unit) & ~_zeroDigit);
            if (digit == 0) return;
            ++_counters[std::countr_zero(digit)];
            for (const int cell : unit.cells) {
                if (_solution[cell] == digit) _grid.SetValue(cell, digit);
            }
        }
    }

    Mask GetMinNumber(Mask digits) const {
        Mask best = Lowest(digits);
        for (; digits != 0; digits &= digits - 1) {
            if (_counters[std::countr_zero(digits)] < _counters[std::countr_zero(best)])
                best = Lowest(digits);
        }
        return best;
    }

    // Returns the given after which the solver fills the most cells, or -1 if there is none. The solver has
    // then gone on with that given.
    int GetMaxGainIndex(Solving& solving) const {
        int best = -1;
        int mostFilled = 0;
        const Solving stuck = solving;
        Solving attempt = stuck;
        for (int cell = 0; cell < _grid.TotalElements() && mostFilled < _grid.TotalElements(); ++cell) {
            BoardGrid grid(attempt.board, _index);
            if (grid[cell] != 0 || _solution[cell] == _zeroDigit) continue;
            grid.SetValue(cell, _solution[cell]);
            _solver.Continue(attempt);
            if (grid.CountFilled() > mostFilled) {
                best = cell;
                mostFilled = grid.CountFilled();
                solving = attempt;
            }
            attempt = stuck;
        }
        return best;
    }

    // Adds givens where the rows, columns and boxes have the fewest givens, so that the board looks balanced.
    void FillTillTargetGivens(int count) {
        std::vector<int> cells = CellsInSequence(DiggingSequenceType::SkipOne, _grid.Size(), _context.random);
        std::erase_if(cells, [&](int cell) { return _grid[cell] != 0 || _solution[cell] == _zeroDigit; });
        for (; count > 0 && !cells.empty(); --count) {
            const auto next =
                std::ranges::max_element(cells, {}, [&](int cell) { return CountMissing(cell); });
            _grid.SetValue(*next, _solution[*next]);
            cells.erase(next);
        }
    }

    int CountMissing(int cell) const {
        int missing = 0;
        const auto [row, column, quad] = _grid.Shape().places[cell];
        for (const auto& [kind, number] : {std::pair(UnitKind::Row, row), std::pair(UnitKind::Column, column),
                                           std::pair(UnitKind::Quad, quad)}) {
            for (const int other : _grid.Shape().CellsOf(kind, number)) missing += _grid[other] == 0;
        }
        return missing;
    }

    const TechniquesSolver& _solver;
    SudokuGenerationContext& _context;
    int _index;
    BoardGrid _grid;
    BoardGrid _solution;
    int _counters[16] = {};
    Mask _zeroDigit = 0;  // no given shows it
};

}  // namespace

void TechniquesDigger::DigHoles(SudokuGenerationContext& context) const {
    for (int i = 0; i < context.problem.GridsCount(); ++i) {
        UnitDigging digging(_solver, context, i);
        digging.FillUnits(UnitKind::Row);
        digging.FillUnits(UnitKind::Column);
        digging.FillUnits(UnitKind::Quad);
        digging.FillRemaining();
    }
}

}  // namespace generator
