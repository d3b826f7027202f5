#pragma once

#include "model/Point.h"

// Turns and mirrors of cells in a square. Its last cell is max - (1, 1) for turns and max for mirrors.
namespace generator::RotorUtility {

using Rotor2D = model::Point (*)(model::Point point, model::Point max);

model::Point Rotate90(model::Point point, model::Point max);
model::Point Rotate180(model::Point point, model::Point max);
model::Point Rotate270(model::Point point, model::Point max);
// Returns the rotation by this number of quarter turns. Throws unless it is 1, 2 or 3.
Rotor2D GetRotor(int turns);

}  // namespace generator::RotorUtility

namespace generator::ReflectorUtility {

using Reflector2D = model::Point (*)(model::Point point, model::Point min, model::Point max);

model::Point ReflectHorizontal(model::Point point, model::Point min, model::Point max);
model::Point ReflectVertical(model::Point point, model::Point min, model::Point max);
// Axis 0 mirrors left and right, 1 top and bottom. Throws for any other.
Reflector2D GetReflector2D(int axis);

}  // namespace generator::ReflectorUtility
