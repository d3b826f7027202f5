#include "engine/particles/Polyline.h"

#include <algorithm>
#include <cstddef>

#include "engine/render/Mesh.h"

namespace engine {
namespace {

constexpr float LongestMiter = 3;  // half widths; sharper corners are cut

// Returns the direction from a point to the next one that differs, or from the last one that differs.
Vector2 DirectionAt(std::span<const Vector2> points, std::size_t from, int step) {
    for (std::size_t next = from + step; next < points.size(); next += step) {
        const Vector2 way = (points[next] - points[from]) * static_cast<float>(step);
        if (const float length = way.Length(); length > 0) return way / length;
    }
    return {};
}

// Returns the vector across the line at a point, of the length that keeps both edges straight.
Vector2 MiterAt(std::span<const Vector2> points, std::size_t at) {
    Vector2 in = DirectionAt(points, at, -1);
    Vector2 out = DirectionAt(points, at, 1);
    if (in == Vector2{}) in = out;
    if (out == Vector2{}) out = in;
    const Vector2 side{-in.y, in.x};
    const Vector2 middle = Vector2{-in.y - out.y, in.x + out.x};
    const float length = middle.Length();
    if (length < 0.001F) return side;  // the line turns back on itself
    const Vector2 unit = middle / length;
    return unit * std::min(1 / (unit.x * side.x + unit.y * side.y), LongestMiter);
}

}  // namespace

void AddPolyline(Mesh& mesh, std::span<const Vector2> points, float width, float soft, Color32 color) {
    if (points.size() < 2) return;
    const Color32 clear(color.r, color.g, color.b, 0);
    const float inner = std::max(width - soft, 0.0F) / 2;
    const float outer = (width + soft) / 2;
    for (std::size_t i = 0; i < points.size(); ++i) {
        const auto first = static_cast<int>(mesh.vertices.size());
        const Vector2 across = MiterAt(points, i);
        mesh.AddVertex(points[i] - across * outer, clear);
        mesh.AddVertex(points[i] - across * inner, color);
        mesh.AddVertex(points[i] + across * inner, color);
        mesh.AddVertex(points[i] + across * outer, clear);
        if (i == 0) continue;
        for (int strip = first; strip < first + 3; ++strip) {
            mesh.AddTriangle(strip - 4, strip - 3, strip);
            mesh.AddTriangle(strip - 3, strip + 1, strip);
        }
    }
}

}  // namespace engine
