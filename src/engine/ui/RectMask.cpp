/*
 * Narrows drawing and pointer hits to a node's rectangle and then to those of the enclosing masks,
 * which `JoinDrawing` links into a chain as the draw scope passes through.
 */
#include "engine/ui/RectMask.h"

#include "engine/scene/Changes.h"
#include "engine/scene/Node.h"
#include "engine/ui/DrawOrder.h"

namespace engine {

Clip RectMask::InPixels(const Affine& toPixels, const Clip& wholeFrame) const {
    const Affine matrix = toPixels * GetNode().WorldMatrix();
    const Rect rect = GetNode().LocalRect();
    const Vector2 a = matrix * rect.Min();
    const Vector2 b = matrix * rect.Max();
    const Vector2 min{std::min(a.x, b.x), std::min(a.y, b.y)};
    const Vector2 max{std::max(a.x, b.x), std::max(a.y, b.y)};
    // The radius scales with the node: 8 units under an up axis of length 2 become 16 pixels.
    const Clip own{Rect::FromCorners(min, max), _radius * matrix.up.Length()};
    return own.Within(_outer ? _outer->InPixels(toPixels, wholeFrame) : wholeFrame);
}

bool RectMask::Contains(Vector2 worldPoint) const {
    return GetNode().LocalRect().Contains(GetNode().ToLocal(worldPoint)) &&
           (!_outer || _outer->Contains(worldPoint));
}

void RectMask::JoinDrawing(DrawScope& scope) {
    _outer = scope.clip;
    scope.clip = this;
}

}  // namespace engine
