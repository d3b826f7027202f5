#pragma once

#include "tools/generator/solver/Board.h"

namespace generator {

class ISolutionLogger;

class ISudokuSolver {
public:
    virtual ~ISudokuSolver() = default;
    // Fills the board as far as the solver gets, and returns true if no cell is left. The logger may be null.
    virtual bool Solve(Board& board, ISolutionLogger* logger) const = 0;
};

}  // namespace generator
