#pragma once

#include <string>

namespace model {
class SudokuGrid;
}

// Draws grids and sets of values as text.
namespace generator::LoggingHelper {

// Appends the values of a mask, ascending, with spaces between them.
void AppendValues(std::string& text, int mask);
// Appends a line of so many minus signs.
void AppendHorizontalDivider(std::string& text, int count);

std::string ToGrid(const model::SudokuGrid& grid);
// Draws the puzzle and, beside it, its solution if there is one.
std::string AlignGrids(const model::SudokuGrid& problem, const model::SudokuGrid* solution);

// Returns one line of characters or, for overlapping grids, a line for each with its number and place.
std::string AllGridsToValuesString(const model::SudokuGrid& grid);

}  // namespace generator::LoggingHelper
