#pragma once

#include "engine/scene/Component.h"
#include "engine/ui/Layout.h"

namespace ui {

// Asks for the size that another node would like to have.
class ProxyLayoutElement final : public engine::Component,
                                 public engine::ILayoutElement,
                                 public engine::ILayoutGroup {
public:
    static void Fields(auto& f) {
        Component::Fields(f);
        f("_target", &ProxyLayoutElement::_target);
        f("_layoutPriority", &ProxyLayoutElement::_layoutPriority);
    }

    void MeasureLayout(engine::Axis axis) override;
    engine::LayoutSize GetLayoutSize(engine::Axis axis) const override;
    int LayoutPriority() const override { return _layoutPriority; }

    // This class is a layout group only so that changes below its node reach the groups above.
    void ArrangeChildren(engine::Axis) override {}

private:
    engine::Ref<engine::Node> _target;
    int _layoutPriority = 1;
};

}  // namespace ui
