#pragma once

#include "tools/generator/PuzzleGenerationSettings.h"
#include "tools/generator/grading/StatsCalculator.h"

namespace generator {

// All packs of levels that the game brings along.
const std::vector<PuzzleGenerationSettings>& Recipes();
// Throws when there is none of that name.
const PuzzleGenerationSettings& FindRecipe(std::string_view name);

// What a step of each level counts for the difficulty of a puzzle.
const TechniqueWeights& TechniqueDifficulties();
const TechniquesCollection& AllTechniques();

}  // namespace generator
