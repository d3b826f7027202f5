#pragma once

#include "tools/generator/PuzzleGenerationSettings.h"
#include "tools/generator/grading/StatsCalculator.h"

namespace generator {

// The result of checking a puzzle against a pack's recipe.
struct Grading {
    bool isMet = false;  // whether it belongs to the pack
    int closeness = 0;   // how many of the hard steps that the recipe asks for it has
    Stats stats;
};

// Checks puzzles against the recipe of a pack.
class LevelGrader {
public:
    explicit LevelGrader(const PuzzleGenerationSettings& recipe);

    Grading Grade(const Board& problem) const;

private:
    int FindCloseness(const Stats& stats) const;
    bool IsMet(const Board& problem, const Stats& stats) const;

    const PuzzleGenerationSettings& _recipe;
    StatsCalculator _calculator;
    TechniquesSolver _solverWithoutHardest;
};

}  // namespace generator
