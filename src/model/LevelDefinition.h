#pragma once

#include <memory>
#include <string>

#include "model/SudokuGrid.h"

namespace model {

// A puzzle as it was made: what is given and what is right, each with all its overlapping grids.
class LevelDefinition {
public:
    LevelDefinition(std::unique_ptr<SudokuGrid> problem, std::unique_ptr<SudokuGrid> solution)
        : _problem(std::move(problem)), _solution(std::move(solution)) {}

    const SudokuGrid& Problem() const { return *_problem; }
    const SudokuGrid& Solution() const { return *_solution; }
    int Size() const { return _problem->Size(); }
    Point QuadSize() const { return _problem->QuadSize(); }

    // The version of the set of levels that the puzzle came from.
    std::string version = "0";

private:
    std::unique_ptr<SudokuGrid> _problem;
    std::unique_ptr<SudokuGrid> _solution;
};

}  // namespace model
