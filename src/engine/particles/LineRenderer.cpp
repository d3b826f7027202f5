/*
 * Turns world points into a line mesh in the node's own space, converting them afresh at each
 * build.
 */
#include "engine/particles/LineRenderer.h"

#include "engine/particles/Polyline.h"
#include "engine/scene/Node.h"

namespace engine {

void LineRenderer::SetWidth(float width) {
    _width = width;
    MarkMesh();
}

void LineRenderer::SetPoints(std::span<const Vector3> points) {
    _points.assign(points.begin(), points.end());
    MarkMesh();
}

void LineRenderer::BuildMesh(Mesh& mesh) {
    _localPoints.clear();
    for (const Vector2 point : _points) _localPoints.push_back(GetNode().ToLocal(point));
    mesh.snap = Snap::None;
    // The size of a pixel in units: 4 pixels per unit give 0.25. Without a positive scale it is 1.
    const float pixel = PixelsPerUnit() > 0 ? 1 / PixelsPerUnit() : 1;
    AddPolyline(mesh, _localPoints, _width, pixel, GetColor());
}

}  // namespace engine
