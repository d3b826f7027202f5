#pragma once

#include "tools/generator/SudokuGenerationContext.h"

namespace generator::SudokuMutator {

// Mirrors, turns and reorders a level at random: it stays as hard as it was but looks like another one. It
// works only for puzzles of one grid.
void Mutate(SudokuGenerationContext& context);

}  // namespace generator::SudokuMutator
