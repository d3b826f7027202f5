/*
 * Measures a puzzle against the recipe of a pack. The calculator counts which techniques solving
 * it takes, and from these stats come a verdict and a closeness. The verdict also looks at the
 * givens and demands that a second solver, which lacks the hardest techniques, gets stuck. The
 * closeness lets a search that alters a puzzle step by step tell which of two unfit puzzles is
 * nearer to the recipe.
 */
#include "tools/generator/LevelGrader.h"

#include <algorithm>
#include <bit>
#include <ranges>

#include "tools/generator/Recipes.h"
#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

// Thins out its own copy of the list, so the recipe keeps all its techniques.
TechniquesCollection Without(TechniquesCollection techniques, const TechniquesCollection& hardest) {
    std::erase_if(techniques, [&](const Technique* technique) {
        return std::ranges::find(hardest, technique) != hardest.end();
    });
    return techniques;
}

// Returns the difference in givens between the emptiest and the fullest row, column or box.
int FindDifference(Board& problem) {
    int difference = 0;
    for (int i = 0; i < problem.GridsCount(); ++i) {
        const BoardGrid grid(problem, i);
        for (const UnitKind kind : {UnitKind::Row, UnitKind::Column, UnitKind::Quad}) {
            // Counts the digits still missing, which differ as much as the givens do: units with 2
            // and 6 givens lack 7 and 3 digits, and both ways the difference is 4.
            const auto [fewest, most] =
                std::ranges::minmax(grid.UnitsOf(kind) | std::views::transform([&](const Unit& unit) {
                                        return std::popcount(grid.PossibleValues(unit));
                                    }));
            difference = std::max(difference, most - fewest);
        }
    }
    return difference;
}

bool LooksRight(const PuzzleGenerationSettings& recipe, Board problem) {
    const auto [fewest, most] = recipe.settings.givensCount;
    const int givens = BoardGrid(problem, 0).CountFilled();
    if (recipe.restrictGivens && (givens < fewest || givens > most)) return false;
    return FindDifference(problem) <= recipe.mostDifference;
}

}  // namespace

// Only a reference to the recipe is kept, so the recipe must outlive the grader.
LevelGrader::LevelGrader(const PuzzleGenerationSettings& recipe)
    : _recipe(recipe),
      _calculator(recipe.settings.techniques, TechniqueDifficulties()),
      _solverWithoutHardest(Without(recipe.settings.techniques, recipe.hardest)) {}

Grading LevelGrader::Grade(const Board& problem) const {
    Stats stats = _calculator.CalculateStatsForSafe(problem);
    return {IsMet(problem, stats), FindCloseness(stats), stats};
}

// Usages beyond what is wanted add nothing. If 2 hardest and 3 subsets are wanted, 1 hardest and 5
// subsets give 10 * 1 + 3 = 13, while 2 hardest and no subsets give 20.
int LevelGrader::FindCloseness(const Stats& stats) const {
    constexpr int HardestWeight = 10;  // the hardest techniques are much rarer than subsets
    const int wantedHardest = std::max(1, _recipe.stats.expertTechniquesCount.min);
    return HardestWeight * std::min(stats.GetUsagesFor(_recipe.hardest), wantedHardest) +
           std::min(stats.GetUsagesFor(Subsets), _recipe.subsetsCount);
}

bool LevelGrader::IsMet(const Board& problem, const Stats& stats) const {
    if (!_recipe.stats.IsMet(stats) || stats.GetUsagesFor(Subsets) < _recipe.subsetsCount ||
        !LooksRight(_recipe, problem)) {
        return false;
    }
    // The hardest techniques may show up where another grid would have led on.
    Board board = problem;
    // Solving fills the board, hence the copy. This costliest check comes last, after the stats
    // and the look of the puzzle have passed.
    return !_solverWithoutHardest.Solve(board, nullptr);
}

}  // namespace generator
