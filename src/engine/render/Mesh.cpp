/*
 * Gathers coloured triangles and splits them into runs of one fill each. `Use` comes before the
 * triangles it applies to, and vertices come before the triangles that name them.
 */
#include "engine/render/Mesh.h"

#include <stdexcept>

namespace engine {

void Mesh::Clear() {
    vertices.clear();
    triangles.clear();
    parts.clear();
    snap = Snap::Edges;
}

void Mesh::Use(const Fill& fill) {
    if (!parts.empty() && parts.back().fill == fill) return;
    // After 6 indices the old part ends at 6, and the new one holds 6 as its own end until the
    // next change of fill.
    if (!parts.empty()) parts.back().end = triangles.size();
    parts.push_back({fill, triangles.size()});
}

void Mesh::AddTriangle(int a, int b, int c) {
    const int count = static_cast<int>(std::min<std::size_t>(vertices.size(), 65536));
    for (const int index : {a, b, c}) {
        if (index < 0 || index >= count) throw std::out_of_range("a triangle without its vertex");
        triangles.push_back(static_cast<std::uint16_t>(index));
    }
}

void Mesh::AddQuad(const Rect& area, Color32 color, const Rect& uv) {
    const int first = static_cast<int>(vertices.size());
    AddVertex(area.Min(), color, uv.Min());
    AddVertex({area.x, area.Top()}, color, {uv.x, uv.Top()});
    AddVertex(area.Max(), color, uv.Max());
    AddVertex({area.Right(), area.y}, color, {uv.Right(), uv.y});
    AddTriangle(first, first + 1, first + 2);
    AddTriangle(first + 2, first + 3, first);
}

}  // namespace engine
