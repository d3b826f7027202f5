/*
 * Reshuffles a level through one table that tells where the value of each cell goes. Mutate runs
 * through the list of mutations, leaves it to chance whether each is used and lets those that suit
 * the grid change the table in turn. Only then are the puzzle and its solution rewritten, both
 * through the same table, so that they still belong together.
 */
#include "tools/generator/mutations/SudokuMutator.h"

#include <numeric>

#include "tools/generator/mutations/RotorUtility.h"

namespace generator {
namespace {

using model::Point;

constexpr float Chance = 0.5f;

bool IsLucky(XORShift128& random) {
    return random.NextFloat() <= Chance;
}

// Where the value of each cell goes.
class Arrangement {
public:
    explicit Arrangement(const GridLayout& grid) : _grid(grid), _targets(grid.TotalElements()) {
        // At first each value stays where it is, so a run without any mutation changes nothing.
        std::iota(_targets.begin(), _targets.end(), 0);
    }

    const GridLayout& Grid() const { return _grid; }
    int operator[](int cell) const { return _targets[cell]; }

    template <class Move>
    void Apply(const Move& move) {
        // The loop overwrites entries that later cells still have to read, hence the copy.
        const std::vector<int> before = _targets;
        for (int cell = 0; cell < _grid.TotalElements(); ++cell) {
            // The move acts first and the earlier ones after it: if 0 and 1 were swapped before
            // and now 1 and 2 are, the value of cell 2 goes to 1 and from there to 0. A move must
            // send no two cells to the same place, or a value would be lost.
            _targets[cell] = before[_grid.GridToFlatIndex(move(_grid.FlatToGridIndex(cell)))];
        }
    }

    void SwapLines(UnitKind kind, int first, int second) {
        Apply([&](Point cell) {
            // Refers into the lambda's own copy of the cell, which is then returned with the
            // changed line.
            int& line = kind == UnitKind::Row ? cell.y : cell.x;
            line = line == first ? second : line == second ? first : line;
            return cell;
        });
    }

private:
    // Belongs to the layout of a board, which must outlive the table. Clearing and refilling the
    // board leaves its layout alone.
    const GridLayout& _grid;
    std::vector<int> _targets;
};

void ReflectMutation(Arrangement& arrangement, XORShift128& random) {
    const auto reflect = ReflectorUtility::GetReflector2D(IsLucky(random) ? 0 : 1);
    const int last = arrangement.Grid().Size() - 1;
    arrangement.Apply([&](Point cell) { return reflect(cell, {0, 0}, {last, last}); });
}

void RotateMutation(Arrangement& arrangement, XORShift128& random) {
    // Drawing 0, 1 or 2 gives 3, 2 or 1 quarter turns, the numbers that GetRotor accepts.
    const auto rotate = RotorUtility::GetRotor(3 - random.NextIntRange(0, 3));
    const int size = arrangement.Grid().Size();
    arrangement.Apply([&](Point cell) { return rotate(cell, {size, size}); });
}

// Lines belong together in bands of boxes: so many bands, each with so many lines.
struct Bands {
    // Boxes 3 wide and 2 high in a grid of size 6 make 3 bands of 2 rows, but 2 bands of 3
    // columns.
    Bands(const GridLayout& grid, UnitKind kind)
        : count(kind == UnitKind::Row ? grid.QuadSize().x : grid.QuadSize().y), lines(grid.Size() / count) {}

    // Must stay declared before lines, whose initial value is divided by it.
    int count;
    int lines;
};

template <UnitKind Kind>
void SwapLinesMutation(Arrangement& arrangement, XORShift128& random) {
    const auto [count, lines] = Bands(arrangement.Grid(), Kind);
    // Lines change places only within their band, so each box keeps its set of values in these
    // rows or columns.
    for (int first = 0; first < count * lines; first += lines) {
        if (!arrangement.Grid().pattern.empty()) {
            // The central lines hold the pattern.
            if (IsLucky(random)) arrangement.SwapLines(Kind, first, first + lines - 1);
            continue;
        }
        // Each line but the last may change places with a later one: of three lines, 0 with 1 or
        // 2, then 1 with 2.
        for (int i = 0; i < lines - 1; ++i) {
            if (IsLucky(random))
                arrangement.SwapLines(Kind, first + i, first + random.NextIntRange(i + 1, lines));
        }
    }
}

void SwapQuadLine(Arrangement& arrangement, XORShift128& random, UnitKind kind) {
    if (!IsLucky(random)) return;
    const auto [count, lines] = Bands(arrangement.Grid(), kind);
    for (int band = 0; band < count - 1; ++band) {
        if (!IsLucky(random)) continue;
        const int other = random.NextIntRange(band + 1, count);
        // Whole bands move with their lines in the same order: for bands 0 and 2 of three lines, 0
        // swaps with 6, 1 with 7 and 2 with 8.
        for (int i = 0; i < lines; ++i) arrangement.SwapLines(kind, band * lines + i, other * lines + i);
    }
}

void SwapQuadsMutation(Arrangement& arrangement, XORShift128& random) {
    SwapQuadLine(arrangement, random, UnitKind::Row);
    SwapQuadLine(arrangement, random, UnitKind::Column);
}

bool Always(const GridLayout&) {
    return true;
}
// A quarter turn makes a box 3 wide and 2 high into one 2 wide and 3 high, which would no longer
// fit the grid.
bool HasSquareQuads(const GridLayout& grid) {
    return grid.QuadSize().x == grid.QuadSize().y;
}
// Moving lines would break any other pattern.
bool MayMoveLines(const GridLayout& grid) {
    return grid.pattern.empty() || grid.pattern == "Central";
}

constexpr struct SudokuMutation {
    bool (*isApplicable)(const GridLayout& grid);
    void (*apply)(Arrangement& arrangement, XORShift128& random);
} Mutations[] = {
    {Always, ReflectMutation},
    {HasSquareQuads, RotateMutation},
    {MayMoveLines, SwapLinesMutation<UnitKind::Row>},
    {MayMoveLines, SwapLinesMutation<UnitKind::Column>},
    {MayMoveLines, SwapQuadsMutation},
};

void ApplyMutations(Board& board, const Arrangement& arrangement) {
    // Clear wipes the values, so they are read from a copy.
    const Board before = board;
    board.Clear();
    for (int cell = 0; cell < board.Shape().CellsCount(); ++cell) {
        // Empty cells are passed over, because SetValue with 0 would take away the candidates of
        // the target cell.
        if (before[cell] != 0) board.SetValue(arrangement[cell], before[cell]);
    }
}

}  // namespace

void SudokuMutator::Mutate(SudokuGenerationContext& context) {
    Arrangement arrangement(context.problem.Shape().Grids().front());
    for (const auto& [isApplicable, apply] : Mutations) {
        // Drawn before the check, so a mutation that does not suit the grid uses up a random
        // number too.
        const bool isLucky = IsLucky(context.random);
        if (isLucky && isApplicable(arrangement.Grid())) apply(arrangement, context.random);
    }
    ApplyMutations(context.problem, arrangement);
    ApplyMutations(context.solution, arrangement);
}

}  // namespace generator
