/*
 * Translates masks to characters and back, one value at a time or as whole sets. The set functions
 * apply BitsToChar and CharToBits to each value, so both directions share one alphabet, and a
 * change to one of the two needs the same change in the other.
 */
#include "model/saving/SaveHelper.h"

#include <fmt/format.h>
#include <stdexcept>

#include "model/BitOperations.h"
#include "model/SudokuGrid.h"

namespace model::SaveHelper {

std::string ToValuesString(const SudokuGrid& grid) {
    std::string text;
    text.reserve(grid.TotalElements());
    for (const int mask : grid.Numbers()) text += BitsToChar(mask);
    return text;
}

char BitsToChar(int mask) {
    const int value = BitOperations::ToValue(mask);
    // 9 gives '9', 10 gives 'A' and 12 gives 'C', from 'A' + 12 - 10.
    return static_cast<char>(value < 10 ? '0' + value : 'A' + value - 10);
}

std::string BitsToString(int mask) {
    return {BitsToChar(mask)};
}

int CharToBits(char character) {
    if (character >= '0' && character <= '9') return BitOperations::ToBits(character - '0');
    // 31 is the greatest value that has a mask.
    if (character >= 'A' && character <= 'A' + 21) return BitOperations::ToBits(character - 'A' + 10);
    // Small letters end up here too. The message shows the character's code, as the character
    // itself may not be printable.
    throw std::invalid_argument(fmt::format("character {} stands for no value", static_cast<int>(character)));
}

std::string BitsToValuesString(int mask) {
    std::string text;
    for (const int bit : BitsEnumerator(mask, 32)) text += BitsToChar(bit);
    return text;
}

int ValuesStringToBits(std::string_view text) {
    int mask = 0;
    // Order and repeats do not matter: "522" gives the same mask as "25", and an empty text gives
    // 0.
    for (const char character : text) mask |= CharToBits(character);
    return mask;
}

}  // namespace model::SaveHelper
