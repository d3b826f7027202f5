#pragma once

#include "engine/base/Geometry.h"

namespace engine {

class DrawList;

// Returns the rectangle of whole pixels outside of which both lists give the same picture. Mostly one digit
// or the clock changes, and only that needs to be drawn again.
Rect ChangedArea(const DrawList& before, const DrawList& now);

}  // namespace engine
