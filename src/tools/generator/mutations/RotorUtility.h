#pragma once

#include "model/Point.h"

// Turns and mirrors of cells in a square. Its last cell is max - (1, 1) for turns and max for mirrors.
namespace generator::RotorUtility {

using Rotor2D = model::Point (*)(model::Point point, model::Point max);

model::Point Rotate90(model::Point point, model::Point max);
model::Point Rotate180(model::Point point, model::Point max);
model::Point Rotate270(model::Point point, model::Point max);
// By the number of quarter turns; throws when it is not 1, 2 or 3.
Rotor2D GetRotor(int turns);

}  // namespace generator::RotorUtility

namespace generator::ReflectorUtility {

using Reflector2D = model::Point (*)(model::Point point, model::Point min, model::Point max);

model::Point ReflectHorizontal(model::Point point, model::Point min, model::Point max);
model::Point ReflectVertical(model::Point point, model::Point min, model::Point max);
// 0 for left and right, 1 for top and bottom; throws for others.
Reflector2D GetReflector2D(int axis);

}  // namespace generator::ReflectorUtility
