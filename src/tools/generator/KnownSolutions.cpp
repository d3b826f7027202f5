#include "tools/generator/KnownSolutions.h"

#include <algorithm>

#include "tools/generator/mutations/RotorUtility.h"

namespace generator {
namespace {

using model::Point;

// One way to lay a square on itself: mirrored or not, then turned by quarters.
struct Placement {
    bool isMirrored;
    int turns;

    Point operator()(Point point, int size) const {
        if (isMirrored) point = ReflectorUtility::ReflectHorizontal(point, {}, {size - 1, size - 1});
        return turns == 0 ? point : RotorUtility::GetRotor(turns)(point, {size, size});
    }
};

// All cells in reading order, the digits renamed in the order in which they appear.
std::string Text(const Board& solution, const Placement& placement) {
    // Overlapping grids lie in one square that holds them all.
    ...
}

}  // namespace
