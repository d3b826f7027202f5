/*
 * Grades a level by letting the solver work on a board while a recorder turns its callbacks into a
 * Stats, from which the difficulty then follows. Texts are first made into boards, and each way in
 * ends at the overload that takes a board by reference. That one writes into its board.
 */
#include "tools/generator/grading/StatsCalculator.h"

#include <stdexcept>

#include "model/LevelDefinition.h"
#include "model/LevelFactory.h"
#include "model/SudokuGrid.h"

namespace generator {
namespace {

class Recorder final : public ISolvingObserver {
public:
    explicit Recorder(Stats& stats) : _stats(stats) {}
    void OnSteps(const Technique& technique, int steps) override { _stats.AddTechnique(technique, steps); }
    void OnGridChange() override { ++_stats.gridChanges; }

private:
    Stats& _stats;
};

}  // namespace

Stats StatsCalculator::CalculateStatsFor(const std::string& grid) const {
    return CalculateStatsForSafe(Board(model::SudokuGrid(grid)));
}

std::vector<IndexedStats> StatsCalculator::CalculateStats(const std::vector<std::string>& definitions) const {
    std::vector<IndexedStats> grades;
    for (const std::string& definition : definitions) {
        const int index = static_cast<int>(grades.size());
        const auto level = model::LevelFactory::DefinitionFromJson(definition);
        // Each earlier text has added one grade or ended the loop by throwing, so the size of the
        // list is the index of this text.
        if (!level) throw std::invalid_argument("the text " + std::to_string(index) + " is no level");
        grades.push_back({index, CalculateStatsForSafe(Board(level->Problem()))});
    }
    return grades;
}

Stats StatsCalculator::CalculateStatsFor(Board& board) const {
    Stats stats;
    stats.isSolvable = BoardGrid(board, 0).IsSolved();
    // If the first grid is already full, the solver is not run: no steps are recorded and the
    // difficulty stays 0.
    if (stats.isSolvable) return stats;
    Recorder recorder(stats);
    stats.isSolvable = _solver.Solve(board, nullptr, &recorder);
    stats.difficulty = CalculateDifficulty(stats);
    return stats;
}

// Early steps weigh most, since a level that opens easily feels easy. Going back and forth between grids is
// the hardest part of a level with several of them.
float StatsCalculator::CalculateDifficulty(const Stats& stats) const {
    if (stats.solutionOrder.empty()) return -1;
    float difficulty = 0;
    int step = 0;
    for (const Technique* technique : stats.solutionOrder) {
        // With a weight of 100 for each of three steps this gives 100 + 50 + 33.3. A technique
        // level without a weight makes at() throw.
        difficulty += _techniqueDifficulties.at(technique->Level()) / static_cast<float>(++step);
    }
    return difficulty + static_cast<float>(400 * stats.gridChanges);
}

}  // namespace generator
