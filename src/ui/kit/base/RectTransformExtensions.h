#pragma once

#include "engine/scene/Node.h"

// Questions about rectangles that hang in different parts of the tree.
namespace ui::RectTransformExtensions {

// The rectangle as seen from another. Only its lower left and upper right corners are asked, so of a turned
// one it is the rectangle between these two.
engine::Rect GetRectInAnotherSpace(const engine::Node& from, const engine::Node& to);

// A point from (0, 0) at the lower left corner to (1, 1).
engine::Vector2 GetLocalPosition(const engine::Node& node, engine::Vector2 normalizedPoint);
engine::Vector2 GetWorldPosition(const engine::Node& node, engine::Vector2 normalizedPoint);

// The local scale with which a node would be as large in the world as another.
engine::Vector2 GetLocalScaleToMatch(const engine::Node& node, const engine::Node& toMatch);

float IntersectionArea(const engine::Rect& rect, const engine::Rect& with);
// The share of `rect` that `with` covers; none of a rectangle without area.
float CoincidePercentage(const engine::Rect& rect, const engine::Rect& with);
// The common part of all that the two cover together.
float OverlapPercentage(const engine::Rect& rect, const engine::Rect& with);

float IntersectionArea(const engine::Node& rect, const engine::Node& with);
float CoincidePercentage(const engine::Node& rect, const engine::Node& with);
float OverlapPercentage(const engine::Node& rect, const engine::Node& with);

// Lets a rectangle grow until it contains the other one, too.
void Encapsulate(engine::Rect& rect, const engine::Rect& other);

}  // namespace ui::RectTransformExtensions
