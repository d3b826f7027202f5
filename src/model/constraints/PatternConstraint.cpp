/*
 * Keeps the table of extra units and adds one to a grid by name. Both the name check and
 * `AddPatternConstraint` look the name up with `FindPattern`, which accepts two spellings and
 * compares them exactly.
 */
#include "model/constraints/PatternConstraint.h"

#include <algorithm>
#include <array>

#include "model/SudokuGrid.h"

namespace model {
namespace {

struct Pattern {
    std::string_view name;
    std::string_view otherSpelling;
    std::array<int, 9> cells;
};

// The cells are numbered row by row on a 9 x 9 grid, counting from 0: 13 is row 1, column 4.
constexpr std::array<Pattern, 4> Patterns = {{
    {"Asterisk", "Asterix", {13, 20, 24, 37, 40, 43, 56, 60, 67}},
    {"Central", "Central", {10, 13, 16, 37, 40, 43, 64, 67, 70}},
    {"Diagonal", "Diagonal", {0, 8, 20, 24, 40, 56, 60, 72, 80}},
    {"Girandola", "Girandole", {0, 8, 13, 37, 40, 43, 67, 72, 80}},
}};

const Pattern* FindPattern(std::string_view name) {
    const auto* found = std::ranges::find_if(Patterns, [&](const Pattern& pattern) {
        return name == pattern.name || name == pattern.otherSpelling;
    });
    return found == Patterns.end() ? nullptr : found;
}

}  // namespace

PatternConstraint::PatternConstraint(SudokuGrid& grid, std::string_view name, UnitIndices indices)
    : SudokuUnit(grid, 0, std::move(indices)), _name(name) {}

std::unique_ptr<SudokuUnit> PatternConstraint::CopyTo(SudokuGrid& grid) const {
    return std::make_unique<PatternConstraint>(grid, _name, Indices());
}

SudokuGrid& AddPatternConstraint(SudokuGrid& grid, std::string_view name) {
    const Pattern* pattern = FindPattern(name);
    // On a grid of another side the same numbers would name other places.
    if (!pattern || grid.Size() != 9) return grid;
    auto cells = std::make_shared<std::vector<int>>(pattern->cells.begin(), pattern->cells.end());
    // Passes the table's name, not the caller's: the unit stores only a view, which must outlive
    // it. "Asterix" thus becomes "Asterisk".
    return grid.AddConstraint(std::make_unique<PatternConstraint>(grid, pattern->name, std::move(cells)));
}

bool IsValidPatternName(std::string_view name) {
    return FindPattern(name);
}

}  // namespace model
