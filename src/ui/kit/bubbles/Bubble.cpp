#include "ui/kit/bubbles/Bubble.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

#include "engine/render/Screen.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Layout.h"
#include "engine/ui/Ui.h"
#include "ui/kit/base/RectTransformExtensions.h"

namespace ui {
namespace {

using namespace engine;

// The direction from the target to the bubble.
struct Direction {
    Axis axis;
    float sign;
    float rotation;  // of the triangle, which points to the right by itself
};

Direction GetTriangleAxisAndDirection(Bubble::RelativePosition relativePosition) {
    switch (relativePosition) {
        case Bubble::RelativePosition::Top:
            return {Axis::Vertical, 1, -90};
        case Bubble::RelativePosition::Right:
            return {Axis::Horizontal, 1, -180};
        case Bubble::RelativePosition::Bottom:
            return {Axis::Vertical, -1, 90};
        case Bubble::RelativePosition::Left:
            return {Axis::Horizontal, -1, 0};
    }
    throw std::out_of_range("relativePosition");
}

// In a wide window the game stands in a middle column, and a bubble whose target is there stays within it.
float MarginBesideColumn(float x, float screenWidth) {
    const float margin = (screenWidth - Screen::CanvasSize.x) / 2;
    return margin > 0 && x >= margin && x <= screenWidth - margin ? margin : 0;
}

}  // namespace

void Bubble::ShowWorldSpace(Vector2 worldPoint, RelativePosition relativePosition) {
    ShowScreenSpace(Ui::Current().GetScreen().ToPixel(worldPoint), relativePosition);
}

void Bubble::ShowAt(const Node& target, Vector2 place, RelativePosition relativePosition) {
    _target = {&target, place, relativePosition, std::nullopt};
    FollowTarget();
}

void Bubble::FollowTarget() {
    if (!_target.node) return;
    const Vector2 worldPoint = RectTransformExtensions::GetWorldPosition(*_target.node, _target.place);
    const Vector2 point = Ui::Current().GetScreen().ToPixel(worldPoint);
    if (std::exchange(_target.pointedAt, point) != point) ShowScreenSpace(point, _target.side);
}

void Bubble::ShowScreenSpace(Vector2 screenPoint, RelativePosition relativePosition) {
    auto* canvas = GetNode().FindUp<Canvas>();
    if (!canvas) return;
    Place(screenPoint / canvas->ScaleFactor(), relativePosition, canvas->Root().GetNode().Size());
}

void Bubble::Place(Vector2 point, RelativePosition relativePosition, Vector2 screenSize) {
    const Direction direction = GetTriangleAxisAndDirection(relativePosition);
    Layout::Rebuild(GetNode());
    const Vector2 panel = _background->Size();

    // The panel may have to shift along the edge that faces the target, to stay on the screen.
    const Axis free = direction.axis == Axis::Vertical ? Axis::Horizontal : Axis::Vertical;
    const float half = At(panel, free) / 2;
    const float margin = free == Axis::Horizontal ? MarginBesideColumn(point.x, screenSize.x) : 0;
    const float before = margin + _screenDeadZone.Before(free) - (At(point, free) - half);
    const float behind =
        At(point, free) + half - (At(screenSize, free) - margin - _screenDeadZone.Behind(free));
    const float offset = std::max(before, 0.0F) - std::max(behind, 0.0F);

    Vector2 position = point;
    At(position, free) += offset;
    At(position, direction.axis) += direction.sign * (_triangle->Size().x + At(panel, direction.axis) / 2);

    Vector2 triangle;
    At(triangle, free) = GetDesiredTrianglePosition(free, offset);
    At(triangle, direction.axis) = -direction.sign * At(panel, direction.axis) / 2;
    _triangle->SetAnchoredPosition(triangle);
    _triangle->SetRotation(direction.rotation);
    MoveTo(position);
}

// Returns the position that puts the pointer over the target, as far as the ends of the panel allow.
float Bubble::GetDesiredTrianglePosition(Axis axis, float offset) const {
    const float panel = At(_background->Size(), axis);
    const float half = _triangle->Size().y / 2;
    const float lowest = half + _triangleDeadZone.Before(axis);
    const float highest = panel - _triangleDeadZone.Behind(axis) - half;
    if (lowest > highest) return 0;
    const float middle = panel * _triangle->Pivot().y;
    return std::clamp(middle - offset, lowest, highest) - middle;
}

void Bubble::SetTriangleSize(Vector2 size) {
    if (size.x > 0 && size.y > 0) _triangle->SetSize(size);
}

}  // namespace ui
