/*
 * Tints a mesh by multiplying the colour of each vertex with one from the gradient. ModifyMesh
 * builds a matrix for the rectangle, takes from it each vertex's share of the way and lets
 * ApplyGradient mix the two colours. SetGradient replaces the colours and marks the mesh.
 */
#include "ui/themes/UIGradient.h"

#include <algorithm>
#include <cmath>

namespace ui {

using namespace engine;

Vector2 UIGradientUtils::CompensateAspectRatio(const Rect& rect, Vector2 direction) {
    // For a rectangle of 200 by 100, the direction (0.71, 0.71) becomes (0.35, 0.71) and, brought
    // to length 1, (0.45, 0.89).
    if (rect.width != 0) direction.x *= rect.height / rect.width;
    const float length = direction.Length();
    return length > 0.00001F ? direction / length : Vector2();
}

void UIGradient::SetGradient(const Gradient& gradient) {
    _color1 = gradient.Evaluate(0);
    _color2 = gradient.Evaluate(1);
    MarkMesh();
}

void UIGradient::ModifyMesh(Mesh& mesh) {
    const Rect rect = GradientRect();
    // VertexToLocalMatrix divides by both sides, so an empty rectangle leaves the mesh as it is.
    if (!IsActive() || rect.width == 0 || rect.height == 0) return;
    const UIGradientUtils::Matrix2x3 matrix = VertexToLocalMatrix(rect);
    for (Vertex& vertex : mesh.vertices) ApplyGradient(vertex, (matrix * vertex.position).y);
}

UIGradientUtils::Matrix2x3 UIGradient::VertexToLocalMatrix(const Rect& rect) const {
    const float radians = _angle * 0.017453292F;
    Vector2 direction{std::cos(radians), std::sin(radians)};
    if (!_ignoreRatio) direction = UIGradientUtils::CompensateAspectRatio(rect, direction);
    const auto [c, s] = direction;
    const float ax = rect.x / rect.width + 0.5F;
    const float ay = rect.y / rect.height + 0.5F;
    // The second row gives the share. At angle 0, with y at -50 and a height of 100, it is 0 at
    // -50 and 1 at 50; the centre has 0.5 at any angle.
    return {c / rect.width, s / rect.height, -(ax * c - ay * s - 0.5F),
            s / rect.width, c / rect.height, -(ax * s + ay * c - 0.5F)};
}

void UIGradient::ApplyGradient(Vertex& vertex, float share) const {
    // At 45 degrees the upper right corner of a square has a share of about 1.21, which is held at
    // 1 and gives _color1.
    vertex.color = Lerp(_color2, _color1, std::clamp(share, 0.0F, 1.0F)) * Color(vertex.color);
}

}  // namespace ui
