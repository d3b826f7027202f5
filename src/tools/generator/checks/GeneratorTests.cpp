/*
 * Compares solutions under turns and checks that a puzzle has no completion but the given one. The
 * comparison takes the values as they are, so grids with renamed digits count as different. The
 * check for other completions works on the caller's board and fills it in as it goes.
 */
#include "tools/generator/checks/GeneratorTests.h"

#include <algorithm>
#include <ranges>

#include "tools/generator/mutations/RotorUtility.h"
#include "tools/generator/solver/BruteforceSolver.h"
#include "tools/generator/solver/CompletionSearch.h"

namespace generator::GeneratorTests {

bool IsRotated(const Board& tested, const Board& reference) {
    const GridLayout& grid = reference.Shape().Grids().front();
    const int size = grid.Size();
    if (tested.Shape().Grids().front().Size() != size) return false;
    return std::ranges::any_of(std::views::iota(0, 4), [&](int turns) {
        for (int cell = 0; cell < grid.TotalElements(); ++cell) {
            model::Point place = grid.FlatToGridIndex(cell);
            if (turns != 0) place = RotorUtility::GetRotor(turns)(place, {size, size});
            if (tested[grid.GridToFlatIndex(place)] != reference[cell]) return false;
        }
        return true;
    });
}

bool IsRotated(const Board& tested, std::span<const Board> references) {
    return std::ranges::any_of(references,
                               [&](const Board& reference) { return IsRotated(tested, reference); });
}

// Any other solution is found at the first cell in which it differs.
bool HasMultipleSolutions(Board& puzzle, const Board& solution) {
    const int cellsCount = puzzle.Shape().CellsCount();
    // Nearly all puzzles are sound, and one search shows that much sooner than one for each candidate.
    CompletionSearch search(puzzle.Shape());
    // Counting to 2 is enough to tell one completion from several. The single one must also equal
    // the given solution; then the loop below has no candidates to try and merely fills in the
    // solution.
    bool isSound = search.CountSolutions(puzzle, 2) == 1;
    for (int cell = 0; isSound && cell < cellsCount; ++cell)
        isSound = search.Solution()[cell] == solution[cell];

    for (int cell = 0; cell < cellsCount; ++cell) {
        if (puzzle[cell] != 0 || solution[cell] == 0) continue;
        const unsigned others = isSound ? 0 : puzzle.GetPossibleValues(cell) & ~solution[cell];
        // Each candidate is one bit, and values & (values - 1) clears the lowest: 0b0110 tries
        // 0b0010, then 0b0100.
        for (unsigned values = others; values != 0; values &= values - 1) {
            puzzle.SetValue(cell, Lowest(static_cast<Mask>(values)));
            if (BruteforceSolver().Solve(puzzle)) return true;
            // This relies on a failed search leaving the board as it was given.
            puzzle.RemoveValue(cell);
        }
        puzzle.SetValue(cell, solution[cell]);
    }
    return false;
}

}  // namespace generator::GeneratorTests
