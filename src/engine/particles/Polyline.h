#pragma once

#include <span>

#include "engine/base/Color.h"
#include "engine/base/Geometry.h"

namespace engine {

struct Mesh;

// Adds a line through these points to the mesh. `soft` is the width over which its edges fade, one pixel as a
// rule, since nothing else smooths them. Fewer than two points draw nothing.
void AddPolyline(Mesh& mesh, std::span<const Vector2> points, float width, float soft, Color32 color);

}  // namespace engine
