#pragma once

#include <span>

#include "tools/generator/solver/Board.h"

namespace generator::GeneratorTests {

// Returns whether the first grid of the board is that of the reference, as it is or after a turn.
bool IsRotated(const Board& tested, const Board& reference);
bool IsRotated(const Board& tested, std::span<const Board> references);

// Returns whether the puzzle can be completed in another way than the solution says. Afterwards it holds that
// other way, or else the solution.
bool HasMultipleSolutions(Board& puzzle, const Board& solution);

}  // namespace generator::GeneratorTests
