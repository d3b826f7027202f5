#include "model/SudokuIndicesConversion.h"

#include <fmt/format.h>
#include <stdexcept>

namespace model {

SudokuIndicesConversion::SudokuIndicesConversion(int size, Point quadSize)
    : _size(size), _quadSize(quadSize) {
    if (size < 1 || size > 31 || quadSize.x < 1 || quadSize.y < 1) {
        throw std::invalid_argument(
            fmt::format("no grid has {0} x {0} cells and boxes of {1} x {2}", size, quadSize.x, quadSize.y));
    }
}

}  // namespace model
