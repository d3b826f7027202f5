#pragma once

#include <map>

#include "tools/generator/grading/Stats.h"
#include "tools/generator/solver/TechniquesSolver.h"

namespace generator {

using TechniqueWeights = std::map<TechniqueLevel, float>;

// Grades levels by solving them the way a person would. Any number of threads may share one.
class StatsCalculator {
public:
    StatsCalculator(TechniquesCollection techniques, TechniqueWeights techniqueDifficulties)
        : _solver(std::move(techniques)), _techniqueDifficulties(std::move(techniqueDifficulties)) {}

    // Takes a copy, as solving fills the board.
    Stats CalculateStatsFor(Board board) const;

private:
    float CalculateDifficulty(const Stats& stats) const;

    TechniquesSolver _solver;
    TechniqueWeights _techniqueDifficulties;
};

}  // namespace generator
