#pragma once

#include "engine/render/DrawList.h"
#include "engine/scene/Component.h"

namespace engine {

// Cuts what lies below its node to the node's rectangle, for the eye and for pointers. The rectangle must not
// be turned.
class RectMask final : public Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("radius", &RectMask::_radius);
    }

    Clip InPixels(const Affine& toPixels, const Clip& wholeFrame) const;
    bool Contains(Vector2 worldPoint) const;

private:
    void JoinDrawing(DrawScope& scope) override;
    void WhenDisabled() override { _outer = nullptr; }

    float _radius = 0;                 // of the corners; it clips only the drawing, not pointers
    const RectMask* _outer = nullptr;  // as of the last draw order
};

}  // namespace engine
