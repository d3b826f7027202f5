#pragma once

#include "tools/generator/GeneratorSettings.h"
#include "tools/generator/XORShift128.h"
#include "tools/generator/solver/Board.h"

namespace generator {

// What the making of one level carries from step to step.
struct SudokuGenerationContext {
    const GeneratorSettings& settings;
    XORShift128& random;
    Board solution;
    Board problem;  // the givens
};

}  // namespace generator
