#pragma once

#include "model/constraints/SudokuUnit.h"

namespace model {

// The shapes of the extra unit that some 9 x 9 puzzles have.
enum class PatternType { Asterisk, Diagonal, Central, Girandola };

class PatternConstraint final : public SudokuUnit {
public:
    PatternConstraint(SudokuGrid& grid, std::string_view name, UnitIndices indices);

    std::string_view Name() const override { return _name; }
    bool IsInPattern(int cell) const { return Contains(cell); }
    std::unique_ptr<SudokuUnit> CopyTo(SudokuGrid& grid) const override;

private:
    std::string_view _name;  // a literal of the pattern table
};

// Adds the unit of the pattern, or nothing when no 9 x 9 puzzle has such a pattern.
SudokuGrid& AddPatternConstraint(SudokuGrid& grid, std::string_view name);
bool IsValidPatternName(std::string_view name);

}  // namespace model
