/*
 * Decides from a level's stats and the spread of its givens whether it fits a recipe. All
 * conditions must hold: the limits on the stats, rows, columns and boxes that are filled evenly
 * enough, at least one use of a hardest technique, and enough subsets.
 */
#include "tools/generator/PuzzleGenerationSettings.h"

#include <algorithm>
#include <bit>
#include <numeric>
#include <ranges>

#include "tools/generator/solver/Techniques.h"

namespace generator {
namespace {

// An empty collection gives 0, so a recipe that names no hardest techniques accepts no level in
// IsMet.
int CountUsages(const Stats& stats, const TechniquesCollection& techniques) {
    return std::accumulate(
        techniques.begin(), techniques.end(), 0,
        [&](int count, const Technique* technique) { return count + stats.GetUsagesFor(*technique); });
}

int FindDifference(Board problem) {
    int difference = 0;
    for (int i = 0; i < problem.GridsCount(); ++i) {
        const BoardGrid grid(problem, i);
        for (const UnitKind kind : {UnitKind::Row, UnitKind::Column, UnitKind::Quad}) {
            // These are counts of missing digits, whose difference equals that of the givens.
            const auto [fewest, most] =
                std::ranges::minmax(grid.UnitsOf(kind) | std::views::transform([&](const Unit& unit) {
                                        return std::popcount(grid.PossibleValues(unit));
                                    }));
            difference = std::max(difference, most - fewest);
        }
    }
    return difference;
}

}  // namespace

bool PuzzleGenerationSettings::IsMet(const Board& problem, const Stats& levelStats) const {
    // A solver turns to the last techniques only where all others are stuck.
    return stats.IsMet(levelStats) && FindDifference(problem) <= mostDifference &&
           CountUsages(levelStats, hardest) > 0 && CountUsages(levelStats, Subsets) >= subsetsCount;
}

}  // namespace generator
