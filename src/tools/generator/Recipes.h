#pragma once

#include "tools/generator/PuzzleGenerationSettings.h"
#include "tools/generator/grading/StatsCalculator.h"

namespace generator {

// Returns all packs of levels that the game brings along.
const std::vector<PuzzleGenerationSettings>& Recipes();
// Throws if there is no recipe of that name.
const PuzzleGenerationSettings& FindRecipe(std::string_view name);

// Returns how much a step of each technique level adds to the difficulty of a puzzle.
const TechniqueWeights& TechniqueDifficulties();
const TechniquesCollection& AllTechniques();

}  // namespace generator
