#pragma once

#include <string_view>

namespace model {
class SudokuGrid;
}

namespace generator {

class ISolutionLogger;
class ISudokuSolver;

// Logs all there is to know about a level: its difficulty, how it looks, and how the solver solves it. The
// solution may be none. True when the solver succeeds.
bool SolveAndLogFullLevelInfo(ISolutionLogger& logger, std::string_view category, std::string_view name,
                              const ISudokuSolver& solver, const model::SudokuGrid& problem,
                              const model::SudokuGrid* solution);

}  // namespace generator
