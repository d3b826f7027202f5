#pragma once

#include <optional>

#include "ui/kit/base/BaseUIBehaviour.h"

namespace ui {

// A panel with a pointer that says something about the place beside it. It stays on the screen, and its
// pointer stays at the place.
//
// The template hangs on the lower left corner of the canvas, with the panel in the middle of it.
class Bubble : public BaseUIBehaviour {
public:
    // Room to keep free at each side.
    struct DeadZone {
        float _top = 0;
        float _bottom = 0;
        float _right = 0;
        float _left = 0;

        static void Fields(auto& f) {
            f("_top", &DeadZone::_top);
            f("_bottom", &DeadZone::_bottom);
            f("_right", &DeadZone::_right);
            f("_left", &DeadZone::_left);
        }
        float Top() const { return _top; }
        float Bottom() const { return _bottom; }
        float Right() const { return _right; }
        float Left() const { return _left; }
        // These return the room at the lower or left end of an axis, and at the opposite end.
        float Before(engine::Axis axis) const { return axis == engine::Axis::Horizontal ? _left : _bottom; }
        float Behind(engine::Axis axis) const { return axis == engine::Axis::Horizontal ? _right : _top; }

        DeadZone operator*(float factor) const {
            return {_top * factor, _bottom * factor, _right * factor, _left * factor};
        }
        DeadZone operator/(float divisor) const { return *this * (1 / divisor); }
    };

    // Where the bubble stands, seen from its target.
    enum class RelativePosition { Top = 0, Right = 1, Bottom = 2, Left = 3 };

    static void Fields(auto& f) {
        BaseUIBehaviour::Fields(f);
        f("_triangle", &Bubble::_triangle);
        f("_background", &Bubble::_background);
        f("_screenDeadZone", &Bubble::_screenDeadZone);
        f("_triangleDeadZone", &Bubble::_triangleDeadZone);
    }

    engine::Node& Triangle() const { return *_triangle; }
    engine::Node& Background() const { return *_background; }
    const DeadZone& ScreenDeadZone() const { return _screenDeadZone; }
    const DeadZone& TriangleDeadZone() const { return _triangleDeadZone; }

    void ShowWorldSpace(engine::Vector2 worldPoint, RelativePosition relativePosition);
    // Points at a place in the target's rectangle, given as shares of it, and follows when the target moves.
    void ShowAt(const engine::Node& target, engine::Vector2 place, RelativePosition relativePosition);
    // The point is in pixels from the lower left corner.
    void ShowScreenSpace(engine::Vector2 screenPoint, RelativePosition relativePosition);

    // The size is ignored unless both sides are longer than 0.
    void SetTriangleSize(engine::Vector2 size);

protected:
    virtual void MoveTo(engine::Vector2 position) { GetNode().SetAnchoredPosition(position); }

private:
    struct Target {
        engine::Ref<const engine::Node> node;
        engine::Vector2 place;
        RelativePosition side = RelativePosition::Top;
        std::optional<engine::Vector2> pointedAt;  // in pixels
    };

    void LateUpdate() override { FollowTarget(); }
    void FollowTarget();
    void Place(engine::Vector2 point, RelativePosition relativePosition, engine::Vector2 screenSize);
    float GetDesiredTrianglePosition(engine::Axis axis, float offset) const;

    engine::Ref<engine::Node> _triangle;
    engine::Ref<engine::Node> _background;
    DeadZone _screenDeadZone;
    DeadZone _triangleDeadZone;
    Target _target;
};

}  // namespace ui
