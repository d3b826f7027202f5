/*
 * Maps a cell to its place after a turn or a mirroring, and picks the function for it by number.
 */
#include "tools/generator/mutations/RotorUtility.h"

#include <stdexcept>

namespace generator {

using model::Point;

Point RotorUtility::Rotate90(Point point, Point max) {
    // In a square of 9, (0, 0) goes to (8, 0) and (8, 0) to (8, 8).
    return {max.x - 1 - point.y, point.x};
}

Point RotorUtility::Rotate180(Point point, Point max) {
    return {max.x - 1 - point.x, max.y - 1 - point.y};
}

Point RotorUtility::Rotate270(Point point, Point max) {
    // Undoes Rotate90: (8, 0) goes back to (0, 0). Both swap the coordinates, so max.x and max.y
    // must be equal.
    return {point.y, max.y - 1 - point.x};
}

RotorUtility::Rotor2D RotorUtility::GetRotor(int turns) {
    switch (turns) {
        case 1:
            return Rotate90;
        case 2:
            return Rotate180;
        case 3:
            return Rotate270;
        default:
            throw std::out_of_range("turns");
    }
}

Point ReflectorUtility::ReflectHorizontal(Point point, Point min, Point max) {
    // Between 0 and 8, column 2 goes to 6 and column 4 stays.
    return {min.x + max.x - point.x, point.y};
}

Point ReflectorUtility::ReflectVertical(Point point, Point min, Point max) {
    return {point.x, min.y + max.y - point.y};
}

ReflectorUtility::Reflector2D ReflectorUtility::GetReflector2D(int axis) {
    switch (axis) {
        case 0:
            return ReflectHorizontal;
        case 1:
            return ReflectVertical;
        default:
            throw std::out_of_range("axis");
    }
}

}  // namespace generator
