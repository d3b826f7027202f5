#pragma once

#include "tools/generator/solver/Board.h"

namespace generator {

class XORShift128;

// Makes the complete solutions that puzzles are dug from: fills an empty board at random so that all its
// grids agree.
Board GenerateBitGrid(const Board& empty, XORShift128& random);

}  // namespace generator
