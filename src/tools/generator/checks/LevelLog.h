#pragma once

#include <string>
#include <string_view>
#include <vector>

#include "tools/generator/checks/LevelAssets.h"

namespace model {
class SudokuGrid;
}

// These solve levels and tell how it went. Each returns true when all is well. Without a logger only faults
// are reported.
namespace generator {

class ISolutionLogger;
class ISudokuSolver;

// Logs all there is to know about a level: its difficulty, how it looks, and how the solver solves it. The
// solution may be null.
bool SolveAndLogFullLevelInfo(ISolutionLogger* logger, std::string_view category, std::string_view name,
                              const ISudokuSolver& solver, const model::SudokuGrid& problem,
                              const model::SudokuGrid* solution);

// Solves and logs each level, and checks what the solver finds against the level's own solution. Texts that
// are no levels are skipped.
bool TestSolver(const std::vector<LevelAsset>& levels, const ISudokuSolver& solver, ISolutionLogger* logger,
                std::string_view category);

// Reports a puzzle that has no solution, or another one than this. Without one it reports any second
// solution.
bool TestSingleSolution(std::string_view name, const model::SudokuGrid& problem,
                        const model::SudokuGrid* solution);
bool TestMultipleSolutions(const std::vector<LevelAsset>& levels);

}  // namespace generator
