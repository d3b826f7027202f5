#pragma once

#include <optional>

#include "tools/generator/PuzzleGenerationSettings.h"
#include "tools/generator/grading/StatsCalculator.h"

namespace generator {

// Decides whether a puzzle belongs to a pack.
class LevelGrader {
public:
    explicit LevelGrader(const PuzzleGenerationSettings& recipe);

    // How people solve it; none when it does not meet the recipe.
    std::optional<Stats> Grade(const Board& problem) const;

private:
    const PuzzleGenerationSettings& _recipe;
    StatsCalculator _calculator;
    TechniquesSolver _solverWithoutHardest;
};

}  // namespace generator
