#pragma once

#include <span>
#include <vector>

#include "engine/ui/Graphic.h"

namespace engine {

// Draws a line through points of the world.
class LineRenderer final : public Graphic {
public:
    static void Fields(auto& f) {
        Graphic::Fields(f);
        f("width", &LineRenderer::_width);
    }
    LineRenderer() { SetTarget(false); }

    void SetWidth(float width);
    // Without points nothing is drawn.
    void SetPoints(std::span<const Vector3> points);

private:
    void BuildMesh(Mesh& mesh) override;

    float _width = 4;
    std::vector<Vector2> _points;
    std::vector<Vector2> _localPoints;
};

}  // namespace engine
