#pragma once

#include <map>
#include <string>
#include <vector>

#include "tools/generator/grading/Stats.h"
#include "tools/generator/solver/TechniquesSolver.h"

namespace generator {

using TechniqueWeights = std::map<TechniqueLevel, float>;

// The grade of the level at one place of a list.
struct IndexedStats {
    int index;
    Stats stats;
};

// Grades levels by solving them the way a person would. Any number of threads may share one.
class StatsCalculator {
public:
    StatsCalculator(TechniquesCollection techniques, TechniqueWeights techniqueDifficulties)
        : _solver(std::move(techniques)), _techniqueDifficulties(std::move(techniqueDifficulties)) {}

    // Fills the board as far as the techniques get.
    Stats CalculateStatsFor(Board& board) const;
    // Grades a copy and leaves the board unchanged.
    Stats CalculateStatsForSafe(Board board) const { return CalculateStatsFor(board); }
    // Takes the characters of a grid.
    Stats CalculateStatsFor(const std::string& grid) const;
    // Grades level definitions, and throws for a text that is no level.
    std::vector<IndexedStats> CalculateStats(const std::vector<std::string>& definitions) const;

private:
    float CalculateDifficulty(const Stats& stats) const;

    TechniquesSolver _solver;
    TechniqueWeights _techniqueDifficulties;
};

}  // namespace generator
