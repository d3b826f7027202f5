#pragma once

#include "ui/kit/mesh/MeshEffect.h"
#include "ui/themes/ThemeValues.h"

namespace ui {

namespace UIGradientUtils {

// Maps a point of a rectangle to its share of the way along the gradient, and of the way across it.
struct Matrix2x3 {
    float _m00 = 0, _m01 = 0, _m02 = 0;
    float _m10 = 0, _m11 = 0, _m12 = 0;

    engine::Vector2 operator*(engine::Vector2 point) const {
        return {_m00 * point.x + _m01 * point.y + _m02, _m10 * point.x + _m11 * point.y + _m12};
    }
};

engine::Vector2 CompensateAspectRatio(const engine::Rect& rect, engine::Vector2 direction);

}  // namespace UIGradientUtils

// Colours a graphic from its second colour at the lower edge to its first at the upper one, or along another
// angle.
class UIGradient : public MeshEffect {
public:
    static void Fields(auto& f) {
        MeshEffect::Fields(f);
        f("_color1", &UIGradient::_color1);
        f("_color2", &UIGradient::_color2);
        f("_angle", &UIGradient::_angle);
        f("_ignoreRatio", &UIGradient::_ignoreRatio);
    }

    const engine::Color& Color1() const { return _color1; }
    const engine::Color& Color2() const { return _color2; }
    float Angle() const { return _angle; }
    bool IgnoreRatio() const { return _ignoreRatio; }
    void SetGradient(const Gradient& gradient);

    void ModifyMesh(engine::Mesh& mesh) override;

protected:
    // Returns the rectangle over which the gradient runs.
    virtual engine::Rect GradientRect() const { return GetNode().LocalRect(); }
    // Multiplies the vertex's colour by the gradient's colour at this share of its length.
    void ApplyGradient(engine::Vertex& vertex, float share) const;

private:
    UIGradientUtils::Matrix2x3 VertexToLocalMatrix(const engine::Rect& rect) const;

    engine::Color _color1;
    engine::Color _color2;
    float _angle = 0;
    bool _ignoreRatio = true;
};

}  // namespace ui
