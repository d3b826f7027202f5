#include "ui/themes/UIGradient.h"

#include <cmath>

#include "engine/scene/Node.h"

using namespace engine;

namespace ui {

Vector2 UIGradientUtils::CompensateAspectRatio(const Rect& rect, Vector2 direction) {
    if (rect.width != 0) direction.x *= rect.height / rect.width;
    const float length = direction.Length();
    return length > 0.00001F ? direction / length : Vector2();
}

void UIGradient::SetGradient(const Gradient& gradient) {
    _color1 = gradient.Evaluate(0);
    _color2 = gradient.Evaluate(1);
    MarkMesh();
}

void UIGradient::MarkMesh() const {
    if (auto* graphic = GetNode().Find<Graphic>()) graphic->MarkMesh();
}

void UIGradient::ModifyMesh(Mesh& mesh) {
    const Rect rect = GetNode().LocalRect();
    if (IsActive() && rect.width != 0 && rect.height != 0) ApplyGradient(mesh, VertexToLocalMatrix(rect));
}

UIGradientUtils::Matrix2x3 UIGradient::VertexToLocalMatrix(const Rect& rect) const {
    const float radians = _angle * 0.017453292F;
    Vector2 direction{std::cos(radians), std::sin(radians)};
    if (!_ignoreRatio) direction = UIGradientUtils::CompensateAspectRatio(rect, direction);
    const auto [c, s] = direction;
    const float ax = rect.x / rect.width + 0.5F;
    const float ay = rect.y / rect.height + 0.5F;
    return {c / rect.width, s / rect.height, -(ax * c - ay * s - 0.5F),
            s / rect.width, c / rect.height, -(ax * s + ay * c - 0.5F)};
}

void UIGradient::ApplyGradient(Mesh& mesh, const UIGradientUtils::Matrix2x3& matrix) const {
    for (Vertex& vertex : mesh.vertices) {
        const float share = std::clamp((matrix * vertex.position).y, 0.0F, 1.0F);
        vertex.color = Lerp(_color2, _color1, share) * Color(vertex.color);
    }
}

}  // namespace ui
