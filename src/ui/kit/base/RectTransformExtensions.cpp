/*
 * Converts rectangles, points and scales between nodes and measures how far two rectangles
 * overlap. The versions for nodes first bring one rectangle into the space of the other and then
 * use the versions for plain rectangles, so that both are measured in the same units.
 */
#include "ui/kit/base/RectTransformExtensions.h"

#include <algorithm>

namespace ui::RectTransformExtensions {
namespace {

using namespace engine;

float Area(const Rect& rect) {
    return rect.width * rect.height;
}

float Share(float part, float whole) {
    // Keeps a rectangle without area from causing a division by zero.
    return whole == 0 ? 0 : part / whole;
}

}  // namespace

Rect GetRectInAnotherSpace(const Node& from, const Node& to) {
    const Rect rect = from.LocalRect();
    return Rect::FromCorners(to.ToLocal(from.ToWorld(rect.Min())), to.ToLocal(from.ToWorld(rect.Max())));
}

Vector2 GetLocalPosition(const Node& node, Vector2 normalizedPoint) {
    const Rect rect = node.LocalRect();
    // For a rectangle from (-50, -20) with size (100, 40), the point (0.5, 1) gives (0, 20).
    return rect.Min() + rect.Size() * normalizedPoint;
}

Vector2 GetWorldPosition(const Node& node, Vector2 normalizedPoint) {
    return node.ToWorld(GetLocalPosition(node, normalizedPoint));
}

Vector2 GetLocalScaleToMatch(const Node& node, const Node& toMatch) {
    const Vector2 own = node.Scale();
    const Vector2 other = toMatch.Scale();
    Vector2 scale = toMatch.LocalScale();
    // The quotient of world and local scale is what the parents contribute, and it stays the same.
    // With local 2, world 4 and a wanted 6, the result is 2 * 6 / 4 = 3. An axis with world scale
    // 0 has no such quotient and keeps the other node's local scale.
    if (own.x != 0) scale.x = node.LocalScale().x * other.x / own.x;
    if (own.y != 0) scale.y = node.LocalScale().y * other.y / own.y;
    return scale;
}

float IntersectionArea(const Rect& rect, const Rect& with) {
    return Area(Intersection(rect, with));
}

float CoincidePercentage(const Rect& rect, const Rect& with) {
    return Share(IntersectionArea(rect, with), Area(rect));
}

float OverlapPercentage(const Rect& rect, const Rect& with) {
    const float common = IntersectionArea(rect, with);
    // Both areas include the common part, so it is taken off once: two areas of 100 that share 50
    // give 50 / 150, a third, where CoincidePercentage gives a half.
    return Share(common, Area(rect) + Area(with) - common);
}

float IntersectionArea(const Node& rect, const Node& with) {
    return IntersectionArea(GetRectInAnotherSpace(rect, with), with.LocalRect());
}

float CoincidePercentage(const Node& rect, const Node& with) {
    return CoincidePercentage(GetRectInAnotherSpace(rect, with), with.LocalRect());
}

float OverlapPercentage(const Node& rect, const Node& with) {
    return OverlapPercentage(GetRectInAnotherSpace(rect, with), with.LocalRect());
}

void Encapsulate(Rect& rect, const Rect& other) {
    // A gap between the two is enclosed as well: 0 to 2 and 5 to 6 become 0 to 6.
    rect = Rect::FromCorners({std::min(rect.x, other.x), std::min(rect.y, other.y)},
                             {std::max(rect.Right(), other.Right()), std::max(rect.Top(), other.Top())});
}

}  // namespace ui::RectTransformExtensions
