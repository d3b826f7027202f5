#pragma once

#include "engine/base/Geometry.h"
#include "engine/scene/Component.h"

namespace ui {

// Takes a share of its parent's size, in the parent's middle. The smaller the parent is, the larger the
// share. With anchors that stretch, it notices each change of the parent.
class AdaptiveUIElement final : public engine::Component {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("maxSize", &AdaptiveUIElement::maxSize);
        f("minSize", &AdaptiveUIElement::minSize);
        f("desiredCoverage", &AdaptiveUIElement::desiredCoverage);
        f("maxCoverage", &AdaptiveUIElement::maxCoverage);
        f("clampMaxSize", &AdaptiveUIElement::clampMaxSize);
        f("clampMinSize", &AdaptiveUIElement::clampMinSize);
    }

    engine::Vector2 maxSize{500, 500};
    engine::Vector2 minSize{100, 100};
    float desiredCoverage = 0.5F;  // of a parent in which that reaches `maxSize`
    float maxCoverage = 0.95F;     // of a parent as small as `minSize`
    bool clampMaxSize = true;
    bool clampMinSize = true;

private:
    void WhenEnabled() override { Adapt(); }
    void WhenResized() override { Adapt(); }
    void Adapt();
    float LengthIn(float parent, float min, float max) const;

    bool _isAdapting = false;
};

}  // namespace ui
