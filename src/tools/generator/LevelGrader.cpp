#include "tools/generator/LevelGrader.h"

#include <algorithm>
#include <bit>
#include <ranges>

#include "tools/generator/Recipes.h"
#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

bool Contains(const TechniquesCollection& techniques, const Technique* technique) {
    return std::ranges::find(techniques, technique) != techniques.end();
}

TechniquesCollection Without(TechniquesCollection techniques, const TechniquesCollection& hardest) {
    std::erase_if(techniques, [&](const Technique* technique) { return Contains(hardest, technique); });
    return techniques;
}

// Between the emptiest and the fullest row, column or box.
int FindDifference(Board& problem) {
    int difference = 0;
    for (int i = 0; i < problem.GridsCount(); ++i) {
        const BoardGrid grid(problem, i);
        for (const UnitKind kind : {UnitKind::Row, UnitKind::Column, UnitKind::Quad}) {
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

LevelGrader::LevelGrader(const PuzzleGenerationSettings& recipe)
    : _recipe(recipe),
      _calculator(recipe.settings.techniques, TechniqueDifficulties()),
      _solverWithoutHardest(Without(recipe.settings.techniques, recipe.hardest)) {}

std::optional<Stats> LevelGrader::Grade(const Board& problem) const {
    if (!LooksRight(_recipe, problem)) return std::nullopt;
    Stats stats = _calculator.CalculateStatsFor(problem);
    const auto isSubset = [](const Technique* technique) { return Contains(Subsets, technique); };
    if (!_recipe.stats.IsMet(stats) ||
        std::ranges::count_if(stats.solutionOrder, isSubset) < _recipe.subsetsCount) {
        return std::nullopt;
    }
    // The hardest techniques may show up where another grid would have led on.
    Board board = problem;
    if (_solverWithoutHardest.Solve(board, nullptr)) return std::nullopt;
    return stats;
}

}  // namespace generator
