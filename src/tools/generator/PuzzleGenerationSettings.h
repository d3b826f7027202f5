#pragma once

#include <string>

#include "tools/generator/GeneratorSettings.h"
#include "tools/generator/grading/StatsConstraints.h"
#include "tools/generator/grids/SudokuGridDefinition.h"

namespace generator {

// The recipe of a pack of levels.
struct PuzzleGenerationSettings {
    std::string name;  // also the path of the pack: "Daily/Hard/Central"
    int levelsCount;
    SudokuGridDefinition gridDefinition;
    GeneratorSettings settings;
    StatsConstraints stats;
    // The last ones of the techniques: a level belongs to the pack only when people get stuck without them.
    TechniquesCollection hardest;
    // Whether levels with more or fewer givens than wanted are dropped. The hardest ones keep as few as they
    // can.
    bool restrictGivens = true;
    // A board looks balanced when no row holds many more givens than another, and no column or box either.
    int mostDifference = 3;
    // The least number of subset steps that solving a level must take.
    int subsetsCount = 0;
};

}  // namespace generator
