/*
 * Rejects shapes and masks that the index and bit arithmetic of a grid cannot handle.
 */
#include "model/SudokuIndicesConversion.h"

#include <fmt/format.h>
#include <stdexcept>

namespace model {

SudokuIndicesConversion::SudokuIndicesConversion(int size, Point quadSize)
    : _size(size), _quadSize(quadSize) {
    // A box side of 0 would make the box lookups divide by zero.
    if (size < 1 || size > 31 || quadSize.x < 1 || quadSize.y < 1) {
        throw std::invalid_argument(
            fmt::format("no grid has {0} x {0} cells and boxes of {1} x {2}", size, quadSize.x, quadSize.y));
    }
}

int SudokuIndicesConversion::Checked(int mask) const {
    // A side of 9 allows the bits of 0x1ff, so 0x200 throws, while 0, an empty cell, passes.
    if ((mask & ~Max()) == 0) return mask;
    throw std::invalid_argument(fmt::format("{:#x} holds more than the values of a grid of {}", mask, _size));
}

}  // namespace model
