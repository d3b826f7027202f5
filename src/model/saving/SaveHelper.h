#pragma once

#include <string>
#include <string_view>

namespace model {
class SudokuGrid;
}

// Values as text, one character each: '0' for an empty cell, '1' to '9', then 'A' for 10 and so on.
namespace model::SaveHelper {

// Writes all cells of the grid, row by row.
std::string ToValuesString(const SudokuGrid& grid);

char BitsToChar(int mask);
std::string BitsToString(int mask);
// Throws for a character that stands for no value.
int CharToBits(char character);

// Writes a set of values, in ascending order.
std::string BitsToValuesString(int mask);
int ValuesStringToBits(std::string_view text);

}  // namespace model::SaveHelper
