/*
 * Changes the positions or texture coordinates of a mesh that is already built. The effects rest
 * on two helpers: one finds the bounds of some vertex property, the other tells where a point lies
 * in a rectangle as shares of its sides. Turning and mirroring work on each vertex by a formula,
 * while slanting first moves the positions and then, if asked, lays the texture out again over the
 * result.
 */
#include "ui/kit/mesh/ShapeEffects.h"

#include <algorithm>
#include <cmath>
#include <limits>
#include <numbers>
#include <stdexcept>

namespace ui {
namespace {

using namespace engine;

// Returns where a point lies in a rectangle, from (0, 0) to (1, 1).
Vector2 PlaceIn(const Rect& rect, Vector2 point) {
    const auto share = [](float way, float length) {
        // A side without length gives 0 instead of a division by zero. Points outside the
        // rectangle count as lying on its edge.
        return length == 0 ? 0 : std::clamp(way / length, 0.0F, 1.0F);
    };
    return {share(point.x - rect.x, rect.width), share(point.y - rect.y, rect.height)};
}

template <class Get>
Rect BoundsOf(const Mesh& mesh, const Get& get) {
    // The first vertex replaces all four infinities. An empty mesh would leave them in the result,
    // which is why callers return early on one.
    constexpr float Infinity = std::numeric_limits<float>::infinity();
    Vector2 min{Infinity, Infinity}, max{-Infinity, -Infinity};
    for (const Vertex& vertex : mesh.vertices) {
        const Vector2 point = get(vertex);
        min = {std::min(min.x, point.x), std::min(min.y, point.y)};
        max = {std::max(max.x, point.x), std::max(max.y, point.y)};
    }
    return Rect::FromCorners(min, max);
}

Vector2 PositionOf(const Vertex& vertex) {
    return vertex.position;
}
Vector2 TextureOf(const Vertex& vertex) {
    return {vertex.uv0.x, vertex.uv0.y};
}

// Spreads the texture's bounds evenly over the bounds of the present positions, so it has to run
// after the vertices have moved. A vertex a quarter of the way across gets the coordinate a
// quarter of the way through the texture's range.
void UnSkewUVs(Mesh& mesh) {
    const Rect positions = BoundsOf(mesh, PositionOf);
    const Rect texture = BoundsOf(mesh, TextureOf);
    for (Vertex& vertex : mesh.vertices) {
        const Vector2 place = texture.Min() + texture.Size() * PlaceIn(positions, vertex.position);
        vertex.uv0 = {place.x, place.y};
    }
}

}  // namespace

void UVRotor::ModifyMesh(Mesh& mesh) {
    if (!IsActive() || mesh.vertices.empty()) return;
    Vector2 origin = _origin;
    if (_normalizedOrigin) {
        const Rect shown = BoundsOf(mesh, TextureOf);
        // If the mesh shows 0.2 to 0.6 of the texture, an origin of 0.5 becomes 0.2 + 0.4 * 0.5 =
        // 0.4.
        origin = shown.Min() + shown.Size() * _origin;
    }
    const float angle = _rotation * std::numbers::pi_v<float> / 180;
    const float c = std::cos(angle), s = std::sin(angle);
    for (Vertex& vertex : mesh.vertices) {
        // Taken before either coordinate is written, as both results need the old x and y.
        const Vector2 way = TextureOf(vertex) - origin;
        vertex.uv0.x = origin.x + way.x * c - way.y * s;
        vertex.uv0.y = origin.y + way.x * s + way.y * c;
    }
}

void UIFlippable::Set(bool& field, bool value) {
    // The mesh is marked even if the value stays the same.
    field = value;
    MarkMesh();
}

void UIFlippable::ModifyMesh(Mesh& mesh) {
    const Vector2 center = GetNode().LocalRect().Center();
    for (auto& [position, color, uv] : mesh.vertices) {
        // Reflects about the rectangle's centre: with the centre at 50, 20 becomes 80.
        if (_horizontal) position.x = 2 * center.x - position.x;
        if (_vertical) position.y = 2 * center.y - position.y;
    }
}

// For an offset of (0.1, 0) and a size of 200 x 50, the normalized way gives (20, 0) and the
// swizzled one (5, 0), since it takes the horizontal shift from the height.
Vector2 UISkewer::SkewParams::GetSkew(Vector2 size) const {
    switch (_skewType) {
        case SkewType::Absolute:
            return _offset;
        case SkewType::Normalized:
            return _offset * size;
        case SkewType::NormalizedSwizzled:
            return _offset * Vector2{size.y, size.x};
    }
    throw std::out_of_range("there is no such way to slant");
}

void UISkewer::ModifyMesh(Mesh& mesh) {
    if (!IsActive() || mesh.vertices.empty()) return;
    const Rect rect = GetNode().LocalRect();
    if (_isUniform) {
        // Nothing moves, so the texture is left alone too.
        if (_uniform._offset == Vector2()) return;
        SkewUniformly(mesh, rect);
    } else {
        PullCorners(mesh, rect);
    }
    if (!_skewUVs) UnSkewUVs(mesh);
}

void UISkewer::SkewUniformly(Mesh& mesh, const Rect& rect) const {
    const Vector2 skew = _uniform.GetSkew(rect.Size());
    for (Vertex& vertex : mesh.vertices) {
        const Vector2 way = PlaceIn(rect, vertex.position) - _skewOrigin;
        // The sideways shift grows with the height and the upward one with the width. With a skew
        // of (20, 0) and the origin in the middle, the top edge moves by 10 and the bottom edge by
        // -10.
        vertex.position += Vector2{skew.x * way.y, skew.y * way.x};
    }
}

void UISkewer::PullCorners(Mesh& mesh, const Rect& rect) const {
    const Vector2 size = rect.Size();
    const Vector2 lowerLeft = rect.Min() + _lowerLeft.GetSkew(size);
    const Vector2 upperLeft = Vector2{rect.x, rect.Top()} + _upperLeft.GetSkew(size);
    const Vector2 upperRight = rect.Max() + _upperRight.GetSkew(size);
    const Vector2 lowerRight = Vector2{rect.Right(), rect.y} + _lowerRight.GetSkew(size);
    for (Vertex& vertex : mesh.vertices) {
        const auto [x, y] = PlaceIn(rect, vertex.position);
        // Blends along the lower and upper edges first, then between them. If only the upper right
        // corner is pulled by 10, a vertex in the centre moves by 2.5.
        vertex.position = Lerp(Lerp(lowerLeft, lowerRight, x), Lerp(upperLeft, upperRight, x), y);
    }
}

}  // namespace ui
