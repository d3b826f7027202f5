#pragma once

#include "tools/generator/solver/SudokuSolver.h"

namespace generator {

// Fills a board without asking how a person would. Of several solutions it finds the first one: cell by cell,
// with the smallest value that leads to a solution. A board without any stays as it was.
class BruteforceSolver final : public ISudokuSolver {
public:
    bool Solve(Board& board, ISolutionLogger* logger = nullptr) const override;
};

}  // namespace generator
