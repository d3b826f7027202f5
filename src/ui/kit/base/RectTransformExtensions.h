#pragma once

#include "engine/scene/Node.h"

// Helpers that compare rectangles in different parts of the tree.
namespace ui::RectTransformExtensions {

// Returns a node's rectangle in another node's space. Only the lower left and upper right corners are
// converted, so for a turned node it is the rectangle between these two.
engine::Rect GetRectInAnotherSpace(const engine::Node& from, const engine::Node& to);

// The point is given from (0, 0) at the lower left corner to (1, 1).
engine::Vector2 GetLocalPosition(const engine::Node& node, engine::Vector2 normalizedPoint);
engine::Vector2 GetWorldPosition(const engine::Node& node, engine::Vector2 normalizedPoint);

// Returns the local scale with which a node would be as large in the world as another.
engine::Vector2 GetLocalScaleToMatch(const engine::Node& node, const engine::Node& toMatch);

float IntersectionArea(const engine::Rect& rect, const engine::Rect& with);
// Returns the share of `rect` that `with` covers, or 0 if `rect` has no area.
float CoincidePercentage(const engine::Rect& rect, const engine::Rect& with);
// Returns the area that the two have in common as a share of the area that they cover together.
float OverlapPercentage(const engine::Rect& rect, const engine::Rect& with);

float IntersectionArea(const engine::Node& rect, const engine::Node& with);
float CoincidePercentage(const engine::Node& rect, const engine::Node& with);
float OverlapPercentage(const engine::Node& rect, const engine::Node& with);

// Lets a rectangle grow until it contains the other one, too.
void Encapsulate(engine::Rect& rect, const engine::Rect& other);

}  // namespace ui::RectTransformExtensions
