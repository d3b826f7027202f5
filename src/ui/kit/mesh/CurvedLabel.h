#pragma once

#include "engine/tween/Curve.h"
#include "ui/kit/mesh/MeshEffect.h"

namespace engine {
class Label;
}

namespace ui {

// Bends the text of the label beside it along a curve, as on ribbons: each letter is lifted to the curve and
// turned along it.
class CurvedLabel final : public MeshEffect {
public:
    static void Fields(auto& f) {
        MeshEffect::Fields(f);
        f("_yCurveScaling", &CurvedLabel::_yCurveScaling);
        f("_autoSizeYCurveScaling", &CurvedLabel::_autoSizeYCurveScaling);
        f("_vertexCurve", &CurvedLabel::_vertexCurve);
    }

    void ModifyMesh(engine::Mesh& mesh) override;

private:
    float CurveHeight(engine::Label& label) const;

    // These give the height that the curve's value 1 stands for. A label that shrinks to fit uses the second,
    // which holds it for the smallest and the largest font size.
    float _yCurveScaling = 100;
    engine::Vector2 _autoSizeYCurveScaling{50, 100};
    engine::Curve _vertexCurve{{{0, 0, 0, 30, 0, 0.01F}, {0.5F, 0.25F}, {1, 0, -30, 0, 0.01F, 0}}};
};

}  // namespace ui
