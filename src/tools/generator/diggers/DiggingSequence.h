#pragma once

#include <vector>

namespace generator {

class XORShift128;

// The order in which a digger visits the cells of a grid.
enum class DiggingSequenceType {
    Random,
    SkipOne,          // every second cell along the rows, there and back, then the cells between them
    WanderingAlongS,  // along the rows, there and back
    Consecutive,
};

std::vector<int> CellsInSequence(DiggingSequenceType type, int gridSize, XORShift128& random);

}  // namespace generator
