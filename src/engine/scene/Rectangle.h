#pragma once

#include <array>

#include "engine/base/Geometry.h"
#include "engine/base/Owner.h"

namespace engine {

enum class Axis { Horizontal, Vertical };
enum class Edge { Left, Right, Top, Bottom };

inline float& At(Vector2& vector, Axis axis) {
    return axis == Axis::Horizontal ? vector.x : vector.y;
}
inline float At(const Vector2& vector, Axis axis) {
    return axis == Axis::Horizontal ? vector.x : vector.y;
}

// Where a node lies; every node is one of these.
//
// Its rectangle hangs on two anchors, which are points of the parent's rectangle from (0, 0) at the lower
// left to (1, 1). Together they make it keep its size (equal anchors) or stretch with the parent. Its own
// space has its origin in the pivot, a point of the rectangle from (0, 0) to (1, 1). y points up, angles are
// degrees counter-clockwise, and one unit of the world is one unit of every canvas.
class Rectangle : public Owner {
public:
    Vector2 AnchorMin() const { return _anchorMin; }
    Vector2 AnchorMax() const { return _anchorMax; }
    Vector2 Pivot() const { return _pivot; }
    // The offset from the anchors' own pivot point to this rectangle's pivot.
    Vector2 AnchoredPosition() const { return _anchoredPosition; }
    // How much larger the rectangle is than the one between the anchors.
    Vector2 SizeDelta() const { return _sizeDelta; }
    // The offsets from the lower and the upper anchor to the corners.
    Vector2 OffsetMin() const { return _anchoredPosition - _sizeDelta * _pivot; }
    Vector2 OffsetMax() const { return OffsetMin() + _sizeDelta; }

    void SetAnchors(Vector2 min, Vector2 max);
    void SetAnchors(Vector2 both) { SetAnchors(both, both); }
    void SetPivot(Vector2 pivot);
    void SetAnchoredPosition(Vector2 position);
    void SetSizeDelta(Vector2 delta);
    void SetOffsets(Vector2 min, Vector2 max);

    // Sets width and height, keeping the present anchors.
    void SetSize(Vector2 size);
    void SetSize(Axis axis, float size);
    // Moves the anchors of that axis to the edge of the parent.
    void SetInset(Edge edge, float inset, float size);

    // The pivot's position in the parent's space.
    Vector2 LocalPosition() const { return AnchorPoint() + _anchoredPosition; }
    float LocalRotation() const { return _rotation; }
    Vector2 LocalScale() const { return _scale; }
    void SetLocalPosition(Vector2 position) { SetAnchoredPosition(position - AnchorPoint()); }
    void SetLocalRotation(float degrees);
    void SetLocalScale(Vector2 scale);
    void SetLocalScale(float scale) { SetLocalScale({scale, scale}); }

    // The pivot's position in the world.
    Vector2 Position() const { return WorldMatrix().origin; }
    float Rotation() const;
    Vector2 Scale() const;
    void SetPosition(Vector2 position);
    void SetRotation(float degrees);

    Vector2 Size() const { return _size; }
    // The rectangle in the node's own space.
    Rect LocalRect() const { return {-_pivot.x * _size.x, -_pivot.y * _size.y, _size.x, _size.y}; }
    // Returns the corners in the world: lower left, upper left, upper right, lower right.
    std::array<Vector2, 4> WorldCorners() const;

    Vector2 ToWorld(Vector2 point) const { return WorldMatrix() * point; }
    Vector2 ToLocal(Vector2 worldPoint) const;
    Vector2 DirectionToWorld(Vector2 direction) const { return ToWorld(direction) - Position(); }
    Vector2 DirectionToLocal(Vector2 worldDirection) const { return ToLocal(worldDirection + Position()); }
    const Affine& WorldMatrix() const;

protected:
    Rectangle() = default;

    void CopyPlace(const Rectangle& source);
    // Works out the size anew, and with it those of all children that are anchored to it.
    void Place();
    // Makes this matrix and all below it be worked out at their next use.
    void MarkMoved();

private:
    // Every rectangle is a node, which knows the parent, the children and the components.
    const class Node& Self() const;
    Node& Self();
    Vector2 AnchorPoint() const;

    Vector2 _anchorMin{0.5f, 0.5f};
    Vector2 _anchorMax{0.5f, 0.5f};
    Vector2 _pivot{0.5f, 0.5f};
    Vector2 _anchoredPosition;
    Vector2 _sizeDelta;
    Vector2 _size;
    Vector2 _scale{1, 1};
    float _rotation = 0;
    // If a rectangle is marked as moved, so are all below it.
    mutable bool _isMoved = true;
    mutable Affine _worldMatrix;
};

}  // namespace engine
