/*
 * Puts a level through a fixed chain of tests and returns the text of the first that fails. Three
 * things last from level to level: the known solutions, the technique counts and the stats of the
 * level before. Only a level that passes all tests changes them, so a faulty one has no effect on
 * how the next is judged.
 */
#include "tools/generator/checks/PackChecker.h"

#include <algorithm>
#include <set>

#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "tools/generator/grading/StatsComparer.h"

namespace generator {
namespace {

bool AreAlike(const Layout& a, const Layout& b) {
    return std::ranges::equal(a.Grids(), b.Grids(), [](const GridLayout& x, const GridLayout& y) {
        return x.Size() == y.Size() && x.QuadSize() == y.QuadSize() && x.offset == y.offset &&
               std::ranges::equal(x.units, y.units, {}, &Unit::cells, &Unit::cells);
    });
}

}  // namespace

PackChecker::PackChecker(const PuzzleGenerationSettings& recipe, KnownSolutions& knownSolutions)
    : _knownSolutions(knownSolutions),
      _empty(*recipe.gridDefinition.Create()),
      _search(_empty.Shape()),
      _grader(recipe) {
    // The first level has no predecessor and is compared with these otherwise default stats.
    _before.isSolvable = true;
}

std::string PackChecker::FindFault(std::string_view definition) {
    const std::shared_ptr<model::LevelDefinition> level = model::LevelFactory::DefinitionFromJson(definition);
    if (!level) return "is no level";
    return FindFault(Board(level->Problem()), Board(level->Solution()));
}

std::string PackChecker::FindFault(const Board& problem, const Board& solution) {
    // The search was built for the shape of the recipe's grid, so other shapes must be turned away
    // before it runs.
    if (!AreAlike(problem.Shape(), _empty.Shape())) return "is another kind of puzzle";
    // Counting up to 2 is enough to tell none, one and several apart. The loop below then reads
    // the one solution that this search found.
    if (_search.CountSolutions(problem, 2) != 1) return "does not have one solution";
    for (int cell = 0; cell < problem.Shape().CellsCount(); ++cell) {
        if (solution[cell] != _search.Solution()[cell]) return "has another solution than the one it names";
    }
    Grading grading = _grader.Grade(problem);
    if (!grading.isMet) return "does not meet its recipe";
    const std::vector<const Technique*>& steps = grading.stats.solutionOrder;
    if (StatsComparer::CompareStats(grading.stats, _before) < 0) return "is easier than the one before";
    // Add also stores the solution, so it has to be the last test. Earlier, it would leave behind
    // solutions of levels that fail later on.
    if (!_knownSolutions.Add(solution)) return "is a copy of another one";

    // The set counts a technique once per level, however many steps use it. The steps refer into
    // the stats, so this must be done before those are moved away.
    for (const Technique* technique : std::set(steps.begin(), steps.end())) {
        ++_usedTechniques[technique];
    }
    _before = std::move(grading.stats);
    return {};
}

}  // namespace generator
