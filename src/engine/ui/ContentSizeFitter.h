#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Layout.h"

namespace engine {

enum class FitMode { Unconstrained = 0, MinSize = 1, PreferredSize = 2 };

// Makes its node as large as what is on and in it asks for.
class ContentSizeFitter : public Component, public ILayoutSelfController {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("horizontalFit", &ContentSizeFitter::_horizontalFit);
        f("verticalFit", &ContentSizeFitter::_verticalFit);
    }

    FitMode Fit(Axis axis) const { return axis == Axis::Horizontal ? _horizontalFit : _verticalFit; }
    void SetFit(Axis axis, FitMode fit);

    void ArrangeSelf(Axis axis) override;

protected:
    // Returns the size that the node is given.
    virtual LayoutSize WantedSize(Axis axis) const { return Layout::Measure(GetNode(), axis); }
    void MarkLayout();

    void WhenEnabled() override { MarkLayout(); }
    void WhenDisabled() override { MarkLayout(); }
    void WhenResized() override { MarkLayout(); }

private:
    FitMode _horizontalFit = FitMode::Unconstrained;
    FitMode _verticalFit = FitMode::Unconstrained;
};

}  // namespace engine
