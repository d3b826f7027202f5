/*
 * Keeps a node's place as anchors, pivot, offsets, rotation and scale, and derives its size and
 * world matrix from them. The size is worked out at once: setters that may affect it end in Place,
 * which reads the parent's size. The matrix is worked out late: MarkMoved flags the node and those
 * below it, and WorldMatrix rebuilds a flagged matrix when it is next asked for, the parent's
 * first.
 */
#include "engine/scene/Rectangle.h"

#include <cmath>
#include <numbers>

#include "engine/scene/Changes.h"
#include "engine/scene/Node.h"

namespace engine {

namespace {

// Scales first, then turns: 90 degrees with scale (2, 1) give about (0, 2) for right and (-1, 0)
// for up. Zero degrees skip the trigonometry.
Affine MatrixOf(Vector2 position, float degrees, Vector2 scale) {
    if (degrees == 0) return {{scale.x, 0}, {0, scale.y}, position};
    const float angle = degrees * std::numbers::pi_v<float> / 180;
    const float cos = std::cos(angle);
    const float sin = std::sin(angle);
    return {{cos * scale.x, sin * scale.x}, {-sin * scale.y, cos * scale.y}, position};
}

}  // namespace

const Node& Rectangle::Self() const {
    return static_cast<const Node&>(*this);
}

Node& Rectangle::Self() {
    return static_cast<Node&>(*this);
}

void Rectangle::SetAnchors(Vector2 min, Vector2 max) {
    if (min == _anchorMin && max == _anchorMax) return;
    _anchorMin = min;
    _anchorMax = max;
    Place();
}

void Rectangle::SetPivot(Vector2 pivot) {
    if (pivot == _pivot) return;
    _pivot = pivot;
    Place();
}

void Rectangle::SetAnchoredPosition(Vector2 position) {
    if (position == _anchoredPosition) return;
    _anchoredPosition = position;
    MarkMoved();
}

void Rectangle::SetSizeDelta(Vector2 delta) {
    if (delta == _sizeDelta) return;
    _sizeDelta = delta;
    Place();
}

void Rectangle::SetOffsets(Vector2 min, Vector2 max) {
    // The size goes first because the next line reads the new _sizeDelta. Offsets 10 and -10 give
    // a delta of -20 and, with pivot 0.5, position 0.
    SetSizeDelta(max - min);
    SetAnchoredPosition(min + _sizeDelta * _pivot);
}

void Rectangle::SetSize(Vector2 size) {
    // The part that comes from the anchors stays, so the delta takes up the difference: size 100
    // with delta -20 becomes 150 with delta 30.
    SetSizeDelta(_sizeDelta + size - _size);
}

void Rectangle::SetSize(Axis axis, float size) {
    Vector2 delta = _sizeDelta;
    At(delta, axis) += size - At(_size, axis);
    SetSizeDelta(delta);
}

void Rectangle::SetInset(Edge edge, float inset, float size) {
    const Axis axis = edge == Edge::Left || edge == Edge::Right ? Axis::Horizontal : Axis::Vertical;
    const bool isUpper = edge == Edge::Right || edge == Edge::Top;
    Vector2 min = _anchorMin;
    Vector2 max = _anchorMax;
    Vector2 delta = _sizeDelta;
    Vector2 position = _anchoredPosition;
    // With both anchors on one edge nothing stretches on this axis, so the delta is the size
    // itself. Right, inset 10, size 100 and pivot 0.5 give position -60, which puts the right side
    // at -10.
    At(min, axis) = At(max, axis) = isUpper ? 1.0f : 0.0f;
    At(delta, axis) = size;
    At(position, axis) = isUpper ? -inset - size * (1 - At(_pivot, axis)) : inset + size * At(_pivot, axis);
    _anchorMin = min;
    _anchorMax = max;
    _sizeDelta = delta;
    _anchoredPosition = position;
    Place();
}

void Rectangle::SetLocalRotation(float degrees) {
    if (degrees == _rotation) return;
    _rotation = degrees;
    MarkMoved();
}

void Rectangle::SetLocalScale(Vector2 scale) {
    if (scale == _scale) return;
    _scale = scale;
    MarkMoved();
}

float Rectangle::Rotation() const {
    const Node* parent = Self()._parent;
    return parent ? parent->Rotation() + _rotation : _rotation;
}

Vector2 Rectangle::Scale() const {
    const Node* parent = Self()._parent;
    return parent ? parent->Scale() * _scale : _scale;
}

void Rectangle::SetPosition(Vector2 position) {
    const Node* parent = Self()._parent;
    SetLocalPosition(parent ? parent->ToLocal(position) : position);
}

void Rectangle::SetRotation(float degrees) {
    const Node* parent = Self()._parent;
    SetLocalRotation(parent ? degrees - parent->Rotation() : degrees);
}

std::array<Vector2, 4> Rectangle::WorldCorners() const {
    const Rect rect = LocalRect();
    return {ToWorld(rect.Min()), ToWorld({rect.x, rect.Top()}), ToWorld(rect.Max()),
            ToWorld({rect.Right(), rect.y})};
}

Vector2 Rectangle::ToLocal(Vector2 worldPoint) const {
    const Affine& matrix = WorldMatrix();
    const Vector2 offset = worldPoint - matrix.origin;
    // The determinant of the two axes, by which the inverse divides; it is negative for a mirrored
    // node. With scale (2, 3) it is 6, and offset (4, 6) leads back to (2, 2).
    const float area = matrix.right.x * matrix.up.y - matrix.right.y * matrix.up.x;
    if (area == 0) return {};  // scaled to nothing
    return {(offset.x * matrix.up.y - offset.y * matrix.up.x) / area,
            (offset.y * matrix.right.x - offset.x * matrix.right.y) / area};
}

Vector2 Rectangle::AnchorPoint() const {
    const Node* parent = Self()._parent;
    if (!parent) return {};
    // Subtracting the parent's pivot moves the point into the parent's space. For a parent 200
    // wide with pivot 0.5, anchors at 1 give x = 100.
    return parent->Size() * (_anchorMin + (_anchorMax - _anchorMin) * _pivot - parent->Pivot());
}

const Affine& Rectangle::WorldMatrix() const {
    if (_isMoved) {
        const Affine local = MatrixOf(LocalPosition(), _rotation, _scale);
        const Node* parent = Self()._parent;
        // Asking the parent also clears its flag. A clean node below a flagged one would stay
        // stale, since MarkMoved stops at a node that is flagged.
        _worldMatrix = parent ? parent->WorldMatrix() * local : local;
        _isMoved = false;
    }
    return _worldMatrix;
}

void Rectangle::CopyPlace(const Rectangle& source) {
    _anchorMin = source._anchorMin;
    _anchorMax = source._anchorMax;
    _pivot = source._pivot;
    _anchoredPosition = source._anchoredPosition;
    _sizeDelta = source._sizeDelta;
    _scale = source._scale;
    _rotation = source._rotation;
    // Runs once, after the last field. The parent has to be set by then, as its size counts.
    Place();
}

void Rectangle::Place() {
    // Comes before the size check, since new anchors or a new pivot move the node even when its
    // size stays.
    MarkMoved();
    const Node* parent = Self()._parent;
    const Vector2 size = parent ? parent->Size() * (_anchorMax - _anchorMin) + _sizeDelta : _sizeDelta;
    if (size == _size) return;
    _size = size;
    Self().CallResized();
}

void Rectangle::MarkMoved() {
    if (_isMoved) return;
    _isMoved = true;
    if (Self()._isActiveInHierarchy) ++changes.places;
    for (Node* child : Self()._children) child->MarkMoved();
}

}  // namespace engine
